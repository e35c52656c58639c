// What must hold for the rows of the sign-in, the tasks and their chests. The build fails with each line of these.
#include "engine/database.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

// A fault, and a query that names the rows that have it.
constexpr std::pair<const char *, const char *> Rules[] = {
    {"HeroDaySign: not one row for each of the days 1 to 6, and then those of day 7",
     "SELECT id FROM HeroDaySign WHERE day <> min(id, 7) UNION SELECT 7 WHERE 7 NOT IN (SELECT id FROM HeroDaySign)"},
    {"HeroDaySign: a day pays nothing, a pack or a piece",
     "SELECT id FROM HeroDaySign WHERE num < 1 OR reward_type IN (13, 80010) OR reward_type > 80020"},
    {"HeroReward: a source's thresholds are not those of its strip", R"(
        SELECT source_type FROM (SELECT DISTINCT source_type, value FROM HeroReward ORDER BY 1, 2) GROUP BY source_type
        HAVING source_type || ':' || group_concat(value)
               NOT IN ('3:2,4,6,8,10', '4:100,200,400,500,700,900,1000,1200', '6:20,40,60,80,100'))"},
    {"HeroReward: a piece that is not in the catalogue",
     "SELECT id FROM HeroReward WHERE prop_type > 80020 AND prop_type NOT IN (SELECT type FROM HeroEquipmentData)"},
    {"HeroDayTask: the points don't reach the last chest",
     "SELECT sum(value) FROM HeroDayTask HAVING sum(value) < 100"},
    {"HeroSevenDayTask: the points don't reach the last chest",
     "SELECT sum(value) FROM HeroSevenDayTask HAVING sum(value) < 1200"},
    {"HeroSevenDayTask: it pays no gold, or has no day or no target",
     "SELECT id FROM HeroSevenDayTask WHERE prop_type <> 5 OR prop_num < 1 OR day NOT BETWEEN 1 AND 7 OR done_num < 1"},
};

const AddRowCheck check([](Database &shipped) {
    std::vector<std::string> problems;
    for (const auto &[fault, query] : Rules)
        for (const auto &row : shipped.Rows(query)) problems.push_back(std::string(fault) + ": " + row[0]);
    return problems;
});

}  // namespace

}  // namespace Orvane::Game::Lumbrell::Hero
