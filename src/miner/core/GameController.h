// Where the miner's doings meet the grid: blows, falling blocks, finds, the way to the next level, death and revival.
#pragma once

#include "miner/core/MapsController.h"

namespace Orvane::Game::Lumbrell::Miner {

ENUM(GameStatus, Idle = 0, Playing = 1, Pause = 2, GameOver = 3)

class GameController : public Component {
public:
    static constexpr int FirstFrameOrder = -1;

    static Ref<GameController> Instance() { return instance; }
    // The mine's own status. It is Pause while a running game stands still behind the pause dialog.
    static GameStatus Status();
    static void SetStatus(GameStatus value) { status = value; }
    static void SetPaused(bool value) { paused = value; }

    void Created() override;
    void FirstFrame() override;
    void Frame() override;

    void StartNewGame();
    // A blow has reached a cell.
    void OnAttack(int x, int y);
    // Something has fallen on the miner's head.
    void OnHitPlayer(const Ref<Object> &object);
    void OnColliderDiamond(const Ref<Object> &object);
    void OnColliderItem(const Ref<Object> &object);
    // The blow on a ground tile of this row opens the next level.
    void NextLevel(int y);
    void Gameover();
    void GameRespawn();
    // Writes down where the game stands; without `isSave` it is over.
    void UserExit(bool isSave);
    void Clean();

private:
    void Falling();

    static inline Ref<GameController> instance;
    static inline GameStatus status = GameStatus::Idle;
    static inline bool paused = false;
    int tickCount = 0, saveCount = 1;
};

}  // namespace Orvane::Game::Lumbrell::Miner
