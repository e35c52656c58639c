/*
 * Keeps the shooter standing and moves him in single steps, one every two seconds, while a
 * separate routine draws his bow after random pauses. OnShooting then sends an arrow with his
 * attack from where he stands. A touch or a hit only sets beAttackTime, which the next step reads
 * to decide between going back and going forward. Before each step he may be moved ahead of a hero
 * who has left him behind.
 */
#include "hero/monsters/BlockMonsterBossShooter.h"

#include "engine/time.h"
#include "foundation/assets/DeathEffectController.h"
#include "foundation/util/AppConstant.h"
#include "hero/battle/BattleStatus.h"
#include "hero/battle/DroppedController.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/HeroUser.h"
#include "hero/monsters/BlockFlyWeaponArrow.h"
#include "hero/monsters/MonsterWeaponResController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BlockMonsterBossShooter, "Hero.BlockMonsterBossShooter");

namespace {

constexpr float ShortestPause = 2, LongestPause = 5;
constexpr float StepSeconds = 2, StepBackSpeed = 5, TouchSeconds = 0.2f;
constexpr float NearestAhead = 5, FarthestAhead = 10;
constexpr int WidestAhead = 45;

}  // namespace

void BlockMonsterBossShooter::FirstFrame() {
    BaseMonster::FirstFrame();
    // Runs beside the physics steps, so his shooting does not wait for his walking.
    Run(SearchShooting());
}

Routine BlockMonsterBossShooter::SearchShooting() {
    for (;;) {
        const float toHero = PlayerController::GetX() - Position().x;
        // With the hero straight above or below there is no side to choose, and this round passes
        // without a shot.
        if (toHero != 0) PlayBow(toHero > 0 ? PeopleStatus::BowRight : PeopleStatus::BowLeft);
        // Drawn anew each round, so shooters who appeared together fall out of step.
        co_await Random::Range(ShortestPause, LongestPause);
    }
}

void BlockMonsterBossShooter::PlayBow(PeopleStatus peopleStatus) { PlayAnimator(peopleStatus, 1); }

std::string_view BlockMonsterBossShooter::OwnTrigger(PeopleStatus peopleStatus) const {
    return peopleStatus == PeopleStatus::BowDown ? "bow_down" : peopleStatus == PeopleStatus::BowUp ? "bow_up" : "";
}

void BlockMonsterBossShooter::OnShooting() {
    if (!BattleStatus::IsRunning()) return;
    const Ref<BlockFlyWeaponArrow> arrow = MonsterWeaponResController::GetFlyArrow();
    arrow->SetPosition(Position().xy());
    // The arrow must have its attack before it is sent off.
    arrow->atk = atk;
    arrow->Shooting(this);
}

void BlockMonsterBossShooter::PhysicsStep() {
    // Done on each step, even when the battle rests, so that a push from others does not carry him
    // along.
    HoldStill();
    if (!BattleStatus::IsRunning() || !tf_target) return;
    sinceStep += Time::Delta();
    if (sinceStep < StepSeconds) return;
    sinceStep = 0;
    // Comes before the step, so that he walks and faces from his new place.
    CatchUp();
    if (beAttackTime > 0) {
        beAttackTime -= Time::Delta();
        return Advance(-StepBackSpeed);
    }
    Advance(Speed());
    FaceHero();
}

void BlockMonsterBossShooter::CatchUp() {
    const Vec2 hero = PlayerController::Position();
    const Vec2 along = (Position().xy() - hero) * PlayerController::PlayerDirection();
    // The sum is the dot product with the hero's direction, and below zero he is behind. For a
    // hero at (0, 0) heading (1, 0), a shooter at (-12, 3) gives -12 and is moved, provided he is
    // out of view. One on screen is never moved, as he would visibly jump.
    if (IsInScreen() || along.x + along.y >= 0) return;
    const float degrees = PlayerController::Angle() + float(Random::Range(-WidestAhead, WidestAhead));
    // The new place is 5 to 10 units from the hero, at most 45 degrees off his heading.
    SetPosition(hero + Turn({Random::Range(NearestAhead, FarthestAhead), 0}, degrees));
}

void BlockMonsterBossShooter::ContactEnter(const Contact &contact) {
    if (contact.trigger && contact.other.Tag() == AppConstant::TagPlayer) beAttackTime = TouchSeconds;
}

bool BlockMonsterBossShooter::GetHurt(float value, float hitTime, HurtType hurtType) {
    if (IsGone() || IsRemovedBy(hurtType)) return true;
    if (!Survives(value, hurtType)) return Die();
    beAttackTime = hitTime;
    return false;
}

void BlockMonsterBossShooter::Clean(bool isEnergy, HurtType) {
    // The first call wins, so there is one kill and at most one orb.
    if (std::exchange(isClean, true)) return;
    if (isEnergy) DroppedController::GetBlockExp(Position().x, Position().y);
    DeathEffectController::Display(object);
    HeroUser::AddKilled(1);
    Destroy(object);
}

}  // namespace Orvane::Game::Lumbrell::Hero
