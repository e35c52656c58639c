/*
 * Shows an event of the level, then gives its rewards and switches to the panel that lists them.
 * ShowEvent keeps the event in reward, and both ways of taking it, directly or after an earned
 * video, meet in Give. Tokens are drawn as cells, while the other rewards are joined into one line
 * of text.
 */
#include "lucky/ui/offers/SpinInfosController.h"

#include "app/ads/AdHelper.h"
#include "engine/format.h"
#include "foundation/ui/ItemViewReward.h"
#include "lucky/rules/ParseHelper.h"
#include "lucky/ui/Sounds.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(SpinInfosController, "Lucky.SpinInfosController");

void SpinInfosController::ShowEvent(PopDialogType dialogType) {
    reward = EventReward::Open(dialogType);
    if (!reward) return Destroy(object);
    ShowInfos();
    // An event without a title leaves the text that the dialog already has.
    if (!reward->event.title.empty()) tx_title->text = reward->event.title;
    // Each sentence has its own line, so that the gift stands alone.
    ParseHelper::Display(Replace(reward->event.info, "。", "。\n"), tf_content);
    // Without rewards a video would have nothing to multiply, so its button is hidden.
    OnAdObj->SetActive(!reward->dictReward.empty());
}

void SpinInfosController::OnAd() {
    AdHelper::OnAd(AdUserActionType::LuckySpinInfo, [self = Ref(this)](bool earned) {
        if (earned && self) self->Give(true);
    });
}

void SpinInfosController::Give(bool isAfterVideo) {
    // Take can refuse, and then nothing is shown; this keeps the button and a late video from both
    // giving the rewards.
    if (!reward->Take(isAfterVideo)) return;
    Sounds::Play("lucky_become");
    mainObj->SetActive(false);
    getRewardObj->SetActive(true);
    // Read after Take, so that the numbers shown are those that Take leaves.
    for (const auto &[type, num] : reward->dictReward) {
        if (IsToken(type)) ShowTokens(type, num);
        else NameReward(type, num);
    }
}

void SpinInfosController::ShowTokens(PropType type, int num) const {
    constexpr float ReSelectDelay = 0.5f, RemoveDelay = 0.25f;
    tf_rewardContent->SetActive(true);
    // Only ItemTokenReSelect is told apart. Any other type that gets here is drawn as a remove
    // token, so a new kind of token needs its own branch.
    if (type == PropType::ItemTokenReSelect)
        RewardResController::DisplayReward(BlockPropType::TokenReSelect, num, tf_rewardContent, ReSelectDelay);
    else RewardResController::DisplayReward(BlockPropType::TokenRemove, num, tf_rewardContent, RemoveDelay);
}

void SpinInfosController::NameReward(PropType type, int num) const {
    const auto typeOf = [](const auto &named) { return named->propType; };
    // The result is used without a check, so each reward that is not a token must have its entry
    // in the event's propDatas.
    const auto named = std::ranges::find(reward->event.propDatas, type, typeOf);
    tx_otherRewards->SetActive(true);
    // The first reward starts the line and later ones follow a separator. A symbol A with 2 and
    // then a type B below SymbolStart with 3 give 已收下：A×2、B×1, since such types are shown as 1
    // whatever num is.
    tx_otherRewards->text += Format(tx_otherRewards->text.empty() ? "已收下：{0}×{1}" : "、{0}×{1}", (*named)->name,
                                    type < PropType::SymbolStart ? 1 : num);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
