/*
 * Offers a chest's rewards and claims them; the dialog closes on a plain claim, while a video's
 * result is shown in it if it is still open.
 */
#include "hero/daily/RewardTipController.h"

#include "foundation/ui/Toast.h"
#include "foundation/util/CallIfThere.h"
#include "hero/daily/Prizes.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(RewardTipController, "Hero.RewardTipController");

void RewardTipController::Display(AdUserActionType type, const std::vector<HeroReward> &rds,
                                  std::function<void()> action, bool isEquipment) {
    if (int(type) < 1) return;
    Show();
    actionType = type;
    rdList = rds;
    callback = std::move(action);
    onAdGetObj->SetActive(!isEquipment);
    ShowOffer(PrizesOf(rds));
}

void RewardTipController::OnGet() {
    BasePrizeController::OnGet();
    OnClose();
}

std::function<void(bool)> RewardTipController::Claim() {
    // Holds its own copies of the rewards and the action, because OnGet closes the dialog before
    // the answer may come. The action runs first and needs no dialog; without a video, or with the
    // dialog gone, a toast reports the success.
    return [self = Ref(this), rds = rdList, action = callback](bool isAd) {
        RewardHelper::ReceiveHeroReward(isAd, rds, [=](const RewardHelper &reply) {
            CallIfThere(action);
            if (self && isAd) self->UpdateUI(reply.resp);
            else Toast::Show("领取成功", 2);
        });
    };
}

void RewardTipController::UpdateUI(const std::vector<RewardResp> &list) { ShowResult(PrizesOf(list)); }

}  // namespace Orvane::Game::Lumbrell::Hero
