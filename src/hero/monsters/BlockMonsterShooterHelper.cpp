/*
 * Turns formation types into kinds, held pictures and volleys, all from the one table `Families`.
 * `OnShooting` looks up the family of the volley's type, which settles the weapon and the number
 * of shots, then fetches the shots, aims them at the hero and arms them with the formation's
 * numbers. `GetFormationType` goes the other way, from a kind to a type, so that a shooter without
 * a formation can still fire a volley.
 */
#include "hero/monsters/BlockMonsterShooterHelper.h"

#include "hero/monsters/BlockFlyWeaponDart.h"
#include "hero/monsters/BlockMonsterShooter.h"
#include "hero/monsters/MonsterSounds.h"
#include "hero/monsters/MonsterWeaponResController.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

using enum BlockFormationType;
using Kind = HeroBlockSubType;
using Weapon = ShooterWeaponType;

// A family has four formation types in a row, for these numbers of shots.
constexpr int ShotsInVolley[] = {1, 3, 6, 9};
constexpr int LeastDarts = 3;

// `first` must be followed in the enum by the family's three other types, since the distance from
// it picks the number of shots.
struct Family {
    BlockFormationType first;
    Kind kind;
    Weapon weapon;
    std::string_view held;
};
constexpr Family Families[] = {
    {OneShooterSpear1, Kind::SoldierShooterSpear1, Weapon::Spear, "monster_spear"},
    {OneShooterArrow1, Kind::SoldierShooterArrow2, Weapon::Arrow, "monster_bow"},
    {OneShooterShortSword1, Kind::SoldierShooterShortSword3, Weapon::ShortSword, "monster_short_sword"},
    {OneShooterDart1, Kind::SoldierShooterDart4, Weapon::Dart, "monster_dart"},
    {OneShooterDagger1, Kind::SoldierShooterDagger5, Weapon::Dagger, "monster_dagger"},
    {OneShooterSuriken1, Kind::SoldierShooterSuriken6, Weapon::Suriken, "monster_suriken"},
    {OneShooterIronBall1, Kind::SoldierShooterIronBall7, Weapon::IronBall, "monster_iron_ball"},
    {OneShooterMachete1, Kind::SoldierShooterMachete8, Weapon::Machete, "monster_machete"},
    {OneShooterFireball1, Kind::SoldierShooterFireball9, Weapon::Fireball, "monster_fireball"},
    {OneShooterShield1, Kind::SoldierShooterShield10, Weapon::Shield, "monster_shield"},
};

// The family of a lone shooter's formation type, or null.
const Family *FamilyOf(BlockFormationType type) {
    // With `first` at 20, the types 20 to 23 belong to the family. The lower bound is needed
    // because type 19 lies at -1, which would also be less than four.
    for (const Family &family : Families)
        if (type >= family.first && int(type) - int(family.first) < std::ssize(ShotsInVolley)) return &family;
    return nullptr;
}

// Gives a shot the numbers of its volley, and tells it who threw it.
void Arm(BlockFlyWeapon &shot, BlockMonsterShooter &shooter, const FormationMonster &formation) {
    shot.atk = formation.formation_wpn_atk;
    shot.speed = formation.formation_wpn_spd;
    shot.td = formation.formation_wpn_td;
    shot.blockParent = &shooter;
    shot.subType = shooter.subType;
}

}  // namespace

void BlockMonsterShooterHelper::OnShooting(BlockMonsterShooter &shooter, const FormationMonster &formation,
                                           Vec2 muzzle) {
    const BlockFormationType type = formation.formation_type;
    const Family *family = FamilyOf(type);
    const Weapon weapon = family                                     ? family->weapon
                          : type >= ArcherStart && type <= ArcherEnd ? Weapon::Arrow
                                                                     : Weapon::Spear;
    // The third type of a family lies 2 beyond its first and so gets 6 shots; a type without a
    // family gets one.
    const int count = family ? ShotsInVolley[int(type) - int(family->first)] : 1;
    // A thrown machete disappears from his hand; any other weapon stays in view.
    shooter.DisplayMachete(weapon != Weapon::Machete);
    MonsterSounds::Play(weapon == Weapon::Fireball ? "monster_fire" : "monster_throw");
    // Darts are fetched in one call for the whole volley, so they skip the loop; a volley of 1
    // becomes 3, and one of 6 stays 6.
    if (weapon == Weapon::Dart)
        return Arm(*MonsterWeaponResController::GetFlyWeaponDarts(muzzle, std::max(count, LeastDarts)), shooter,
                   formation);
    for (int index = 0; index < count; ++index) {
        const Ref<BlockFlyWeapon> shot = MonsterWeaponResController::GetFlyWeapon(weapon);
        shot->Launch(muzzle, BlockFlyWeapon::AngleToHero(muzzle) + BlockFlyWeapon::FanAngle(index, count));
        shot->tf_parent = shooter.object;
        Arm(*shot, shooter, formation);
    }
}

BlockFormationType BlockMonsterShooterHelper::GetFormationType(HeroBlockSubType subType) {
    // The table knows only one kind of shield thrower. These two would come out as `Empty` in the
    // search below, so they are answered first.
    if (subType == Kind::SoldierShooterShield11) return OneShooterShield3;
    if (subType == Kind::SoldierShooterShield12) return OneShooterShield6;
    for (const Family &family : Families)
        if (family.kind == subType) return family.first;
    return Empty;
}

HeroBlockSubType BlockMonsterShooterHelper::GetSubType(BlockFormationType type, HeroBlockSubType otherwise) {
    const Family *family = FamilyOf(type);
    return family ? family->kind : otherwise;
}

std::string BlockMonsterShooterHelper::HeldPicture(BlockFormationType type) {
    const Family *family = FamilyOf(type);
    return std::string(family ? family->held : "");
}

}  // namespace Orvane::Game::Lumbrell::Hero
