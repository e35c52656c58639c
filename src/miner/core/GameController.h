// Where the miner's doings meet the grid: blows, falling blocks, finds, the way to the next level, death and revival.
#pragma once

#include "foundation/ui/SceneSingleton.h"
#include "miner/core/MapsController.h"

namespace Orvane::Game::Lumbrell::Miner {

ENUM(GameStatus, Idle = 0, Playing = 1, Pause = 2, GameOver = 3)

class GameController : public SceneSingleton<GameController> {
public:
    static constexpr int FirstFrameOrder = -1;

    // The mine's own status. It is Pause while a running game stands still behind the pause dialog or the help.
    static GameStatus Status();
    // Sets the status that holds while nothing pauses the game.
    static void SetStatus(GameStatus value) { status = value; }
    // Stops the running game behind a dialog, or lets it go on.
    static void SetPaused(bool value) { paused = value; }

    // Loads the miner's row.
    void Created() override;
    // Reads the levels and lets the game run.
    void FirstFrame() override;
    // Lets blocks fall twice a second, and writes the game down every few seconds.
    void Frame() override;

    // Builds the first rows and puts what the bag holds onto the bar.
    void StartNewGame();
    // A blow has reached a cell.
    void OnAttack(int x, int y);
    // Something has fallen on the miner's head.
    void OnHitPlayer(const Ref<Object> &object);
    // The miner has touched a crystal.
    void OnColliderDiamond(const Ref<Object> &object);
    // The miner has touched a treasure.
    void OnColliderItem(const Ref<Object> &object);
    // The blow on a ground tile of this row opens the next level.
    void NextLevel(int y);
    // Ends the game, once.
    void Gameover();
    // Brings the miner back to life where he lies.
    void GameRespawn();
    // Writes down where the game stands; without `isSave` it is over.
    void UserExit(bool isSave);
    // Takes the present level away.
    void Clean();

private:
    // Everything that has lost its support starts to fall.
    void Falling();

    static inline GameStatus status = GameStatus::Idle;
    static inline bool paused = false;
    int tickCount = 0, saveCount = 1;
};

}  // namespace Orvane::Game::Lumbrell::Miner
