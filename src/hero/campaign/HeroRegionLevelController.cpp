/*
 * Shows the map of one region under its name and note, and leads on to the bag, the development
 * tree and the mystery box. Both ways of opening end in GetData, which swaps the map and passes it
 * the region's levels.
 */
#include "hero/campaign/HeroRegionLevelController.h"

#include <ranges>

#include "app/GameMaster.h"
#include "app/menus/Menus.h"
#include "foundation/util/Utils.h"
#include "hero/campaign/HeroRegionView.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(HeroRegionLevelController, "Hero.HeroRegionLevelController");

void HeroRegionLevelController::Show(const HeroRegion &region) {
    Show();
    tx_title->text = region.name;
    tx_note->text = region.note;
    GetData(region.region_type);
}

bool HeroRegionLevelController::ShowLastRegion() {
    const std::vector<HeroRegion> regions = HeroRegion::GetRegions();
    // Searched from the end, where a negative status means closed: with 1, 0, -1 the second region
    // opens.
    for (const HeroRegion &region : regions | std::views::reverse) {
        if (region.status < 0) continue;
        Get()->Show(region);
        return true;
    }
    return false;
}

void HeroRegionLevelController::GetData(RegionType region_type) {
    Utils::DestoryChilds(tf_root);
    // The region's type is the index of its template; `at` throws for a type that has none.
    const Ref<HeroRegionView> map = Make<HeroRegionView>(regionViewObjs.at(size_t(region_type)), tf_root);
    map->Display(HeroLevel::GetHeroRegionLevels(region_type));
}

void HeroRegionLevelController::OnEquipment() { GameMaster::ToHero(GameSceneType::HeroEquipment); }
void HeroRegionLevelController::OnDevelopment() { GameMaster::ToHero(GameSceneType::HeroUpgrade); }
void HeroRegionLevelController::OnBox() { Menus::Do("HeroEquipmentMysteryBoxController"); }

}  // namespace Orvane::Game::Lumbrell::Hero
