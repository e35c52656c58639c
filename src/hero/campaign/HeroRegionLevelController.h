// The dialog with a region's own map.
#pragma once

#include <string>
#include <vector>

#include "engine/ui.h"
#include "hero/campaign/Sheet.h"
#include "hero/data/HeroRegion.h"

namespace Orvane::Game::Lumbrell::Hero {

class HeroRegionLevelController : public Sheet<HeroRegionLevelController> {
public:
    static constexpr std::string_view Template = "HeroRegionLevelController";
    using Sheet::Show;

    // Opens with a region's map.
    void Show(const HeroRegion &region);
    // Opens with the last region that is open; false when there is none.
    static bool ShowLastRegion();
    // Whether it is open.
    static bool IsShowed() { return Current() && Current()->object->IsActive(); }
    // Puts the map of a region in the place of the last one.
    void GetData(RegionType region_type);
    // Leads to the bag.
    void OnEquipment();
    // Leads to the development tree.
    void OnDevelopment();
    // Opens the mystery box.
    void OnBox();

    // The pictures of a city that is passed, locked, and to be played.
    std::string sp_mapUnlocked, sp_mapLocked, sp_mapFightting;
    // The templates of the maps, by region_type.
    std::vector<std::string> regionViewObjs;
    Ref<Text> tx_title, tx_note;
    Ref<Object> tf_root;

    MORE_FIELDS(BaseHeroDialogController, sp_mapUnlocked, sp_mapLocked, sp_mapFightting, regionViewObjs, tx_title,
                tx_note, tf_root)
    METHODS(OnClose, OnEquipment, OnDevelopment, OnBox)
};

}  // namespace Orvane::Game::Lumbrell::Hero
