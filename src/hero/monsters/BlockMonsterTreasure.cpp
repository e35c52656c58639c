/*
 * Moves a treasure carrier and pays out when it dies. `Display` may replace its health and attack,
 * `GetHurt` scales a hit before taking it and ends in `Die` when it is fatal, and `Clean` counts
 * the kill and puts the box where the carrier stood.
 */
#include "hero/monsters/BlockMonsterTreasure.h"

#include "foundation/assets/DeathEffectController.h"
#include "foundation/util/AppConstant.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/HeroResController.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/data/HeroUser.h"
#include "hero/monsters/GivenOr.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BlockMonsterTreasure, "Hero.BlockMonsterTreasure");

namespace {

constexpr float CarrierStrayDistance = 16, CarrierRecoilSpeed = 3, BounceSeconds = 0.2f;

}  // namespace

void BlockMonsterTreasure::FirstFrame() {
    BaseMonster::FirstFrame();
    MonstersHelper::SetMainParent(object);
}

void BlockMonsterTreasure::PhysicsStep() {
    if (!IsFreeToWalk()) return;
    if (!RecoilFromHit() && !RecoilFromTouch(CarrierRecoilSpeed)) Walk(Speed());
    FaceHero();
    ResetPosition(CarrierStrayDistance);
}

void BlockMonsterTreasure::ContactEnter(const Contact &contact) {
    // Only a solid touch counts; it borrows the timer of a hit for 0.2 seconds.
    if (!contact.trigger && contact.other.Tag() == AppConstant::TagPlayer) beAttackTime = BounceSeconds;
}

void BlockMonsterTreasure::Display(const TreasureBoxData &tbData) {
    // A 0 in the row keeps the carrier's present number.
    InitData(GivenOr(tbData.tb_hp, hp), GivenOr(tbData.tb_atk, atk));
    Display();
}

bool BlockMonsterTreasure::GetHurt(float value, float hitTime, HurtType hurtType) {
    if (IsGone() || IsRemovedBy(hurtType)) return true;
    if (!Survives(value * AbilityHooks::bossUpDamage(), hurtType)) return Die();
    KnockBack(hitTime);
    DeathEffectController::DisplayMonsterBeAttack(object);
    BeAttack();
    return false;
}

void BlockMonsterTreasure::Clean(bool, HurtType) {
    // A second call finds the flag set and returns, so a carrier counts as one kill and leaves at
    // most one box.
    if (std::exchange(isClean, true)) return;
    DeathEffectController::Display(object);
    HeroUser::AddKilled(1);
    if (const Ref<Object> box = HeroResController::GetTreasusreBox()) box->SetPosition(Position().xy());
    AbilityHooks::carrierKilled();
    Destroy(object);
}

}  // namespace Orvane::Game::Lumbrell::Hero
