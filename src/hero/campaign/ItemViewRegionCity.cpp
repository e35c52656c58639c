/*
 * Shows a level as a city on the map and takes the player from a tap into the battle. OnClick
 * checks the lock, the value of GetHp and the energy, in that order. Enter then begins the run
 * locally and asks the server for its copy of the level; the answer or the end of the wait,
 * whichever comes first, loads the battle.
 */
#include "hero/campaign/ItemViewRegionCity.h"

#include "app/menus/MainButton.h"
#include "data/purse/EmpResource.h"
#include "foundation/ui/Loading.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/TimeHelper.h"
#include "hero/campaign/Energy.h"
#include "hero/campaign/EnergyController.h"
#include "hero/campaign/HeroRegionLevelController.h"
#include "hero/data/HeroLevelHelper.h"
#include "hero/data/HeroUserHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(ItemViewRegionCity, "Hero.ItemViewRegionCity");

namespace {

constexpr float CircleDelay = 1;
// Seconds for which the server's copy of a level is waited for: a little less than the loading overlay lasts.
constexpr float Patience = 5.5f;
constexpr Colour LockedOutline{0.375f, 0.375f, 0.375f, 1};

}  // namespace

void ItemViewRegionCity::FirstFrame() {
    BaseItemView::FirstFrame();
    After(CircleDelay, [this] { cicleObj->SetActive(true); });
}

void ItemViewRegionCity::LoadData(const HeroLevel &row) {
    level = row;
    object->name = "city" + std::to_string(row.lv);
    tx_name->text = row.name;
    Display(row);
}

void ItemViewRegionCity::Display(const HeroLevel &row) {
    const Ref<HeroRegionLevelController> dialog = HeroRegionLevelController::Get();
    const bool isLocked = row.locked > 0;
    // The lock outranks the status, so a locked level with status 1 does not show as passed, and
    // exactly one of the three objects is active.
    const bool isPassed = !isLocked && row.status >= 1;
    lockedObj->SetActive(isLocked);
    successObj->SetActive(isPassed);
    activeObj->SetActive(!isLocked && !isPassed);
    im_icon->picture = isLocked ? dialog->sp_mapLocked : isPassed ? dialog->sp_mapUnlocked : dialog->sp_mapFightting;
    if (isLocked) tx_name->outlineColour = tx_name->shadowColour = LockedOutline;
}

void ItemViewRegionCity::OnClick() {
    if (!level || level->locked > 0) return Toast::Show("还没有解锁！", 2);
    if (HeroUserHelper::GetHp() <= 0) return Toast::Show("用户数据错误！", 2);
    // The exact price is enough: only an amount below Energy::ForLevel opens the energy dialog
    // instead.
    if (EmpResource::EnergyRealValue() < Energy::ForLevel) return EnergyController::Get()->Show();
    Enter();
}

void ItemViewRegionCity::Enter() {
    Loading::Show();
    // The level is set and initialised before the timer and the request start, so that the run has
    // begun whichever of them leads to the battle.
    HeroLevel::currentLv = level->lv;
    HeroLevel::Init(level->lv);
    // Without the server's answer, the hours spent at full energy would pay for this run.
    if (EmpResource::EnergyRealValue() >= Energy::Full) EmpResource::SetEnergyUpdateTime(TimeHelper::GetTimeStamp10());
    // Captures nothing of the cell, so it can run from the timer or the answer without touching
    // it. The answer's content is ignored too: an empty one also leads to the battle.
    const auto leave = [] {
        Loading::Hide();
        MenuActions::OnHeroBattlefield();
    };
    After(Patience, leave);
    HeroLevelHelper::GetHeroLevelData([leave](const std::optional<HeroLevel> &) { leave(); }, Ref<Entity>(this));
}

}  // namespace Orvane::Game::Lumbrell::Hero
