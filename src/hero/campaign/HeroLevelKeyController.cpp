#include "hero/campaign/HeroLevelKeyController.h"

#include <map>

#include "data/purse/EmpResourceAddHelper.h"
#include "engine/tween.h"
#include "foundation/util/CallIfThere.h"
#include "hero/campaign/HeroHttpHelper.h"
#include "hero/ui/RewardView.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(HeroLevelKeyController, "Hero.HeroLevelKeyController");

namespace {

// The keys that a video has brought, by level, until they are booked: a claim that is asked again must be the same.
std::map<int, int> drawn;

// The keys that a video brings in a level.
int KeysByVideo(int lv) { return drawn.try_emplace(lv, RewardView::VideoFactor()).first->second; }

// Books keys in the purse, and as taken in their level.
void BookKeys(int lv, int key) {
    EmpResourceAddHelper::AddItem(BlockPropType::MainGoldKey, float(key));
    HeroLevel level = HeroLevel::GetLevel(lv).value();
    level.key += key;
    HeroLevel::Update(level);
    drawn.erase(lv);
}

}  // namespace

void HeroLevelKeyController::Show(const HeroLevel &offered, Callback claimed) {
    Show();
    level = offered;
    callback = std::move(claimed);
    Tweens::PauseAll();
    ShowOffer({{BlockPropType::MainGoldKey, 1}});
}

std::function<void(bool)> HeroLevelKeyController::Claim() {
    return [self = Ref(this), lv = level.lv, claimed = callback](bool isAd) {
        const int key = isAd ? KeysByVideo(lv) : 1;
        HeroHttpHelper::GetLevelKey(lv, key, [=](BaseModel &) {
            BookKeys(lv, key);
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
