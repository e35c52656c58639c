// What the player has paid for better heroes and weapons.
#pragma once

#include "data/BaseSqliteHelper.h"
#include "data/modes/HeroTypes.h"
#include "foundation/net/BaseModel.h"
#include "foundation/util/GameEnums.h"

namespace Orvane::Game::Lumbrell {

ENUM(UpgradeRoleType, Empty = 0, Hero = 1, Weapon = 2)
ENUM(UpgradeUseType, Empty = 0, Gold = 1, Ad = 2)

class EmpUpgrade : public BaseModel {
public:
    int upgrade_id = 0;
    UpgradeRoleType role_type{};
    GameSceneType sence_type{};
    UpgradeUseType use_type{};
    Hero::HeroWeaponType weapon_type{};
    Hero::HeroPlayerType hero_type{};
    // Which of the hero's upgrades it was.
    int flag = 0;
    // Paid by watching an ad, or this much gold (for weapons only 1).
    int ad = 0, gold = 0;
    int play_d = 0, created_at = 0, updated_at = 0;

    MORE_FIELDS(BaseModel, upgrade_id, role_type, sence_type, use_type, weapon_type, hero_type, flag, ad, gold, play_d,
                created_at, updated_at)
    KEY(upgrade_id)

    // Logs an upgrade of a hero.
    static void AddHeroPlayerUpgrade(Hero::HeroPlayerType playerType, int flag, int isAd, float gold);
    // Logs one of a weapon.
    static void AddHeroWeaponUpgrade(Hero::HeroWeaponType weapon_type, bool isAd);
    // Sums of the running game type, of every day.
    static BaseSqliteHelper GetUpgradeByHeroTypeAndFlag(Hero::HeroPlayerType hero_type, int flag);
    static BaseSqliteHelper GetUpgradeByWeaponType(Hero::HeroWeaponType weapon_type);
    static BaseSqliteHelper GetUpgradeByHeroWeaponType(Hero::HeroWeaponType weapon_type) {
        return GetUpgradeByWeaponType(weapon_type);
    }
    // Of today.
    static BaseSqliteHelper GetUpgradeInfo(UpgradeRoleType role_type, Hero::HeroPlayerType hero_type);
    // Deletes every row.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell
