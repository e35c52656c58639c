// What a kind of monster, carrier or boss is made of. Level rows may replace its health, attack and speed.
#pragma once

#include <string>

#include "hero/data/BlockTypes.h"

namespace Orvane::Game::Lumbrell::Hero {

struct MonsterKind {
    HeroBlockSubType sub_type{};
    std::string name;
    // The template, which brings the class.
    std::string body;
    // The sprite, or for a figure the outfit. Where several are named, each monster draws one at random.
    std::vector<std::string> pictures;
    // The picture of the weapon that a shooter holds.
    std::string held;
    float scale = 1, hp = 1, atk = 1, speed = 1;

    FIELDS(sub_type, name, body, pictures, held, scale, hp, atk, speed)
    GIVEN_KEY(sub_type)
};

}  // namespace Orvane::Game::Lumbrell::Hero
