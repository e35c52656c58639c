/*
 * Supplies the steps from which derived monsters build their movement and their answer to a hit. A
 * physics step has to ask IsFreeToWalk first, since it rules out a missing target, which Advance
 * reads unchecked. The timer beAttackTime has two uses: KnockBack sets it, RecoilFromHit runs it
 * down in a living monster, and IsFreeToWalk measures the slide of a dead one by it.
 */
#include "hero/monsters/BaseMonster.h"

#include "engine/time.h"
#include "foundation/assets/DamageFlashController.h"
#include "hero/battle/BattleStatus.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/HeroUserHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

constexpr float DeathSlideSpeed = 6;
constexpr float HitFlash = 0.85f, FlashFadePerSecond = 6;

}  // namespace

void BaseMonster::FirstFrame() {
    BaseHeroBlock::FirstFrame();
    tf_target = PlayerController::Transform();
    v3posOffset = object->LocalPosition();
}

void BaseMonster::Become(const MonsterKind &kind, const std::string &picture) {
    subType = kind.sub_type;
    hp = kind.hp;
    atk = kind.atk;
    speed = kind.speed;
    scale = kind.scale;
    tf_root->SetLocalScale({scale, scale, scale});
    // Multiplies the radius that is there, so a scale of 2 turns 0.5 into 1; the scale of tf_root
    // is set outright instead.
    Get<Circle>()->radius *= scale;
    if (figure) figure->SetOutfit(picture);
    else sr_body->picture = picture;
}

void BaseMonster::Display() {
    SetActive(true);
    isDeath = false;
    tf_root->SetLocalPosition({tf_root->LocalPosition().xy(), GetZ()});
    isToRight = true;
    PlayAnimator(PeopleStatus::WalkRight, animSpeed);
}

void BaseMonster::Display(const HeroLevelEnemy &enemy) {
    BaseHeroBlock::Display(enemy);
    speed = enemy.monster_spd;
    Display();
}

void BaseMonster::PlayAnimator(PeopleStatus peopleStatus, float pace) {
    if (isFrozen) return;
    const bool walks = peopleStatus == PeopleStatus::WalkLeft || peopleStatus == PeopleStatus::WalkRight;
    const std::string_view own = OwnTrigger(peopleStatus);
    if (!walks && own.empty()) return BaseHeroBlock::PlayAnimator(peopleStatus, pace);
    SetStatus(peopleStatus);
    if (walks) {
        isToRight = peopleStatus == PeopleStatus::WalkRight;
        // A negative x scale mirrors the figure, so one sideways clip serves both directions.
        tf_root->SetLocalScale({isToRight ? scale : -scale, scale, scale});
        // Side and status have changed by now; only the trigger is held back, as it would cut off
        // the throw.
        if (IsThrowing()) return;
    }
    PlayAnimatorTrigger(own.empty() ? "walk_side" : own, pace);
}

bool BaseMonster::IsFreeToWalk() {
    // Comes before all the early returns, so that the flash fades on a frozen or dead monster too.
    FadeFlash();
    if (isFrozen || !BattleStatus::IsRunning() || !tf_target) {
        HoldStill();
        return false;
    }
    if (isDeath) {
        // The negative pace drives the body away from the hero for what is left of its recoil;
        // with none left, it is removed at once.
        if (beAttackTime > 0) Advance(-DeathSlideSpeed);
        else Clean(true, HurtType::Empty);
        beAttackTime -= Time::Delta();
        return false;
    }
    CountSpeedDown();
    if (!tf_parent) return true;
    object->SetLocalPosition(v3posOffset);
    return false;
}

void BaseMonster::Advance(float pace) {
    const Vec2 place = Position();
    // The direction has length 1, so distance does not change the step: a pace of 4 over 0.02 s
    // moves it 0.08.
    rb2d->MoveTo(place + (tf_target->Position().xy() - place).Normalised() * (pace * Time::Delta()));
}

void BaseMonster::Walk(float pace) {
    // Undoes the trigger that Recoil has set, unless this monster passes through others anyway.
    if (cd2d->trigger != isPassing) cd2d->SetTrigger(isPassing);
    Advance(pace);
}

bool BaseMonster::Recoil(float &timer, float pace) {
    if (timer <= 0) return false;
    // The timer is the caller's own field, so hit and touch recoil run down separately. A rest
    // shorter than the step still gives one full step.
    timer -= Time::Delta();
    if (!cd2d->trigger) cd2d->SetTrigger(true);
    Advance(-pace);
    return true;
}

bool BaseMonster::RecoilFromHit() { return beAttackTime > 0 && Recoil(beAttackTime, HeroUserHelper::GetRealRe()); }

void BaseMonster::FaceHero() {
    const float toHero = PlayerController::GetX() - Position().x;
    if (toHero > 0 && !isToRight) PlayAnimator(PeopleStatus::WalkRight, animSpeed);
    else if (toHero < 0 && isToRight) PlayAnimator(PeopleStatus::WalkLeft, animSpeed);
}

void BaseMonster::FadeFlash() {
    if (sr_body && sr_body->flash > 0)
        sr_body->flash = std::max(0.f, sr_body->flash - FlashFadePerSecond * Time::Delta());
}

bool BaseMonster::IsRemovedBy(HurtType hurtType) {
    if (hurtType != HurtType::MonsterDamageKo && hurtType != HurtType::Clear) return false;
    Clean(true, hurtType);
    return true;
}

bool BaseMonster::Survives(float value, HurtType hurtType) {
    // Only the number shown is cut to a whole one: a hit of 12.7 shows 12 but costs 12.7.
    DamageFlashController::HeroPush(Position(), std::trunc(value), hurtType);
    if (figure) figure->Flash();
    else sr_body->flash = HitFlash;
    return Damage(value) > 0;
}

// Replaces what was left of an earlier recoil instead of adding to it.
void BaseMonster::KnockBack(float hitTime) { beAttackTime = HeroUserHelper::GetRealReByAttackTime() * hitTime; }

bool BaseMonster::Die() {
    isDeath = true;
    Clean(true, HurtType::Empty);
    return true;
}

}  // namespace Orvane::Game::Lumbrell::Hero
