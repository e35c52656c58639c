/*
 * Runs a soldier who closes in on the hero and fires from a distance. One of the two `Display`
 * methods here settles the numbers of his shots, from an enemy row or from a formation.
 * `PhysicsStep` lets a recoil go before walking and shooting. `WalkOrShoot` only starts the clip,
 * and the clip calls `OnShooting` or `OnArcherShooting`, which release the shots. `Volley` hands
 * the helper the stored formation, or builds one from the soldier's own numbers.
 */
#include "hero/monsters/BlockMonsterShooter.h"

#include "engine/time.h"
#include "hero/battle/PlayerController.h"
#include "hero/monsters/BlockFlyWeaponArrow.h"
#include "hero/monsters/BlockMonsterShooterHelper.h"
#include "hero/monsters/GivenOr.h"
#include "hero/monsters/MonsterWeaponResController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BlockMonsterShooter, "Hero.BlockMonsterShooter");

namespace {

constexpr float HurryFactor = 3, MuzzleDistance = 1;
// What stands in for the numbers that an enemy row leaves out.
constexpr float RowSpeedFactor = 2, RowCooldown = 6, RowDistance = 3;
// What stands in for the numbers that a formation's row leaves out.
constexpr float FormationSpeedFactor = 4, FormationCooldown = 5, FormationDistance = 2;
constexpr float ShotSeconds = 5;

}  // namespace

void BlockMonsterShooter::Become(const MonsterKind &kind, const std::string &picture) {
    BaseMonster::Become(kind, picture);
    sr_weapon->picture = kind.held;
}

void BlockMonsterShooter::Display(const HeroLevelEnemy &enemy) {
    BaseMonster::Display(enemy);
    atk = enemy.monster_atk;
    // A row with `monster_spd` 1.5 and no weapon speed gives shots of speed 3. `wpn_da` is not set
    // here and keeps the value it had.
    wpn_spd = GivenOr(enemy.monster_wpn_spd, RowSpeedFactor * enemy.monster_spd);
    wpn_atk = GivenOr(enemy.monster_wpn_atk, enemy.monster_atk);
    wpn_cd = GivenOr(enemy.monster_wpn_cd, RowCooldown);
    wpn_td = GivenOr(enemy.monster_wpn_td, ShotSeconds);
}

void BlockMonsterShooter::Display(FormationMonster &record) {
    // The filled-in numbers also go back into the caller's record, and they do so before it is
    // copied into `formation`, because the volleys read their numbers from that copy and not from
    // the `wpn_` fields.
    wpn_atk = record.formation_wpn_atk = GivenOr(record.formation_wpn_atk, record.formation_atk);
    wpn_spd = record.formation_wpn_spd = GivenOr(record.formation_wpn_spd, FormationSpeedFactor * record.formation_spd);
    wpn_da = record.formation_wpn_da = GivenOr(record.formation_wpn_da, FormationDistance);
    wpn_cd = record.formation_wpn_cd = GivenOr(record.formation_wpn_cd, FormationCooldown);
    wpn_td = record.formation_wpn_td = GivenOr(record.formation_wpn_td, ShotSeconds);
    formation = record;
    formation_type = record.formation_type;
    subType = BlockMonsterShooterHelper::GetSubType(formation_type, subType);
    record.Strengthen(*this);
    Display();
}

const FormationMonster &BlockMonsterShooter::Volley() {
    // Built at the first volley and then kept, so a later change to the `wpn_` fields alone no
    // longer reaches his volleys.
    if (!formation)
        formation = {.formation_type = BlockMonsterShooterHelper::GetFormationType(subType),
                     .formation_wpn_cd = wpn_cd,
                     .formation_wpn_td = wpn_td,
                     .formation_wpn_spd = wpn_spd,
                     .formation_wpn_atk = wpn_atk,
                     .formation_wpn_da = RowDistance};
    return *formation;
}

void BlockMonsterShooter::PhysicsStep() {
    if (!IsFreeToWalk()) return;
    ResetPosition(StrayDistance);
    if (!RecoilFromHit() && !RecoilFromTouch()) WalkOrShoot();
    FaceHero();
}

void BlockMonsterShooter::WalkOrShoot() {
    // The wait runs down only in steps that get here, so it stands still while he recoils.
    if (shootingTime > 0) {
        shootingTime -= Time::Delta();
        return Walk(Speed());
    }
    if (Distance(Position(), PlayerController::Position()) < wpn_da) return Walk(Speed());
    isInScreen = IsRealInScreen();
    if (!isInScreen) return Walk(HurryFactor * Speed());
    // A `wpn_cd` of 0.5 becomes 2 here, while 6 stays 6.
    shootingTime = std::max(wpn_cd, FormationMonster::LeastCooldown);
    PlayAnimator(PeopleStatus::Shoot, 1);
}

std::string_view BlockMonsterShooter::OwnTrigger(PeopleStatus peopleStatus) const {
    if (subType != HeroBlockSubType::FormationArcher) return {};
    if (peopleStatus == PeopleStatus::Shoot) return IsOneShooter(formation_type) ? "shoot" : "archer_shoot";
    const bool walks = peopleStatus == PeopleStatus::WalkLeft || peopleStatus == PeopleStatus::WalkRight;
    return walks ? "archer_walk_side" : "";
}

bool BlockMonsterShooter::GetHurt(float value, float hitTime, HurtType hurtType) {
    if (IsGone()) return true;
    if (!Survives(value, hurtType)) return Die();
    KnockBack(hitTime);
    return false;
}

void BlockMonsterShooter::DisplayWeapon() {
    DisplayMachete(true);
    sr_weapon->picture = BlockMonsterShooterHelper::HeldPicture(formation_type);
}

void BlockMonsterShooter::OnShooting() {
    // With the hero 3 away in x and 4 in y, the direction is (0.6, 0.8), and the shots start one
    // unit along it.
    const Vec2 toHero = (PlayerController::Position() - Position()).xy().Normalised();
    BlockMonsterShooterHelper::OnShooting(*this, Volley(), Position().xy() + toHero * MuzzleDistance);
}

void BlockMonsterShooter::OnArcherShooting() {
    const Ref<BlockFlyWeaponArrow> arrow = MonsterWeaponResController::GetFlyArrow();
    arrow->SetPosition(Position().xy());
    // The arrow hits with the body's attack; `wpn_atk` goes into volleys.
    arrow->atk = atk;
    arrow->speed = wpn_spd;
    arrow->Shooting(this);
}

}  // namespace Orvane::Game::Lumbrell::Hero
