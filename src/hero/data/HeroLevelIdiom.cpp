/*
 * Supplies the idioms that a run can offer and books those collected. The list is read once, at
 * first need, for the level then being played, so `currentLv` must be set before that and Reset
 * called between runs.
 */
#include "hero/data/HeroLevelIdiom.h"

#include "data/DBController.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "hero/data/HeroLevel.h"

namespace Orvane::Game::Lumbrell::Hero {

RECORD(HeroLevelIdiom);

namespace {

constexpr int IdiomsInFirstRegion = 2;

std::optional<std::vector<HeroLevelIdiom>> listIdioms;

}  // namespace

std::vector<HeroLevelIdiom> &HeroLevelIdiom::Idioms() {
    if (!listIdioms) listIdioms = GetLevelIdioms(HeroLevel::currentLv, IdiomsInFirstRegion);
    return *listIdioms;
}

std::vector<HeroLevelIdiom> HeroLevelIdiom::GetLevelIdioms(int lv, int limitNum) {
    const int region = int(HeroLevel::RegionType());
    // `limitNum` counts only when the region's number is below 1. Region 3 gives up to 3 + 2 = 5
    // idioms.
    return DBController::DB().List<HeroLevelIdiom>(
        "SELECT * FROM HeroLevelIdiom WHERE lv = ? AND status < 0 ORDER BY hero_level_idiom_id LIMIT ?", lv,
        region < 1 ? limitNum : region + IdiomsInFirstRegion);
}

void HeroLevelIdiom::CollectSuccessed(HeroLevelIdiom &idiom) {
    EmpResourceAddHelper::AddItem(BlockPropType::MainIdiom, 1);
    // The caller's object changes along with the row, so an entry of Idioms() shows that it was
    // collected. From -1 the status goes to 0, and GetLevelIdioms no longer finds it.
    ++idiom.status;
    Update(idiom);
}

void HeroLevelIdiom::Update(const HeroLevelIdiom &data) { DBController::DB().Update(data); }

void HeroLevelIdiom::Reset() { listIdioms.reset(); }

}  // namespace Orvane::Game::Lumbrell::Hero
