/*
 * Finds the fixed traits of a tower by its kind. A linear search over one constant table gives a
 * reference to the matching row, or to a shared default row, so callers hold no copy and nothing
 * has to be freed.
 */
#include "defence/units/TowerKind.h"

namespace Orvane::Game::Lumbrell::Defence {

namespace {

using enum BlockPropType;
using enum TowerKind::Shot;

// Takes the header's defaults alone: it shoots a Ball and gains nothing per level.
constexpr TowerKind Plain;
// Values fill the fields in declared order, so the first number is rangePerLevel and the second
// splashPerLevel. A row that gains only splash needs an explicit 0 before it.
constexpr TowerKind Kinds[] = {
    {CrossbowNormal, GoodType::WEAPON_CROSSBOW_TYPE1, Bolt},
    {CrossbowGood, GoodType::WEAPON_CROSSBOW_TYPE2, HeavyBolt},
    {CrossbowRare, GoodType::WEAPON_CROSSBOW_TYPE3, BoltVolley},
    {StoneCannonNormal, GoodType::WEAPON_STONE_TYPE1, Ball},
    {StoneCannonGood, GoodType::WEAPON_STONE_TYPE2, Ball},
    {StoneCannonRare, GoodType::WEAPON_STONE_TYPE3, StoneVolley, 1},
    {CannonNormal, GoodType::WEAPON_CANNON_TYPE1, Shell, 0.5f},
    {CannonGood, GoodType::WEAPON_CANNON_TYPE2, Shell, 0.5f},
    {CannonRare, GoodType::WEAPON_CANNON_TYPE3, Shell, 0.5f},
    {GoldCannonNormal, GoodType::WEAPON_CANNON_GOLD_TYPE1, Shell},
    {GoldCannonGood, GoodType::WEAPON_CANNON_GOLD_TYPE1, Shell},
    {GoldCannonRare, GoodType::WEAPON_CANNON_GOLD_TYPE3, Shell, 0, 1},
};

}  // namespace

const TowerKind &TowerKind::Of(BlockPropType type) {
    for (const TowerKind &kind : Kinds)
        if (kind.type == type) return kind;
    return Plain;
}

}  // namespace Orvane::Game::Lumbrell::Defence
