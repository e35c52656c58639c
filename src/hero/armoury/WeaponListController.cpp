/*
 * Shows level-one and super weapons in two grids that share one panel of details. A clicked cell
 * calls the static Display, which clears both grids, lets UpdateInfo fill the panel, and then
 * replaces parts of it for a locked weapon.
 */
#include "hero/armoury/WeaponListController.h"

#include "engine/format.h"
#include "hero/weapons/HeroWeaponResController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(WeaponListController, "Hero.WeaponListController");

namespace {

// What unlocks a row.
std::string Condition(const HeroWeapon &row) {
    // A condition below 1 is left out: unlock_lv 5 with unlock_kill 100 gives "解锁:关卡 第5关,击杀
    // 大于100", and with unlock_kill 0 just "解锁:关卡 第5关".
    return Format("解锁:{0}{1}", row.unlock_lv >= 1 ? Format("关卡 第{0}关", row.unlock_lv) : "",
                  row.unlock_kill >= 1 ? Format(",击杀 大于{0}", row.unlock_kill) : "");
}

}  // namespace

void WeaponListController::Show() {
    Sheet::Show();
    table1->Show(0, HeroWeapon::GetHeroWeaponsByLevelType(HeroWeaponLevelType::Level1));
    // The grids share one choice, so only the first starts with a mark.
    table2->Show(-1, HeroWeapon::GetHeroWeaponsByLevelType(HeroWeaponLevelType::LevelSuper));
}

void WeaponListController::Display(const HeroWeapon &weapon) {
    if (!instance) return;
    instance->table1->Display();
    instance->table2->Display();
    instance->UpdateInfo(HeroWeaponResController::GetWeaponSprite(weapon.type, weapon.level_type), weapon);
    if (weapon.locked != 1) return;
    // This must follow UpdateInfo, which writes the plain "未解锁" here and empties tx_origin.
    instance->tx_info->text = Condition(weapon);
    const bool isNeverUnlocked = weapon.unlock_lv < 1 && weapon.unlock_kill < 1;
    if (isNeverUnlocked) instance->tx_origin->text = Format("兵器都练满时，升级可得{0}", weapon.name);
}

void WeaponListController::UpdateInfo(const std::string &sprite, const HeroWeapon &model) {
    const bool isLocked = model.locked == 1;
    tx_origin->text = "";
    icon->picture = isLocked ? "" : sprite;
    tx_name->text = isLocked ? "" : model.name;
    tx_info->text = isLocked ? "未解锁" : model.note;
}

}  // namespace Orvane::Game::Lumbrell::Hero
