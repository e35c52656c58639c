// The table of levels. The run is in LevelRun.cpp.
#include "hero/data/HeroLevel.h"

#include "data/DBController.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

RECORD(HeroLevel);
// Both types share one table. Update takes a LevelProgress, so a full HeroLevel passed to it is
// saved without its other columns: a change to `duration`, for example, needs a statement of its
// own.
RECORD_SHARING(LevelProgress, "HeroLevel");

namespace {

// The first level that meets a condition, in the campaign's order.
template <class... Values> std::optional<HeroLevel> FirstWhere(const std::string &condition, const Values &...values) {
    // The condition becomes part of the SQL text, so callers pass fixed text and hand over values
    // through the question marks, in the same order.
    return DBController::DB().First<HeroLevel>(
        "SELECT * FROM HeroLevel WHERE " + condition + " ORDER BY hero_level_id LIMIT 1", values...);
}

}  // namespace

std::optional<HeroLevel> HeroLevel::GetLevel(int lv) { return FirstWhere("lv = ?", lv); }
std::optional<HeroLevel> HeroLevel::GetLockedLevel() { return FirstWhere("status <= 0"); }
// Gaps in the numbering do no harm, as the first row above `lv` is taken. The order is by id, so
// ids must rise together with `lv`.
std::optional<HeroLevel> HeroLevel::GetNextRegionLevel(int lv) { return FirstWhere("lv > ?", lv); }

std::vector<HeroLevel> HeroLevel::GetHeroRegionLevels(Hero::RegionType regionType) {
    return DBController::DB().List<HeroLevel>("SELECT * FROM HeroLevel WHERE region_type = ? ORDER BY hero_level_id",
                                              regionType);
}

std::optional<HeroLevel> HeroLevel::GetUnlockedRegionLevel(Hero::RegionType regionType) {
    const auto open = FirstWhere("region_type = ? AND status <= 0", regionType);
    // Outside ShiWaiTaoYuan a region whose levels are all passed yields nothing, so callers must
    // expect an empty answer.
    if (open || regionType != Hero::RegionType::ShiWaiTaoYuan) return open;
    const std::vector<HeroLevel> passed = GetHeroRegionLevels(regionType);
    // The check comes first because back() on an empty list is undefined.
    return passed.empty() ? std::nullopt : std::optional(passed.back());
}

std::vector<HeroLevel> HeroLevel::GetHeroForPlayDay() {
    return DBController::DB().List<HeroLevel>("SELECT * FROM HeroLevel WHERE play_d = ?", TimeHelper::PlayDay());
}

int HeroLevel::BestLevelId() {
    return int(DBController::DB().Int("SELECT lv FROM HeroLevel WHERE status > 0 ORDER BY hero_level_id DESC LIMIT 1"));
}

void HeroLevel::Update(const LevelProgress &level) { DBController::DB().Update(level); }

void HeroLevel::UpdateBook(int book, Hero::RegionType regionType) {
    DBController::DB().Execute("UPDATE HeroLevel SET book = ? WHERE region_type = ?", book, regionType);
}

void HeroLevel::UnlockNextLevel(int lv) {
    // The search is not bound to a region, so after a region's last level this finds the first one
    // of the next. After the campaign's last level there is nothing to open.
    auto next = GetNextRegionLevel(lv);
    if (!next) return;
    next->locked = 0;
    Update(*next);
}

}  // namespace Orvane::Game::Lumbrell::Hero
