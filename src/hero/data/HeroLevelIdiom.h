// The idioms that can be collected in each level.
#pragma once

#include <string>
#include <vector>

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::Hero {

class HeroLevelIdiom {
public:
    int64_t id = 0;
    int hero_level_idiom_id = 0, hero_region_id = 0, lv = 0;
    std::string word;
    // Below 0 it is still to be collected; each collection adds 1.
    int status = 0;

    FIELDS(id, hero_level_idiom_id, hero_region_id, lv, word, status)
    KEY(hero_level_idiom_id)

    // The idioms that were still open when this run began; those collected since stay in the list.
    static std::vector<HeroLevelIdiom> &Idioms();
    // A level's open idioms: so many in the first region, and two more than the current region's number elsewhere.
    static std::vector<HeroLevelIdiom> GetLevelIdioms(int lv, int limitNum);
    // Books a collected idiom, in its row and in the purse.
    static void CollectSuccessed(HeroLevelIdiom &idiom);
    // Saves a row.
    static void Update(const HeroLevelIdiom &data);
    // Forgets the list of the last run.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell::Hero
