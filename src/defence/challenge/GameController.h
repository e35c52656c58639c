// One attempt at the challenge, from its first idiom to its result.
#pragma once

#include "foundation/ui/SceneSingleton.h"
#include "foundation/util/GameEnums.h"

namespace Orvane::Game::Lumbrell::Challenge {

class GameController : public SceneSingleton<GameController> {
public:
    // Makes the challenge the running game.
    void Created() override;
    // Begins the attempt.
    void FirstFrame() override;

    // How the attempt stands.
    static GameStatus Status() { return instance ? instance->status : GameStatus::Idle; }
    // Whether it has ended.
    static bool IsOver() { return Status() >= GameStatus::Gameover; }
    // The first end is final: it shows its banner, and a little later the result.
    static void SetStatus(GameStatus value);
    // One more idiom is chained: lowers the budget of hints on long chains, and wins when there are enough.
    static void OnSuccess();
    // An idiom was wrong, which loses the attempt a second later.
    static void OnError();
    // The budget of hints after so many idioms.
    static int HintsAfter(int finished);

    // Forgets the attempt and clears the board.
    static void Reset();
    // Begins a new attempt in the running scene.
    static void Replay();

private:
    // Lays the first idiom.
    void OnPlay();

    GameStatus status = GameStatus::Idle;
};

}  // namespace Orvane::Game::Lumbrell::Challenge
