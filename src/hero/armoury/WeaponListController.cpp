#include "hero/armoury/WeaponListController.h"

#include "engine/format.h"
#include "hero/weapons/HeroWeaponResController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(WeaponListController, "Hero.WeaponListController");

namespace {

// What unlocks a row.
std::string Condition(const HeroWeapon &row) {
    return Format("解锁:{0}{1}", row.unlock_lv >= 1 ? Format("关卡 第{0}关", row.unlock_lv) : "",
                  row.unlock_kill >= 1 ? Format(",击杀 大于{0}", row.unlock_kill) : "");
}

}  // namespace

void WeaponListController::Show() {
    BaseDialogController::Show();
    std::vector<HeroWeapon> basics = HeroWeapon::GetHeroWeaponsByLevelType(HeroWeaponLevelType::Level1);
    // The purse and the chicken leg would stand there as locks that nothing opens.
    std::erase_if(basics,
                  [](const HeroWeapon &row) { return row.locked == 1 && row.unlock_lv < 1 && row.unlock_kill < 1; });
    table1->Show(0, basics);
    table2->Show(-1, HeroWeapon::GetHeroWeaponsByLevelType(HeroWeaponLevelType::LevelSuper));
}

void WeaponListController::Display(const HeroWeapon &weapon) {
    if (!instance) return;
    const bool isLocked = weapon.locked == 1;
    instance->table1->Display();
    instance->table2->Display();
    instance->icon->picture = isLocked ? "" : HeroWeaponResController::GetWeaponSprite(weapon.type, weapon.level_type);
    instance->tx_name->text = isLocked ? "" : weapon.name;
    instance->tx_info->text = isLocked ? Condition(weapon) : weapon.note;
}

}  // namespace Orvane::Game::Lumbrell::Hero
