/*
 * Turns kinds of fighters into pictures and fills the cells that show them. GetIcon is static and
 * needs no open menu, so the cell's LoadData calls it, and the army's menu takes its pictures from
 * it too. A new kind of fighter needs an entry in this one table to get a picture in both.
 */
#include "defence/ui/menus/EnemyCampInfoController.h"

#include <map>

#include "engine/format.h"

namespace Orvane::Game::Lumbrell::EnemyCampInfo {

COMPONENT_NAMED(ItemView, "Defence.EnemyItemView");
COMPONENT_NAMED(EnemyCampInfoController, "Defence.EnemyCampInfoController");

// Keeps the kind in the cell, so that the cell still knows what it stands for after loading. A
// kind without a picture still shows its name and number.
void ItemView::LoadData(BlockPropType type, const std::string &name, int count) {
    subType = type;
    icon->picture = EnemyCampInfoController::GetIcon(type);
    info->text = Format("{0}：{1}", name, count);
}

std::string EnemyCampInfoController::GetIcon(BlockPropType type) {
    using enum BlockPropType;
    // Built on the first call and kept for all later ones. The keys are kinds, so each can have
    // just one picture.
    static const std::map<BlockPropType, std::string> pictures{{AttackerVillager, "sp_villager"},
                                                               {AttackerRobber, "sp_robber"},
                                                               {AttackerWild, "sp_wild"},
                                                               {AttackerWildBoss, "sp_wild_boss"},
                                                               {AttackerShield, "sp_shield"},
                                                               {AttackerOrc, "sp_orc"},
                                                               {AttackerOrcBoss, "sp_orc_boss"},
                                                               {AttackerWarrior, "sp_warrior"},
                                                               {AttackerCavalryLight, "sp_cavalry_light"},
                                                               {AttackerCavalryHeavy, "sp_cavalry_heavy"},
                                                               {AttackerChariot1, "battle_chariot_1"},
                                                               {AttackerChariot2, "battle_chariot_2"},
                                                               {AttackerChariot3, "battle_chariot_3"},
                                                               {AttackerGunbogie1, "tower_cannon_1"},
                                                               {AttackerGunbogie2, "tower_cannon_2"},
                                                               {AttackerGunbogie3, "tower_cannon_3"}};
    // The check comes first because at throws for a missing key; an unlisted kind gets an empty
    // name instead.
    return pictures.contains(type) ? pictures.at(type) : "";
}

}  // namespace Orvane::Game::Lumbrell::EnemyCampInfo
