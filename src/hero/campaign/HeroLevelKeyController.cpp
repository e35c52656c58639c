/*
 * Offers the gold key of a level and claims it, or more of them for a video. Claim copies the
 * level's number and the callback into its function, so the booking can be reported without the
 * dialog. Show pauses the tweens until OnClose.
 */
#include "hero/campaign/HeroLevelKeyController.h"

#include "engine/tween.h"
#include "foundation/util/CallIfThere.h"
#include "hero/campaign/HeroHttpHelper.h"
#include "hero/ui/RewardView.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(HeroLevelKeyController, "Hero.HeroLevelKeyController");

void HeroLevelKeyController::Show(const HeroLevel &offered, Callback claimed) {
    Show();
    level = offered;
    callback = std::move(claimed);
    Tweens::PauseAll();
    ShowOffer({{BlockPropType::MainGoldKey, 1}});
}

std::function<void(bool)> HeroLevelKeyController::Claim() {
    return [self = Ref(this), lv = level.lv, claimed = callback](bool isAd) {
        // Settled once, before the request, so that the server, the booking and Display all get
        // the same number.
        const int key = isAd ? RewardView::VideoFactor() : 1;
        HeroHttpHelper::GetLevelKey(lv, key, [=] {
            CallIfThere(claimed, true);
            if (self && isAd) self->Display(key);
            else if (self) self->OnClose();
        });
    };
}

void HeroLevelKeyController::Display(int key) { ShowResult({{BlockPropType::MainGoldKey, key}}); }

void HeroLevelKeyController::OnClose() {
    Tweens::ResumeAll();
    Sheet::OnClose();
}

}  // namespace Orvane::Game::Lumbrell::Hero
