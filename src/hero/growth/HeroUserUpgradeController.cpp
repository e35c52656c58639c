/*
 * Draws the hero screen from stored data. Display is the way in for a redraw: it renews the hero,
 * his sheet, the star cells and the bottom bar, and passes on which stat was raised so that its
 * cell can play.
 */
#include "hero/growth/HeroUserUpgradeController.h"

#include <algorithm>

#include "foundation/util/AppConstant.h"
#include "foundation/util/CallIfThere.h"
#include "hero/battle/HeroResController.h"
#include "hero/campaign/BottomBarController.h"
#include "hero/growth/ItemViewUpgrade.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(HeroUserUpgradeController, "Hero.HeroUserUpgradeController");

void HeroUserUpgradeController::FirstFrame() {
    AppConstant::gameType = GameSceneType::Hero;
    HeroUserUpgrade::MendOldPrice();
    for (const Ref<ItemViewHero> &cell : heroes) cell->chosen = Show;
    Show();
}

// This is static and does nothing when no screen exists, so callers need not check for one.
void HeroUserUpgradeController::Display(HeroUpgradeType raised, const std::string &increase) {
    if (!instance) return;
    instance->DisplayHero();
    instance->userInfo->Display(raised, increase);
    instance->DisplayStars(raised);
    CallIfThere(BottomBarController::Get(), &BottomBarController::DisplayStatus);
}

void HeroUserUpgradeController::DisplayHero() {
    for (const Ref<ItemViewHero> &cell : heroes) cell->Display(true);
    tx_note->text = HeroUser::Data().note;
    BaseController::DestoryChilds(tf_playerContent);
    HeroResController::GetHeroExtra(HeroUser::HeroPlayerType(), tf_playerContent);
}

void HeroUserUpgradeController::DisplayStars(HeroUpgradeType raised) {
    std::vector<HeroUserUpgrade> rows = HeroUserUpgrade::GetHeroUserUpgrades(HeroUser::HeroPlayerType());
    for (HeroUserUpgrade &row : rows) row.CheckLock();
    // The order follows the enum: Open, then Locked, then Full. Being stable, the sort keeps the
    // id order inside each group, so Locked 1, Open 2, Open 3 becomes 2, 3, 1. CheckLock must come
    // first, since `locked` starts as Open.
    std::ranges::stable_sort(rows, {}, &HeroUserUpgrade::locked);
    BaseController::DestoryChilds(tf_contentMain);
    for (const HeroUserUpgrade &row : rows) {
        const Ref<ItemViewUpgrade> cell = Make<ItemViewUpgrade>("HeroItemViewUpgrade", tf_contentMain);
        cell->LoadData(row);
        // The old cells have been destroyed, so the effect has to play on the new one.
        if (row.upgrade_type == raised) cell->Play();
    }
}

}  // namespace Orvane::Game::Lumbrell::Hero
