/*
 * Runs an attempt at the challenge from a cleared board to its result. Replay resets everything,
 * lays the first idiom and sets the status to Playing; the chain then reports through OnSuccess
 * and OnError. Both end in SetStatus, which ignores changes once the game is over, so an attempt
 * gets one result. Reset is the way out of that state.
 */
#include "defence/challenge/GameController.h"

#include "data/player/EmpUser.h"
#include "defence/CourtLink.h"
#include "defence/board/AreasController.h"
#include "defence/board/BoardHud.h"
#include "defence/board/chain/IdiomsController.h"
#include "defence/board/guides/GuiderCharacterStartController.h"
#include "defence/board/land/ItemsController.h"
#include "defence/challenge/ChallengeLevel.h"
#include "defence/challenge/CharactersController.h"
#include "defence/challenge/GameOverController.h"
#include "foundation/ui/AudioController.h"
#include "foundation/ui/FlashTipsController.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell::Challenge {

COMPONENT_NAMED(GameController, "Challenge.GameController");

namespace {
constexpr float GuideDelay = 2, ErrorDelay = 1, ResultDelay = 3;
}

void GameController::Created() {
    SceneSingleton::Created();
    // Set on creation, ahead of the first frame, where Replay begins.
    AppConstant::gameType = GameSceneType::Challenge;
}

void GameController::FirstFrame() {
    EmpUser::Init();
    Replay();
}

void GameController::Reset() {
    // Delayed calls of the last attempt, such as its result dialog or the failure after a mistake,
    // must not reach the new one.
    instance->StopAll();
    // Written directly, since SetStatus would refuse it after a finished game.
    instance->status = GameStatus::Idle;
    AppConstant::hint = Defence::IdiomsController::FullHints;
    ChallengeLevel::Reset();
    // The objects are found through the lists of the board and the areas, so they are destroyed
    // before those are reset.
    for (const Ref<Character> &cell : IdiomBoard::Get()->Explorers()) Destroy(cell->object);
    for (const auto &[cell, block] : AreasController::BLOCKS()) Destroy(block->object);
    IdiomBoard::Get()->Reset();
    AreasController::Reset();
    ItemsController::Reset();
}

void GameController::Replay() {
    Reset();
    // Reset dropped the cached row, so this reads the table anew.
    if (!ChallengeLevel::CurrentLevel()) {
        Toast::Show("关卡数据错误！", 2);
        return Defence::GoHome();
    }
    instance->OnPlay();
    SetStatus(GameStatus::Playing);
    BoardHud::Progress();
}

void GameController::OnPlay() {
    const auto first = DefenceLevelIdiom::GetChallgeFirst();
    if (!first) return Toast::Show("关卡数据错误！", 2);
    CharactersController::Get()->IdiomsStart(*first);
    After(GuideDelay, [] {
        // Asked when the delay is over and not at the start, as within those 2 seconds the player
        // may have chained an idiom, lost, or opened a dialog.
        const bool isBeginner = ChallengeLevel::CurrentLevelId() == 1 && ChallengeLevel::IdiomFinishedNum() == 0;
        if (isBeginner && !IsOver() && !BaseDialogController::IsDialogShowed())
            GuiderCharacterStartController::Get()->Show();
    });
}

void GameController::SetStatus(GameStatus value) {
    // The first result stands. If the chain hits a dead end while the failure of a mistake is
    // still waiting, the later call does nothing and no second dialog is queued.
    if (IsOver()) return;
    instance->status = value;
    if (value != GameStatus::GameoverFailed && value != GameStatus::GameoverSuccessed) return;
    const bool won = value == GameStatus::GameoverSuccessed;
    GuiderCharacterStartController::Close();
    FlashTipsController::Show(won ? TipsType::Successed : TipsType::Failed, won ? "挑战成功！" : "挑战失败！");
    instance->After(ResultDelay, [won] { GameOverController::Get()->Show(won); });
}

// Fewer hints the longer the chain. The limits belong to the step before: 16 still gives the full
// number, 17 to 32 give 3, 33 to 64 give 2, and from 65 there are none.
int GameController::HintsAfter(int finished) {
    if (finished > 64) return 0;
    if (finished > 32) return 2;
    return finished > 16 ? 3 : Defence::IdiomsController::FullHints;
}

void GameController::OnSuccess() {
    AudioController::PlaySuccessIdiom();
    GuiderCharacterStartController::Close();
    // Relies on the idiom having been counted before this call.
    AppConstant::hint = HintsAfter(ChallengeLevel::IdiomFinishedNum());
    if (ChallengeLevel::IsFinishedIdiom()) SetStatus(GameStatus::GameoverSuccessed);
}

void GameController::OnError() {
    // The status stays as it is during this second, so IsOver does not yet tell of the mistake.
    instance->After(ErrorDelay, [] { SetStatus(GameStatus::GameoverFailed); });
}

}  // namespace Orvane::Game::Lumbrell::Challenge
