/*
 * Reads the regions and opens them, either all up to a passed level or the one that follows a
 * given region. Both ways write straight to the table, so copies of rows fetched earlier keep
 * their old status.
 */
#include "hero/data/HeroRegion.h"

#include "data/DBController.h"

namespace Orvane::Game::Lumbrell::Hero {

RECORD(HeroRegion);

std::vector<HeroRegion> HeroRegion::GetRegions() {
    return DBController::DB().List<HeroRegion>("SELECT * FROM HeroRegion ORDER BY hero_region_id");
}

std::optional<HeroRegion> HeroRegion::GetRegion(RegionType regionType) {
    return DBController::DB().First<HeroRegion>("SELECT * FROM HeroRegion WHERE region_type = ?", regionType);
}

// Goes by the level alone and does not look at `status`, so it can list a region that has not been
// marked open yet.
std::vector<HeroRegion> HeroRegion::GetUnlockedRegions(int lv) {
    return DBController::DB().List<HeroRegion>("SELECT * FROM HeroRegion WHERE lv <= ? ORDER BY hero_region_id", lv);
}

void HeroRegion::UnlockRegion(int lv) {
    // Rows that are already open are left out, so repeating the call changes nothing.
    DBController::DB().Execute("UPDATE HeroRegion SET status = 1 WHERE lv <= ? AND status < 1", lv);
}

void HeroRegion::UnlockNextRegion(RegionType regionType) {
    // Relies on region types being numbered without gaps. After the last region no row matches and
    // nothing happens.
    DBController::DB().Execute("UPDATE HeroRegion SET status = 1 WHERE region_type = ?", int(regionType) + 1);
}

void HeroRegion::Update(const HeroRegion &region) { DBController::DB().Update(region); }

}  // namespace Orvane::Game::Lumbrell::Hero
