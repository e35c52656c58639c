// One battle of the defence: lays it out, starts wave after wave, and declares it won or lost.
#pragma once

#include "foundation/ui/SceneSingleton.h"
#include "foundation/util/GameEnums.h"

namespace Orvane::Game::Lumbrell::Defence {

ENUM(WaveStatus, WAITTING = 1, CREATE_ENEMY = 2, WAITTING_ENEMY_KILLED = 3, SUCCESSED = 4, FAILED = 5,
     WAVE_COMPLETED = 7)

class GameController : public SceneSingleton<GameController> {
public:
    // The board is emptied before king and camp step on it.
    static constexpr int FirstFrameOrder = -1;

    // Makes the defence the running game.
    void Created() override;
    // Starts the battle of `DefenseLevel::DefCurrentLevelId`, or of the city under attack while none is chosen.
    void FirstFrame() override;

    // Chooses the city under attack and its level, or the last level when all are held; false when that has no row.
    static bool ChooseCityLevel();
    // Forgets the battle before.
    static void Reset();
    // Ends the waves before the same level is played again; the caller loads the scene.
    static void Replay();
    // Fires what was stored, and then ends the battle. With the king dead it is lost in any case.
    static void PlayGameOver(GameStatus gameStatus);
    // Shows the level's number on the king.
    static void UpdateKingLevel();

    // Idle, Playing, or how the battle ended. Dialogs don't change it.
    static GameStatus Status();
    // Sets it. The first end of a battle opens the result, and nothing changes after that.
    static void SetStatus(GameStatus status);
    // Whether waves, idioms and field are done, and the result is only seconds away.
    static bool IsVictoryDue();
    // Whether a wave runs or the next may come.
    static WaveStatus Waves();
    // Sets that.
    static void SetWaves(WaveStatus status);
    // Whether the camera follows the bombs of an idiom, as it does until a long level has begun.
    static bool IsMoveBattlefield();

private:
    // Reads the level and the player's stocks; false when there is no such level.
    bool Init();
    // Lays out camp, guards and the first idiom, and starts the waves.
    void OnPlay();
    // Starts each wave when the one before is cleared, and wins when waves, idioms and field are done.
    Routine CheckGameStatus();
    // Sends the next wave.
    static void StartWave();
};

}  // namespace Orvane::Game::Lumbrell::Defence
