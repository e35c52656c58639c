/*
 * Moves one group object and lets its children ride along, so the members need no steering while
 * they belong to it. Display with a record copies the numbers, has the helper build the members
 * and then gathers them; after FirstFrame has found the hero, PhysicsStep picks a movement by
 * subType. The group ends by handing its members to the main parent, by cleaning them, or by being
 * destroyed with them. The flag isDeath is shared by these paths: it stops the movement and keeps
 * Dismiss and DismissAndClean from running twice.
 */
#include "hero/monsters/BlockFormationMonster.h"

#include "engine/time.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/BattleStatus.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/battle/PlayerController.h"
#include "hero/monsters/BlockFormationMonsterHelper.h"
#include "hero/monsters/MonsterSounds.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BlockFormationMonster, "Hero.BlockFormationMonster");

namespace {

constexpr float MemberMass = 1000, StrayDistance = 21, AimSpread = 0.3f;
// A flock breaks up this near the hero, and one that has crossed the view ends this far away.
constexpr float BreakUpDistance = 4, FlownDistance = 60;
constexpr float DismissedSeconds = 1, CleanedSeconds = 0.25f;

}  // namespace

Ref<BlockFormationMonster> BlockFormationMonster::GetFormationGroupPrefab(const FormationMonster &formation) {
    const BlockFormationType type = formation.formation_type;
    // Whatever is neither flock nor ring gets the grid template.
    return Make<BlockFormationMonster>(IsFlock(type) ? "HeroFlock" : IsRing(type) ? "HeroRing" : "HeroGrid");
}

Ref<Object> BlockFormationMonster::GetObstacleEnemyParent() {
    // The ring is shared by all groups and a newer one replaces it, so a caller must be ready for
    // an empty result.
    return ring && ring->ChildCount() > 0 ? ring : Ref<Object>();
}

void BlockFormationMonster::FirstFrame() {
    BaseHeroBlock::FirstFrame();
    // Until this is set, PhysicsStep returns at once.
    tf_target = PlayerController::Transform();
    // A group dismissed before its first frame has already given its members their mass of 1, and
    // isDeath keeps them from becoming heavy again.
    for (const Ref<BaseHeroBlock> &member : monsters)
        if (member && !isDeath) member->rb2d->mass = MemberMass;
    // The members freeze as newcomers, and must not be carried on.
    if (WeaponHooks::newcomerFreeze()) Dismiss(false);
}

void BlockFormationMonster::Gather() {
    monsters.clear();
    for (const Object *child : object->Children()) monsters.push_back(child->Get<BaseHeroBlock>());
}

void BlockFormationMonster::Display() {
    SetActive(true);
    isDeath = false;
    isToRight = true;
    Play(PeopleStatus::WalkRight);
    v3posOffset = {Random::Range(-AimSpread, AimSpread), Random::Range(-AimSpread, AimSpread)};
}

void BlockFormationMonster::Display(const FormationMonster &record) {
    formation = record;
    // Speed and orb chance must be set before the helper runs, because it copies them from the
    // group to the members.
    speed = record.formation_spd;
    expRate = record.monster_er;
    record.Strengthen(*this);
    if (IsRing(record.formation_type)) {
        BlockFormationMonsterHelper::DisplayCircularInfantry(*this, formation);
        ring = object;
    } else if (IsFlock(record.formation_type)) {
        BlockFormationMonsterHelper::DisplayBird(*this, formation);
    } else {
        BlockFormationMonsterHelper::DisplayShooter(*this, formation);
    }
    // The members are children only after the helper has run; gathered earlier, the list would be
    // empty and Play and Dismiss would reach nobody.
    Gather();
    MonsterSounds::Play(IsFlock(record.formation_type) ? "monster_flock" : "monster_horn");
}

void BlockFormationMonster::PhysicsStep() {
    using enum HeroBlockSubType;
    // A dismissed group stays for another second, and isDeath keeps it from moving in that time.
    if (!BattleStatus::IsRunning() || !tf_target || isDeath) return;
    // Its box must not go on hurting the hero where nobody is left.
    if (object->ChildCount() == 0) return Dismiss(true);
    // Rings return here and so never turn their soldiers through FaceHero.
    if (subType == FormationCircular || subType == FormationCircularRotate || subType == FormationObstacle)
        return Besiege();
    if (subType == FormationThrowerSpear || subType == FormationArcher) March();
    else if (subType == FormationBird) Fly();
    else Approach();
    // Fly may just have destroyed the group.
    if (!IsDestroyed()) FaceHero();
}

void BlockFormationMonster::March() {
    ResetPosition(StrayDistance);
    if (shootingTime > 0) {
        shootingTime -= Time::Delta();
        return Approach();
    }
    // The timer starts at 0, so a grid shoots on its first step. With a cooldown of 2 it then
    // walks for two seconds, stands for the one step that starts the next volley, and walks again.
    // The lower bound keeps a cooldown of zero from starting a volley on each step.
    shootingTime = std::max(formation.formation_wpn_cd, FormationMonster::LeastCooldown);
    Play(PeopleStatus::Shoot);
}

void BlockFormationMonster::Fly() {
    const float distance = Distance(Position(), PlayerController::Position().xy() + v3posOffset);
    // Directions that come after Right in the enum cross the view on a fixed course and take their
    // remaining birds with them at the end. The others chase the hero and release the birds within
    // 4 units of the aimed point.
    if (formation.formation_dir > DirectionType::Right) {
        object->Translate(formation.formation_v3dir * (speed * Time::Delta()));
        if (distance > FlownDistance) Destroy(object);
    } else if (distance > BreakUpDistance) {
        Approach();
    } else {
        Dismiss(true);
    }
}

void BlockFormationMonster::Besiege() {
    if (v3rotationSpeed != 0) object->SetAngle(object->Angle() + v3rotationSpeed * Time::Delta());
    // Counts down from 60 seconds unless the template says otherwise. At 8 degrees a second a
    // turning ring makes 480 degrees in that time, one turn and a third.
    deathTime -= Time::Delta();
    if (deathTime <= 0) DismissAndClean();
}

void BlockFormationMonster::Approach() {
    object->Translate((tf_target->Position() - Position()).xy().Normalised() * (speed * Time::Delta()));
}

void BlockFormationMonster::FaceHero() {
    const float toHero = PlayerController::GetX() - Position().x;
    // The clip is started only when the side changes; otherwise it would begin anew on each
    // physics step. Straight above or below the hero the old side stays.
    if (isDeath || toHero == 0 || (toHero > 0) == isToRight) return;
    isToRight = toHero > 0;
    Play(isToRight ? PeopleStatus::WalkRight : PeopleStatus::WalkLeft);
}

void BlockFormationMonster::Play(PeopleStatus peopleStatus) {
    for (const Ref<BaseHeroBlock> &member : monsters)
        if (member) member->PlayAnimator(peopleStatus, 1);
}

void BlockFormationMonster::Dismiss(bool) {
    if (IsDestroyed() || std::exchange(isDeath, true)) return;
    for (const Ref<BaseHeroBlock> &member : monsters) {
        if (!member) continue;
        // Members leave the group before it is destroyed, or they would go with it.
        member->SetParent({});
        MonstersHelper::SetMainParent(member->object);
        member->rb2d->mass = 1;
    }
    // The object outlives the release by DismissedSeconds, and its box must not touch anyone
    // meanwhile. Flocks and rings have none.
    if (boxCollider2D) boxCollider2D->SetEnabled(false);
    Destroy(object, DismissedSeconds);
}

void BlockFormationMonster::DismissAndClean() {
    if (std::exchange(isDeath, true)) return;
    // Unlike in Dismiss, the members stay children, so whatever is left of them goes with the
    // group.
    for (const Ref<BaseHeroBlock> &member : monsters)
        if (member) member->Clean(false, HurtType::Empty);
    Destroy(object, CleanedSeconds);
}

bool BlockFormationMonster::GetHurt(float, float, HurtType hurtType) {
    // The birds or soldiers are still children here and vanish with the group. Any other hit,
    // whatever its value, only breaks it up and returns false.
    if (hurtType == HurtType::Clear) Destroy(object);
    else Dismiss(true);
    return hurtType == HurtType::Clear;
}

void BlockFormationMonster::FrozenFormation(float duration) {
    Dismiss(false);
    // Dismiss leaves the list filled, so the released members can still be reached here.
    for (const Ref<BaseHeroBlock> &member : monsters)
        if (member) member->BeFrozen(duration);
}

}  // namespace Orvane::Game::Lumbrell::Hero
