// What the server answers when a piece is changed.
#pragma once

#include <vector>

#include "hero/data/HeroEquipment.h"

namespace Orvane::Game::Lumbrell::Hero {

// To a one-key upgrade.
class HeroEquipmentUpgradeQuick : public BaseModel {
public:
    // `gold` and `dp` are held afterwards; `upg_dp` and `upg_gold` are all that the piece has cost.
    int gold = 0, lv = 0, dp = 0, upg_dp = 0, upg_gold = 0, hp = 0, atk = 0;
    BlockPropType paper_type{};

    MORE_FIELDS(BaseModel, gold, lv, dp, upg_dp, upg_gold, hp, atk, paper_type)
};

// So many of a thing.
struct Rewardlist {
    BlockPropType prop_type{};
    int num = 0;

    FIELDS(prop_type, num)
};

// To a combine: the new piece, and for each other material what its levels had cost.
class CombinedBackEquipment : public BaseModel {
public:
    static constexpr size_t Materials = 3;

    HeroEquipment equipment;
    std::vector<std::vector<Rewardlist>> resources;

    MORE_FIELDS(BaseModel, equipment, resources)
};

// To a downgrade: the gold and papers that are held afterwards.
class DemoteEquipment : public BaseModel {
public:
    int gold = -1, dp = -1;

    MORE_FIELDS(BaseModel, gold, dp)
};

}  // namespace Orvane::Game::Lumbrell::Hero
