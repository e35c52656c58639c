// The families of equipment. Within each, the kinds from plain to legendary stand for the levels 0 to 5.
#pragma once

#include "data/purse/BlockPropType.h"
#include "engine/fields.h"

namespace Orvane::Game::Lumbrell {

// The grades of swords.
ENUM(PropLevelType, NORMAL = 1, SUPERIOR = 2, RARE = 3, PERFECT = 4, EPIC = 5, LEGEND = 6)

struct Family {
    // How many pieces an idiom grants, and how many plain ones a new empire has.
    static constexpr int Granted = 3, Plenty = 999;

    BlockPropType first, last;

    // Whether a kind belongs to the family.
    constexpr bool Has(BlockPropType type) const { return type >= first && type <= last; }
    // The level that a kind stands for.
    constexpr int Level(BlockPropType type) const { return int(type) - int(first); }
};

namespace Families {
constexpr Family Gates{BlockPropType::GateNormal, BlockPropType::GateLegendary};
constexpr Family Swords{BlockPropType::SwordNormal, BlockPropType::SwordLegendary};
constexpr Family Bows{BlockPropType::BowNormal, BlockPropType::BowLegendary};
constexpr Family Armours{BlockPropType::ArmorNormal, BlockPropType::ArmorLegendary};
constexpr Family Crossbows{BlockPropType::CrossbowNormal, BlockPropType::CrossbowRare};
constexpr Family StoneCannons{BlockPropType::StoneCannonNormal, BlockPropType::StoneCannonRare};
constexpr Family Cannons{BlockPropType::CannonNormal, BlockPropType::CannonRare};
constexpr Family GoldCannons{BlockPropType::GoldCannonNormal, BlockPropType::GoldCannonRare};
constexpr Family Towers{BlockPropType::CrossbowNormal, BlockPropType::GoldCannonRare};
}  // namespace Families

}  // namespace Orvane::Game::Lumbrell
