/*
 * Gives the component its name; its own methods are inline in the class.
 */
#include "hero/equipment/EquipmentExtraReward.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(EquipmentExtraReward, "Hero.EquipmentExtraReward");

}  // namespace Orvane::Game::Lumbrell::Hero
