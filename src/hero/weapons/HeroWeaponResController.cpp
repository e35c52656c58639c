/*
 * Gives the sprite names for weapons, buffs and card head bands. The icon tables are indexed by a
 * type's distance from the first type of its range, so a type that is added or moved in the enum
 * needs the same change in its table.
 */
#include "hero/weapons/HeroWeaponResController.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

using enum HeroWeaponType;

// In the order of the types.
constexpr const char *WeaponIcons[] = {"sp_zqj", "sp_yud", "sp_kty", "sp_hdd", "sp_pgf", "sp_ryh", "sp_qld",
                                       "sp_plh", "sp_jgz", "sp_xyj", "sp_kmd", "sp_cyj", "sp_bpd", "sp_klj",
                                       "sp_dlh", "sp_fxq", "sp_ylz", "sp_dhb", "sp_zgn", "sp_ftj"};
// BUFF_HW takes entry 0 and BUFF_QD the last one, which are also the bounds that GetWeaponSprite
// checks.
constexpr const char *BuffIcons[] = {"sp_buff_hw",  "sp_buff_xwj", "sp_buff_xd", "sp_buff_rs", "sp_buff_qt",
                                     "sp_buff_xl",  "sp_buff_hj",  "sp_buff_jz", "sp_buff_zx", "sp_buff_dg",
                                     "sp_buff_dj",  "sp_buff_mj",  "sp_buff_zg", "sp_buff_xz", "sp_buff_yp",
                                     "sp_buff_jzd", "sp_buff_qd"};

}  // namespace

std::string HeroWeaponResController::GetWeaponSprite(HeroWeaponType type, HeroWeaponLevelType weaponLevel) {
    if (type >= BUFF_HW && type <= BUFF_QD) return BuffIcons[int(type) - int(BUFF_HW)];
    // Leaves only attack weapons for the table below. YTJ then gives "sp_zqj", and "sp_zqj_super"
    // from the super level on.
    if (!IsAttack(type)) return "sp_buff_nls";
    const std::string icon = WeaponIcons[int(type) - int(YTJ)];
    return weaponLevel >= HeroWeaponLevelType::LevelSuper ? icon + "_super" : icon;
}

std::string HeroWeaponResController::GetWeaponLableSprite(HeroWeaponType type) {
    if (type == LableSuper) return "sp_weaponLablelableSuper";
    if (type == LableNormal) return "sp_weaponLableNormal";
    return type == LableBuff ? "sp_weaponLableBuff" : "";
}

}  // namespace Orvane::Game::Lumbrell::Hero
