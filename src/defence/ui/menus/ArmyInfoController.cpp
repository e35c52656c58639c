/*
 * Borrows its pictures from the enemy camp's table, so a change there shows in the army's menu as
 * well.
 */
#include "defence/ui/menus/ArmyInfoController.h"

#include "defence/ui/menus/EnemyCampInfoController.h"

namespace Orvane::Game::Lumbrell::ArmyInfo {

COMPONENT_NAMED(ArmyInfoController, "Defence.ArmyInfoController");

std::string ArmyInfoController::GetIcon(BlockPropType type) {
    return EnemyCampInfo::EnemyCampInfoController::GetIcon(type);
}

}  // namespace Orvane::Game::Lumbrell::ArmyInfo
