/*
 * Switches a prize dialog between its offer page and its result page, and claims the larger prize
 * after a video.
 */
#include "hero/campaign/BasePrizeController.h"

#include "foundation/ui/AudioController.h"
#include "hero/campaign/AskServer.h"
#include "hero/ui/RewardView.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BasePrizeController, "Hero.BasePrizeController");

void BasePrizeController::OnAdGet() {
    // Claim() is called now, while the dialog exists. The callback keeps only the function it
    // returned, so it can still run after the dialog has gone.
    WatchThenClaim(
        actionType, [claim = Claim()] { claim(true); }, videoFailure);
}

void BasePrizeController::ShowOffer(const Prizes &prizes) {
    contentSubMainObj->SetActive(true);
    contentSubAdObj->SetActive(false);
    RewardView::Fill(tf_mainContent, prizes, 0, RewardView::SlowGap);
}

void BasePrizeController::ShowResult(const Prizes &prizes) {
    contentSubMainObj->SetActive(false);
    contentSubAdObj->SetActive(true);
    RewardView::Fill(tf_adContent, prizes, 0, RewardView::SlowGap);
    AudioController::PlayGold();
}

}  // namespace Orvane::Game::Lumbrell::Hero
