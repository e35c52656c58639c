#include "hero/campaign/HeroLevelBookController.h"

#include "engine/tween.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/CallIfThere.h"
#include "hero/campaign/HeroHttpHelper.h"
#include "hero/campaign/HeroRegionController.h"
#include "hero/campaign/Holding.h"
#include "hero/data/HeroLevel.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(HeroLevelBookController, "Hero.HeroLevelBookController");

namespace {

constexpr int MostByVideo = 4;

// Takes the server's count of books, marks the region's as taken, and answers how many are new.
int BookBooks(RegionType region, const Holding &books, int held, bool isAd) {
    const int gained = isAd ? std::clamp(held - ToInt(books.Before()), 1, MostByVideo) : 1;
    HeroLevel::UpdateBook(held, region);
    books.Settle(float(held), float(gained));
    CallIfThere(HeroRegionController::Get(), &HeroRegionController::GetData);
    return gained;
}

}  // namespace

void HeroLevelBookController::Show(const HeroRegion &region, Callback claimed) {
    Show();
    level = region;
    callback = std::move(claimed);
    Tweens::PauseAll();
    ShowOffer({{BlockPropType::MainBookWar, 1}});
}

std::function<void(bool)> HeroLevelBookController::Claim() {
    return [self = Ref(this), region = level.region_type, claimed = callback](bool isAd) {
        const Holding books(BlockPropType::MainBookWar);
        HeroHttpHelper::GetBook(region, isAd, [=](Book &reply) {
            const int gained = BookBooks(region, books, reply.book, isAd);
            CallIfThere(claimed, true);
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
