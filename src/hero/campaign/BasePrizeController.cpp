#include "hero/campaign/BasePrizeController.h"

#include "engine/format.h"
#include "foundation/ui/AudioController.h"
#include "foundation/util/Utils.h"
#include "hero/campaign/AskServer.h"
#include "hero/ui/RewardView.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BasePrizeController, "Hero.BasePrizeController");

namespace {

// Fills an element with cells that pop up one after the other, and tell their amounts to the coin.
void Fill(const Ref<Object> &content, const BasePrizeController::Prizes &prizes) {
    RewardView::Fill(content, prizes, 0, RewardView::SlowGap);
    for (size_t i = 0; i < prizes.size(); ++i)
        content->Child(int(i))->Get<ItemViewReward>()->tx_value->text = Format("+{0}", prizes[i].value);
}

}  // namespace

void BasePrizeController::OnAdGet() {
    WatchThenClaim(
        actionType, [claim = Claim()] { claim(true); }, videoFailure);
}

void BasePrizeController::ShowOffer(const Prizes &prizes) {
    contentSubMainObj->SetActive(true);
    contentSubAdObj->SetActive(false);
    Fill(tf_mainContent, prizes);
}

void BasePrizeController::ShowResult(const Prizes &prizes) {
    contentSubMainObj->SetActive(false);
    contentSubAdObj->SetActive(true);
    Fill(tf_adContent, prizes);
    AudioController::PlayGold();
}

}  // namespace Orvane::Game::Lumbrell::Hero
