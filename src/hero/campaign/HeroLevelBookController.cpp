/*
 * Offers one book of a region and claims it from the server. Show keeps the region and the
 * callback, Claim hands out the function that sends the request, and Display shows what a video
 * has brought. Show pauses the tweens and OnClose resumes them, so the dialog has to be left
 * through OnClose.
 */
#include "hero/campaign/HeroLevelBookController.h"

#include "engine/tween.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/CallIfThere.h"
#include "hero/campaign/HeroHttpHelper.h"
#include "hero/campaign/HeroRegionController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(HeroLevelBookController, "Hero.HeroLevelBookController");

void HeroLevelBookController::Show(const HeroRegion &region, Callback claimed) {
    Show();
    level = region;
    callback = std::move(claimed);
    Tweens::PauseAll();
    ShowOffer({{BlockPropType::MainBookWar, 1}});
}

std::function<void(bool)> HeroLevelBookController::Claim() {
    return [self = Ref(this), region = level.region_type, claimed = callback](bool isAd) {
        HeroHttpHelper::GetBook(region, isAd, [=](int gained) {
            CallIfThere(HeroRegionController::Get(), &HeroRegionController::GetData);
            CallIfThere(claimed, true);
            // A video may bring several books, so the dialog stays to show them: a count of 5 with
            // 2 held before gives 3. Otherwise, or when the dialog has gone, a toast has to do.
            if (self && isAd) return self->Display(gained);
            Toast::Show("领取成功", 2);
            if (self) self->OnClose();
        });
    };
}

void HeroLevelBookController::Display(int books) { ShowResult({{BlockPropType::MainBookWar, books}}); }

void HeroLevelBookController::OnClose() {
    Tweens::ResumeAll();
    Sheet::OnClose();
}

}  // namespace Orvane::Game::Lumbrell::Hero
