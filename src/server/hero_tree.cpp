#include "server/hero_tree.h"

namespace Orvane::Game::Lumbrell {

void AddTree(Call &call, Hero::HeroData &reply) {
    const auto talents = call.Player().First<Hero::HeroDevelopmentMaster>("SELECT * FROM HeroDevelopmentMaster");
    if (talents) reply.master_data = *talents;
    reply.hero_data.main_index = reply.master_data.main_index;
    reply.hero_data.master_index = reply.master_data.master_index;
}

}  // namespace Orvane::Game::Lumbrell
