/*
 * Leads a game from entering the scene through its levels and spins to success or failure. OnSpin
 * locks the board and starts the reels; OnSpinFinished then leads to the next symbol choice, to
 * the rent check or, in the money theme, straight back to a free board. Dialogs wait in
 * queuePopDialogs, from which one routine opens them in turn, and CanSpin refuses a spin while any
 * of them is queued or open.
 */
#include "lucky/board/GameController.h"

#include "app/menus/MainButton.h"
#include "engine/format.h"
#include "foundation/ui/Toast.h"
#include "lucky/board/BoardView.h"
#include "lucky/board/DisplayController.h"
#include "lucky/board/Exchange.h"
#include "lucky/board/ItemController.h"
#include "lucky/board/Outcome.h"
#include "lucky/board/SymbolController.h"
#include "lucky/board/SymbolMapHelper.h"
#include "lucky/board/SymbolsContentController.h"
#include "lucky/board/ThemeHooks.h"
#include "lucky/effects/ItemHelper.h"
#include "lucky/effects/SymbolEffectController.h"
#include "lucky/records/Amounts.h"
#include "lucky/records/LuckyLevelHelper.h"
#include "lucky/records/LuckyPropDeleted.h"
#include "lucky/records/LuckyUser.h"
#include "lucky/rules/BlockTypeHelper.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(GameController, "Lucky.GameController");

namespace {

constexpr float QueueSeconds = 0.1f, GraceSeconds = 1, FailureSeconds = 1;

// Whether the scene is entered to go on with a life that was left for another mode.
bool IsResuming() { return IsMoneyTheme() && AppConstant::gameSceneStatus == GameSceneStatus::ExecuteTask; }

}  // namespace

void GameController::Created() {
    SceneSingleton::Created();
    AppConstant::gameType = GameSceneType::Lucky;
    SymbolEffectController::isPlaying = false;
    if (!LuckyUser::Data()) return MainButton::OnLogin();
    // A game that is to be resumed is not reset here, so that FirstFrame can still load it.
    if (!IsResuming()) Reset();
}

void GameController::FirstFrame() {
    if (!LuckyUser::Data()) return;
    // Started before the branches below, as several of them leave a dialog in the queue.
    Run(CheckQueuePopDialogs());
    if (IsResuming()) {
        // Cleared at once, so that IsResuming is false from here on.
        AppConstant::gameSceneStatus = GameSceneStatus::Empty;
        if (CacheLoad()) return;
        // Makes up for the reset that Created skipped; the scene then goes on as for a new game.
        Reset();
    }
    BlockTypeHelper::Play();
    LuckyUser::Init();
    if (LuckyUser::BestLevel() >= 1 && !IsMoneyTheme()) AddPopQueue(PopDialogType::SelectLevel, 1);
    else if (LuckyLevel::Play()) InitGame();
    else AddPopQueue(PopDialogType::LevelInfo, 1);
}

void GameController::Reset() {
    ResetStatus();
    LuckyUser::CleanMoney();
    SymbolMapHelper::Clean();
    LuckyLevel::Reset();
    if (IsMoneyTheme()) MoneyHooks::beginLife();
}

void GameController::SetStatus(GameStatus value) {
    const Ref<GameController> game = Get();
    if (!game) return;
    if (game->statusOld >= GameStatus::Gameover) return Toast::Show("状态出错！", 2);
    // The failure dialog comes a second later, the success dialog at once. Both go through
    // OpenNow, because the queue stands still when status has reached Gameover.
    if (value == GameStatus::GameoverFailed)
        game->After(FailureSeconds, [game] { game->OpenNow(PopDialogType::GameoverFailed); });
    if (value == GameStatus::GameoverSuccessed) {
        Outcome::Successed();
        game->OpenNow(PopDialogType::GameoverSuccessed);
    }
    game->statusOld = std::exchange(game->status, value);
}

void GameController::ResetStatus() {
    if (Get()) Get()->status = Get()->statusOld = GameStatus::Idle;
}

// A further SetStatus moves the end from status to statusOld, so both are looked at. The game
// stays over until ResetStatus.
bool GameController::IsOver() { return Get() && std::max(Get()->status, Get()->statusOld) >= GameStatus::Gameover; }

void GameController::SetStatusReason(std::string reason) {
    if (Get()) Get()->statusReason = std::move(reason);
}

void GameController::StartGame(int level) {
    LuckyUser::SetCurrentLvId(level);
    InitGame();
}

void GameController::InitGame() {
    // Has to come first: after a finished game SetStatus could refuse the new status.
    ResetStatus();
    SetStatus(GameStatus::Playing);
    LuckyUser::InitNum();
    LuckyPropDeleted::Init();
    FightHooks::initWeapons();
    isInLevel = SymbolController::Init();
    if (!isInLevel) {
        Toast::Show("关卡数据配置错误！", 2);
        // isInLevel is false here, so CanSpin refuses until a level has been set up.
        return AddPopQueue(PopDialogType::SelectLevel, 1);
    }
    isMasked = false;
    SymbolController::ResetSymbolData();
    SymbolMapHelper::OnStart();
    boardView->LevelInfo();
    LuckyLevel::CountPlay();
    if (!IsMoneyTheme()) AddPopQueue(PopDialogType::LevelStart, 1);
}

bool GameController::CacheSave() {
    SymbolMapHelper::Clean();
    return MoneyHooks::saveCache();
}

bool GameController::CacheLoad() {
    if (!MoneyHooks::loadCache()) return false;
    // A loaded game does not pass through InitGame, which sets this otherwise.
    Get()->isInLevel = true;
    return true;
}

bool GameController::CanSpin() {
    const Ref<GameController> game = Get();
    if (!game || !game->isInLevel || game->isMasked || game->isSpinning || IsOver()) return false;
    // rentCheck also covers the grace second of CheckGameStatus, when no dialog need be queued or
    // open.
    return game->queuePopDialogs.empty() && !game->lastDialog && !game->rentCheck && !SymbolController::IsPlacing();
}

void GameController::OnSpin() {
    if (Exchange::IsShowed()) return Toast::Show("请稍后", 2);
    if (!CanSpin()) return;
    // Set before the work below, so that a second tap is refused. OnSpinFinished clears
    // isSpinning, but isMasked holds until OnSpinForPrepare or a new InitGame.
    Get()->isMasked = Get()->isSpinning = true;
    FightHooks::onSpin();
    DisplayController::Init();
    LuckyUser::MoneyTempValue = 0;
    LuckyLevelHelper::CountSpin();
    SymbolEffectController::OnSpinStart();
    SymbolController::OnSpinStart();
    ItemController::OnSpinStart();
    SymbolController::ResetSymbolData();
    // All reels are reset before the first one starts to turn.
    for (const auto &reel : SymbolsContentController::All()) reel->OnReset();
    boardView->SpinStarted();
    for (const auto &reel : SymbolsContentController::All()) reel->OnSpin();
}

void GameController::OnSpinFinished() {
    Get()->isSpinning = false;
    if (IsMoneyTheme()) return OnSpinForPrepare();
    // A symbol that the level cannot do without was removed during this spin.
    if (IsOver()) return;
    if (LuckyLevelHelper::SpinsLeft() < 1) return OnCheckForPay();
    Get()->AddPopQueue(PopDialogType::SelectSymbol, Sum(1, ItemHelper::GetAdditionalItemOrSymbolNum()));
}

void GameController::OnSpinForPrepare() {
    if (Get()) Get()->isMasked = false;
}

void GameController::OnCheckForPay() {
    // A call while a check is still held starts no second one.
    if (!Get()->rentCheck) Get()->rentCheck = Get()->Run(Get()->CheckGameStatus());
}

// Decides at the end of a period between the pay dialog and failure. Enough money or an item in
// the store leads to the dialog without a wait.
Routine GameController::CheckGameStatus() {
    const auto isCovered = [] { return LuckyUser::TotalMoney() >= LuckyLevelHelper::CurrentPayMoney(); };
    if (!isCovered() && ItemController::GetStoreItems().empty()) {
        const int period = LuckyLevelHelper::CurrentPayIndex();
        co_await GraceSeconds;
        // Gold that is still flying into the purse counts, and a success of the same spin is booked and seen first.
        co_await Until([this] { return !DisplayController::IsPaying() && queuePopDialogs.empty() && !lastDialog; });
        // The period has moved on during the wait, so this check no longer applies.
        if (period != LuckyLevelHelper::CurrentPayIndex()) co_return;
        // Counts the money afresh: with 50 to pay, a total of 40 that has risen to 52 during the
        // wait leads to the pay dialog.
        if (!isCovered() && !ItemHelper::IsCanAddSpin()) {
            statusReason = Format("需支付{0}<金币>,当前仅{1}<金币>。{2}", LuckyLevelHelper::CurrentPayMoney(),
                                  LuckyUser::Money(), LuckyLevel::FailedInfo());
            SetStatus(GameStatus::GameoverFailed);
            co_return;
        }
    }
    AddPopQueue(PopDialogType::PayInfo, 1);
}

void GameController::AddPopQueue(PopDialogType dialogType, PropQualityType qualityType, int num) {
    // More than MostAtOnce requests are cut off, and a number of 0 or less adds nothing.
    for (int left = std::min(num, MostAtOnce); left > 0; --left) queuePopDialogs.push_back({dialogType, qualityType});
}

void GameController::AddPopQueue(PopDialogType dialogType, const std::vector<PropType> &assignPropTypes) {
    queuePopDialogs.push_back({dialogType, PropQualityType::Empty, assignPropTypes});
}

void GameController::Open(const PopDialogTypeEx &request) {
    const auto &dialogs = boardView->dialogs;
    const auto row = dialogs.find(request.popDialogType);
    // An opener that gives nothing leaves lastDialog empty, so the queue can go on to the next
    // request.
    if (row != dialogs.end()) Log::Guard(EnumName(request.popDialogType), [&] { lastDialog = row->second(request); });
}

Routine GameController::CheckQueuePopDialogs() {
    for (;;) {
        co_await QueueSeconds;
        // A blocked queue waits twice per round, so it looks again every 0.2 s.
        if (queuePopDialogs.empty() || lastDialog || boardView->PopsCount() > 0 || status >= GameStatus::Gameover) {
            co_await QueueSeconds;
            continue;
        }
        // Taken off the queue before it is opened, so each request is tried once, whatever comes
        // of it.
        const PopDialogTypeEx request = std::move(queuePopDialogs.front());
        queuePopDialogs.pop_front();
        Open(request);
    }
}

}  // namespace Orvane::Game::Lumbrell::Lucky
