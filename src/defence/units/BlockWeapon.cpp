/*
 * Runs a tower from its setup to its fall. Search aims at intervals set by record and level and
 * plays the firing clip; ShootingEnemy then sends off the shot that the tower's kind asks for. Aim
 * leaves the target and its distance in shootingObj and distance, from which single shots and
 * shells take their goal and flight time. The shield runs beside this in a routine of its own.
 */
#include "defence/units/BlockWeapon.h"

#include "defence/battle/EnemysController.h"
#include "defence/battle/ScreenHooks.h"
#include "defence/board/AreasController.h"
#include "defence/units/Arena.h"
#include "defence/units/Projectile.h"
#include "defence/units/WeaponsController.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/assets/DeathEffectController.h"
#include "foundation/ui/AudioController.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(BlockWeapon, "Defence.BlockWeapon");

namespace {
// The share of its record's seconds between two shots, by level.
constexpr float Paces[] = {1, 0.66f, 0.33f};
constexpr float SecondsPerUnit = 0.25f, SecondsUntilListed = 0.5f;
constexpr int Volley = 3, MiddleShot = 1;
}  // namespace

// ---- Life

void BlockWeapon::FirstFrame() {
    // Without a record nothing starts; Search and the shots read weapon without asking again.
    if (!weapon) return;
    SetShield(isDefend);
    ShowLevel();
    InitHp(weapon->def);
    TakeCellFromPosition();
    AddItem(Kind().good, {});
    After(SecondsUntilListed, [this] { WeaponsController::AddWeapon(this); });
    Run(Search());
}

void BlockWeapon::OnPicked() { screenHooks.showTower(this, Position()); }

bool BlockWeapon::GetHurt(float value, BlockPropType) {
    // A tower already destroyed counts as dead, with no second effect or cleaning up.
    if (IsDestroyed()) return true;
    if (!DiesOf(value)) return false;
    DeathEffectController::Display(object);
    Clean();
    return true;
}

void BlockWeapon::Clean() {
    AreasController::Pull(this, false);
    OnDeath();
}

void BlockWeapon::Destroyed() {
    BaseBlock::Destroyed();
    // Taking it off the list here covers every way in which the tower can be destroyed, not just
    // Clean.
    WeaponsController::DestoryWeapon(this);
}

// ---- Levels

float BlockWeapon::GetSearchDistince() const {
    // A record of 5 with 0.5 per level reaches 6 at level 2.
    return weapon ? weapon->atk_dist + Kind().rangePerLevel * float(level) : 0;
}

int BlockWeapon::Onpgrade() {
    level = std::min(level + 1, HighestLevel);
    // Pictures and badges do not follow level by themselves.
    ShowLevel();
    return level;
}

void BlockWeapon::ShowLevel() {
    // Both lists need a picture for each level, since at throws beyond the end. The three badges
    // and three paces likewise allow no level above 2.
    sr_main->picture = sp_levels.at(size_t(level));
    sr_main_body->picture = sp_body_levels.at(size_t(level));
    bodyObj->SetActive(level > 0);
    upgradeableObj->SetActive(level == 0);
    const Ref<Object> badges[] = {levle1Obj, levle2Obj, levle3Obj};
    for (int i = 0; i <= HighestLevel; ++i)
        if (badges[i]) badges[i]->SetActive(i == level);
}

// ---- The shield

void BlockWeapon::StartDefend(float time) {
    if (time <= 0) return;
    // The old countdown has to stop, or it would lower the new shield too early. The new time
    // replaces what was left and is not added to it.
    shieldRoutine.Stop();
    shieldRoutine = Run(Defend(time));
}

Routine BlockWeapon::Defend(float time) {
    SetShield(true);
    while (time > 0) {
        // The second is taken off before the text is set, so a time of 3 shows 2, 1 and 0 for a
        // second each. A broken second counts as a whole one: 2.5 also lasts three.
        time -= 1;
        tm_time_countdown->text = Format("{0:N0}", time);
        co_await 1;
    }
    SetShield(false);
}

void BlockWeapon::SetShield(bool isUp) {
    isDefend = isUp;
    cicle->SetActive(isUp);
    timerObj->SetActive(isUp);
}

void BlockWeapon::Frame() {
    if (isDefend) cicle->SetLocalAngle(cicle->LocalAngle() + m_RotationSpeed * Time::Delta());
}

// ---- Shooting

Routine BlockWeapon::Search() {
    while (true) {
        if (Aim()) PlayFire(FireType::Normal);
        // A larger spd means slower fire: 3 gives 3 seconds at level 0, 1.98 at level 1 and 0.99
        // at level 2. Level is read each round, so an upgrade counts from the next wait.
        co_await (weapon->spd * Paces[level]);
    }
}

bool BlockWeapon::Aim() {
    shootingObj = Arena::Current().findTarget(Position(), GetSearchDistince());
    if (!shootingObj) return false;
    distance = Distance(Position(), shootingObj->Position());
    gun->SetAngle(Utils::GetAngle(shootingObj->Position().xy(), Position().xy()));
    return true;
}

void BlockWeapon::PlayFire(FireType fireType) {
    constexpr std::string_view Triggers[] = {"fire_normal", "fire_medium", "fire_big"};
    // The values of FireType index the table, so they must keep to its order; a volley of bolts
    // has a trigger of its own.
    animator->Fire(Kind().shot == TowerKind::Shot::BoltVolley ? "shooting" : Triggers[int(fireType)]);
}

void BlockWeapon::ShootingEnemy() {
    using enum TowerKind::Shot;
    // The target may have gone since Search aimed, so he aims once more before giving up.
    if (!shootingObj && !Aim()) return animator->Fire("idle");
    switch (Kind().shot) {
    case Bolt:
        AudioController::PlayArrow(Random::Range(0.3f, 0.5f));
        return ShootSingle(WeaponsController::GetCrossbow());
    case HeavyBolt:
        AudioController::PlayArrow(Random::Range(0.5f, 0.8f));
        return ShootSingle(WeaponsController::GetCrossbow2());
    case Ball: return ShootSingle(WeaponsController::GetBomb());
    case Shell: return ShootShell();
    case BoltVolley: SupperCrossBowShootingEnemy(); break;
    case StoneVolley: SupperStoneShootingEnemy(); break;
    }
    // Only the two volleys get here; the other kinds return from the switch, and single bolts have
    // played a softer sound of their own.
    AudioController::PlayArrow(Random::Range(0.8f, 1.f));
}

void BlockWeapon::ShootSingle(const Ref<Object> &shot) {
    // The tower may be gone by the time its shot lands.
    const auto hit = [shot, victim = shootingObj, damage = weapon->atk, kind = sub_type] {
        // The shot was fetched by Kind().shot but goes back by sub_type, so the two have to agree
        // for it to reach the right pool.
        if (kind == BlockPropType::CrossbowGood) WeaponsController::RecycleCrossbowList2(shot);
        else if (kind == BlockPropType::CrossbowNormal) WeaponsController::RecycleCrossbowList(shot);
        else WeaponsController::RecycleBomb(BlockPropType::CannonNormal, shot);
        if (victim) victim->GetHurt(damage, kind);
    };
    shot->SetPosition(gunpoint->Position());
    // Each unit takes a quarter of a second, so an enemy 8 units away is hit after 2 seconds.
    shot->Get<Projectile>()->FlyStraight(shootingObj->Position().xy(), distance * SecondsPerUnit, hit);
}

void BlockWeapon::ShootShell() {
    const Ref<Object> shell = WeaponsController::GetBomb();
    const Vec3 impact = shootingObj->Position().xy();
    // With 0.5 per level the radius is 1 at level 0 and 2 at level 2.
    const float radius = 1 + Kind().splashPerLevel * float(level);
    const auto burst = [shell, impact, radius, size = level, damage = weapon->atk, kind = sub_type] {
        WeaponsController::GetBombEffect(size, impact);
        AudioController::PlayExplosions();
        // The place is fixed at the shot but the victims are found at the burst, so an enemy who
        // has left is spared and one who has walked in is hurt.
        for (const Ref<BaseBlock> &enemy : EnemysController::GetClosestEnemys(impact, radius))
            enemy->GetHurt(damage, kind);
        WeaponsController::RecycleBomb(kind, shell);
    };
    shell->SetPosition(gunpoint->Position());
    shell->Get<Projectile>()->FlyStraight(impact, distance * SecondsPerUnit, burst);
}

Ref<BaseBlock> BlockWeapon::VolleyTarget(int shot) const {
    // Shots count from 0, so number 1 keeps the tower's own target; for each outer shot the
    // controller is asked anew.
    return shot == MiddleShot ? shootingObj : EnemysController::GetEnemy(0, true);
}

void BlockWeapon::SupperCrossBowShootingEnemy() {
    for (int i = 0; i < Volley; ++i) {
        const Ref<Object> bolt = WeaponsController::GetArrowCrossbow();
        bolt->SetPosition(gunpoint->Position());
        bolt->Get<CrossBowArrowBomb>()->Shooting(i, bolt->Position(), VolleyTarget(i), weapon->atk, i == MiddleShot);
    }
}

void BlockWeapon::SupperStoneShootingEnemy() {
    for (int i = 0; i < Volley; ++i) {
        const Ref<Object> stone = WeaponsController::GetStoneBomb();
        // A stone without a muzzle of its own leaves from gunpoint: with two gunpoints, that is
        // the third.
        stone->SetPosition((size_t(i) < gunpoints.size() ? gunpoints[size_t(i)] : gunpoint)->Position());
        stone->Get<StoneBomb>()->Shooting(i, VolleyTarget(i), weapon->atk, true);
    }
}

}  // namespace Orvane::Game::Lumbrell::Defence
