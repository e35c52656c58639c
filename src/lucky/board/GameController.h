// The game loop: it starts a level, starts and closes each spin, checks the rent, and opens dialogs one after another.
#pragma once

#include <deque>
#include <string>
#include <vector>

#include "foundation/ui/SceneSingleton.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/GameEnums.h"
#include "lucky/board/PopDialogType.h"
#include "lucky/rules/Theme.h"

namespace Orvane::Game::Lumbrell::Lucky {

class GameController : public SceneSingleton<GameController> {
public:
    // Prepares a new run, unless the money theme has kept one.
    void Created() override;
    // Starts the queue, and the kept run, the level, or the dialog that leads to one.
    void FirstFrame() override;

    // ---- Status
    // The present status; Idle without a controller.
    static GameStatus Status() { return Get() ? Get()->status : GameStatus::Idle; }
    // Changes it. A failure opens its view a second later, a success at once; once a run is over it is refused.
    static void SetStatus(GameStatus value);
    // Lifts that refusal, for a revive.
    static void ResetStatus();
    // Whether the run has ended.
    static bool IsOver();
    // Whether a level has been started in this scene.
    static bool IsInLevel() { return Get() && Get()->isInLevel; }
    // Why the run failed.
    static std::string StatusReason() { return Get() ? Get()->statusReason : ""; }
    static void SetStatusReason(std::string reason);

    // ---- Levels
    // Makes a level the current one and starts it.
    void StartGame(int level);
    // Starts the current level.
    void InitGame();
    // Lets the money theme keep the run while another mode is played; false when the run goes on here.
    static bool CacheSave();
    // Brings that run back; false when none was kept.
    static bool CacheLoad();

    // ---- Spins
    // Whether a spin may begin; the spin button is masked otherwise.
    static bool CanSpin();
    // Whether a spin is between its start and its banking.
    static bool IsSpinning() { return Get() && Get()->isSpinning; }
    // The spin button.
    static void OnSpin();
    // The gold is banked: offers follow, or the rent.
    static void OnSpinFinished();
    // An offer or a bill has closed: the next spin may begin as soon as nothing else is under way.
    static void OnSpinForPrepare();
    // Asks for the rent, or ends the run when nothing can pay it.
    static void OnCheckForPay();

    // ---- Dialogs
    // Queues so many requests.
    void AddPopQueue(PopDialogType dialogType, int num) { AddPopQueue(dialogType, PropQualityType::Empty, num); }
    // Queues so many requests for offers of a quality.
    void AddPopQueue(PopDialogType dialogType, PropQualityType qualityType, int num);
    // Queues one request for an offer of these symbols.
    void AddPopQueue(PopDialogType dialogType, const std::vector<PropType> &assignPropTypes);
    // Opens a dialog ahead of the queue.
    void OpenNow(PopDialogType dialogType) { Open({dialogType}); }

    // The symbols of the last offer that an item assigned.
    static inline std::vector<PropType> AssignPropTypes;

private:
    // Clears purse, board list and level for a new run.
    void Reset();
    // Opens the dialog of a request through the view's table.
    void Open(const PopDialogTypeEx &request);
    // Serves the queue for as long as the scene lasts.
    Routine CheckQueuePopDialogs();
    // The rent check.
    Routine CheckGameStatus();

    GameStatus status = GameStatus::Idle, statusOld = GameStatus::Idle;
    std::string statusReason;
    std::deque<PopDialogTypeEx> queuePopDialogs;
    Ref<Object> lastDialog;
    Running rentCheck;
    bool isInLevel = false, isSpinning = false, isMasked = false;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
