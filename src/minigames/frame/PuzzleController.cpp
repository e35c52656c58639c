#include "minigames/frame/PuzzleController.h"

#include "foundation/ui/FlashTipsController.h"
#include "foundation/ui/Toast.h"

namespace Orvane::Game::Lumbrell::Puzzles {

namespace {

// Seconds between two polls of the board, and from a deal until the guard opens.
constexpr float CheckInterval = 1, ResetDelay = 1;

}  // namespace

void PuzzleController::OnPlay() {
    if (!Deal()) return SayLevelIsBroken();
    StopAll();
    Run(CheckGameStatus());
    pendingReset = After(ResetDelay, [this] { ResetGame(); });
}

Routine PuzzleController::CheckGameStatus() {
    for (;;) {
        const GameStatus remembered = status;
        co_await CheckInterval;
        if (remembered <= GameStatus::Playing) Judge();
    }
}

void PuzzleController::StoreWin() {
    if (!std::exchange(isWon, true)) MoveOn();
}

void PuzzleController::WriteStatus(GameStatus value) {
    if (IsOver(statusOld)) return;
    if (value == GameStatus::GameoverFailed) OnFailed();
    if (value == GameStatus::GameoverSuccessed) OnSuccessed();
    statusOld = rules.guardLags ? status : value;
    status = value;
}

void PuzzleController::BeginPlaying() {
    statusOld = GameStatus::Idle;
    WriteStatus(GameStatus::Playing);
}

void PuzzleController::ResetGame() {
    status = GameStatus::Idle;
    statusOld = GameStatus::Idle;
    try {
        ResetLevel();
    } catch (const std::exception &error) {
        // The row is unchanged as a rule, so the game can go on without the write.
        Log::Warn(error.what());
    }
}

void PuzzleController::SayLevelIsBroken() { Toast::Show("关卡数据错误！", 2); }

void PuzzleController::OnFailed() {
    ShowBanner(false, rules.failedText);
    if (rules.dealsAgain) OnPlay();
}

void PuzzleController::OnSuccessed() {
    // After a win in the first second, the deal's reset would open the guard again and the game could still be lost.
    pendingReset.Stop();
    StoreWin();
    ShowBanner(true, rules.successText);
    After(rules.resultDelay, [this] { ShowResult(); });
}

void PuzzleController::ShowBanner(bool isSuccess, const std::string &text) const {
    if (text.empty()) return;
    FlashTipsController::Show(isSuccess ? TipsType::Successed : TipsType::Failed, text, Vec2{});
    FlashTipsController::Get()->GetRect()->at = bannerAt;
}

}  // namespace Orvane::Game::Lumbrell::Puzzles
