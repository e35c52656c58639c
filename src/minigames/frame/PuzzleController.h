// The course of every puzzle: deal the level, keep the status, answer a win or a loss.
#pragma once

#include <string>

#include "engine/log.h"
#include "engine/object.h"
#include "foundation/util/AppConstant.h"
#include "minigames/frame/UserRecord.h"

namespace Orvane::Game::Lumbrell::Puzzles {

// In what the puzzles' courses differ.
struct Rules {
    GameSceneType gameType = GameSceneType::Empty;
    // The banners; an empty text shows none.
    std::string failedText = "组合错误！", successText = "组合成功！";
    // Seconds from the win to the result dialog.
    float resultDelay = 2;
    // Whether a loss deals the level again.
    bool dealsAgain = true;
    // Whether the guard takes the status before a write, and so closes one write later.
    bool guardLags = false;
};

// Whether a status is one of those that end a game.
constexpr bool IsOver(GameStatus status) { return status >= GameStatus::Gameover; }

class PuzzleController : public Component {
public:
    // Deals the level and polls the board once a second; a second later the guard opens.
    void OnPlay();
    // Lets the puzzle judge its board once a second, while the game runs.
    Routine CheckGameStatus();
    // Stores that the dealt level is won, once. Boards call it with the tap that decides, before the player is told.
    void StoreWin();
    // Whether the win is stored, so that the player has moved on.
    bool IsWon() const { return isWon; }

    GameStatus status = GameStatus::Idle;
    // The guard: while it says that the game is over, no write of the status counts.
    GameStatus statusOld = GameStatus::Idle;
    // Where the banners of this scene stand, so that they leave the board free.
    Vec2 bannerAt;

    FIELDS(status, statusOld, bannerAt)

protected:
    explicit PuzzleController(Rules rules) : rules(std::move(rules)) {}

    // Builds the board; false when the level has nothing to build it from.
    virtual bool Deal() { return false; }
    // Decides the game, if the board says so.
    virtual void Judge() {}
    // Moves the player on from the level that is won.
    virtual void MoveOn() = 0;
    // Opens the puzzle's result dialog with success.
    virtual void ShowResult() = 0;
    // Writes the cached level back and drops it.
    virtual void ResetLevel() = 0;

    // Writes the status, unless the guard is closed; a win and a loss have their consequences first.
    void WriteStatus(GameStatus value);
    // Opens the guard and lets the game run.
    void BeginPlaying();
    // Makes status and guard idle, and drops the cached level.
    void ResetGame();
    // Tells the player that the level is missing or broken.
    static void SayLevelIsBroken();

    const Rules rules;

private:
    // Shows the banner of a loss and, in most puzzles, deals again.
    void OnFailed();
    // Shows the banner of a win and, a little later, the result.
    void OnSuccessed();
    // Flashes a banner at this scene's place for it.
    void ShowBanner(bool isSuccess, const std::string &text) const;

    Running pendingReset;
    bool isWon = false;
};

// The controller `Game` of one puzzle's scene, which plays rows of `Level`.
template <class Game, class Level> class PuzzleGame : public PuzzleController {
public:
    // The controller of the running scene, or nothing.
    static Ref<Game> Get() { return _instance; }
    // Idle without a controller.
    static GameStatus Status() { return _instance ? _instance->status : GameStatus::Idle; }
    // Does nothing without a controller.
    static void SetStatus(GameStatus value) {
        if (_instance) _instance->WriteStatus(value);
    }
    // Makes status and guard idle, and drops the cached level.
    static void Reset() {
        if (_instance) _instance->ResetGame();
    }
    // Drops whatever was due and deals the level again.
    static void Replay() {
        if (!_instance) return;
        _instance->StopAll();
        Reset();
        _instance->PuzzleController::OnPlay();
    }

    // The level that is on the board, also when the player has moved on.
    static typename Level::Row PlayedLevel() { return _currentLevel ? _currentLevel : Level::CurrentLevel(); }
    // Lets a toast of the next scene say so when no level follows the one on the board.
    static void SayIfLast() {
        const typename Level::Row played = PlayedLevel();
        if (!played || !HasLevelAfter(Level::User::LevelTable, played->lv)) SayLevelIsLast();
    }

    void Created() override {
        Register();
        Reset();
    }

protected:
    using PuzzleController::PuzzleController;

    // Becomes the controller of the scene, and its puzzle the running game.
    void Register() {
        AppConstant::gameType = rules.gameType;
        _instance = static_cast<Game *>(this);
    }
    // Takes the level that the player is on; false, with a toast, when there is none.
    static bool LoadLevel() {
        _currentLevel = Level::CurrentLevel();
        if (!_currentLevel) SayLevelIsBroken();
        return _currentLevel != nullptr;
    }
    void ResetLevel() override { Level::Reset(); }
    void MoveOn() override {
        Level::Reset();
        Level::User::OnSuccessedUpgrade();
    }

    static inline Ref<Game> _instance;
    static inline typename Level::Row _currentLevel;
};

}  // namespace Orvane::Game::Lumbrell::Puzzles
