// The icons of weapons and buffs, and the templates of their cards and of the equipment's effects.
#pragma once

#include <string>

#include "engine/object.h"
#include "hero/data/HeroWeapon.h"

namespace Orvane::Game::Lumbrell::Hero {

struct HeroWeaponResController {
    static constexpr std::string_view sp_gold = "sp_droppedGold", sp_hp = "sp_hp";

    // The icon of a weapon or buff; from level 6 on a weapon has its super icon.
    static std::string GetWeaponSprite(HeroWeaponType type, HeroWeaponLevelType weaponLevel);
    // The head band of a card for LableNormal, LableSuper or LableBuff; empty for anything else.
    static std::string GetWeaponLableSprite(HeroWeaponType type);

    // ---- New cards
    static Ref<Object> GetWeapon() { return Instantiate("ItemViewHeroWeapon"); }
    static Ref<Object> GetWeaponUnlocked() { return GetWeapon(); }
    static Ref<Object> GetNewWeapon() { return Instantiate("ItemViewNewWeapon"); }

    // ---- New effects
    static Ref<Object> GetEquipmentRadiationCircle() { return Instantiate("EquipmentRadiationCircle"); }
    static Ref<Object> GetEquipmentBomb() { return Instantiate("EquipmentBomb"); }
    static Ref<Object> GetFireBallBomb() { return Instantiate("FireBallBomb"); }
};

}  // namespace Orvane::Game::Lumbrell::Hero
