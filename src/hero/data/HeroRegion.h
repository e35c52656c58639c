// The regions of the campaign, each with its own run of levels.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "foundation/net/BaseModel.h"
#include "hero/data/LevelTypes.h"

namespace Orvane::Game::Lumbrell::Hero {

class HeroRegion : public BaseModel {
public:
    int hero_region_id = 0;
    // It opens once this level is passed.
    int lv = 0;
    RegionType region_type{};
    // Passing this level makes the region's book claimable.
    int book_unlock_lv = 0, book = 0;
    float time = 0;
    std::string note, name, info;
    // Below 0 it is locked.
    int status = 0;

    MORE_FIELDS(BaseModel, hero_region_id, lv, region_type, book_unlock_lv, book, time, note, name, info, status)
    KEY(hero_region_id)

    // All regions in their order.
    static std::vector<HeroRegion> GetRegions();
    // The row of a region.
    static std::optional<HeroRegion> GetRegion(RegionType regionType);
    // The regions that are open to a player who has passed a level.
    static std::vector<HeroRegion> GetUnlockedRegions(int lv);
    // Opens those regions.
    static void UnlockRegion(int lv);
    // Opens the region after this one.
    static void UnlockNextRegion(RegionType regionType);
    // Saves a region.
    static void Update(const HeroRegion &region);
};

}  // namespace Orvane::Game::Lumbrell::Hero
