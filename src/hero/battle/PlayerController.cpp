/*
 * Moves the avatar with the stick, and takes and gives the hero's health. Each physics step does
 * one of three things: it holds him still, pushes him back, or lets him walk while the weapon's
 * bar fills. The health itself is kept in HeroUser; the methods here change it and then redraw the
 * bar, so that the two stay in step. Contacts go on to PlayerBeAttackedHelper, which calls back
 * into PlayerGetHurt, AddCurHP and OnRevive. The static methods reach the scene's avatar through
 * instance, which can be null.
 */
#include "hero/battle/PlayerController.h"

#include <algorithm>

#include "engine/time.h"
#include "foundation/assets/DamageFlashController.h"
#include "foundation/assets/Ration.h"
#include "foundation/ui/ProgressBar.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/Utils.h"
#include "hero/battle/BaseHeroBlock.h"
#include "hero/battle/BasePlayer.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/BattleStatus.h"
#include "hero/battle/HeroResController.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/battle/PlayerBeAttackedHelper.h"
#include "hero/battle/Stick.h"
#include "hero/battle/WeaponProgressBar.h"
#include "hero/data/BattleLog.h"
#include "hero/data/HeroDevelopmentMaster.h"
#include "hero/data/HeroUser.h"
#include "hero/data/HeroUserHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(PlayerController, "Hero.PlayerController");

namespace {

constexpr float PushBackRate = 3;
constexpr float CharacterBombRadius = 8, CharacterBombRecoil = 0.1f;
// Seconds for which the boss backs away from a revived hero.
constexpr float BossRetreat = 1;
constexpr Vec3 DamageNumberPlace{0, 1}, HealNumberPlace{0, 2};

// Heals, as shares of the health.
constexpr float MealShare = 0.3f, ChickenTalentFactor = 1.1f, BladeShare = 0.03f, LotusShare = 0.01f;
// From this share on weapons don't heal.
constexpr float NearlyFull = 0.99f;
constexpr float MadWarriorHp = 3;

// The hits that make him flash. With one for each, a crowd would leave nothing of him but a red shape.
Ration flashes{1, 2};

// What a kind heals, before the hero's multiplier.
float PlainHeal(AddHpType type, float rateValue) {
    using enum AddHpType;
    const float base = HeroUserHelper::GetBaseHp();
    switch (type) {
    case Chicken:
        // With a base of 100 a meal heals 30, or 33 with the talent; ChickenUp is added
        // afterwards, so the talent doesn't raise it.
        return base * MealShare * (HeroDevelopmentMaster::IsChicken() ? ChickenTalentFactor : 1) +
               HeroUser::ChickenUp();
    // For these four kinds rateValue is a share: 0.2 of a base of 100 heals 20.
    case Upgrade:
    case HealingGrape:
    case WeaponBuffRS:
    case EquipmentRcvrAbility: return base * rateValue;
    // This kind and the next reckon from BaseHpValue, not from GetBaseHp, and ignore rateValue.
    case WeaponYYD: return HeroUser::BaseHpValue() * BladeShare;
    case WeaponDLH: return HeroUser::BaseHpValue() * LotusShare;
    case WeaponBuffXD: return rateValue;
    case WeaponBuffEE: return base * MealShare;
    default: return 0;
    }
}

}  // namespace

void PlayerController::FirstFrame() {
    if (!joystick) joystick = FindFirst<Stick>();
    if (player) Destroy(player->object);
    playerType = HeroUser::HeroPlayerType();
    tf_root->SetLocalScale({scale, scale, 0});
    player = HeroResController::GetHero(playerType, tf_root);
    if (player) player->Show(HeroWeaponLevelType::Level1);
    progressBar->Show(ProgressBarType::GREEN, 100);
    DisplayProgressBar();
    AbilityHooks::avatarEntered();
}

void PlayerController::PhysicsStep() {
    if (!BattleStatus::IsRunning()) {
        rb2d->MoveTo(Position());
        if (player) player->PlayMoveing(0);
    } else if (hitTime > 0 && tf_target) {
        hitTime -= Time::Delta();
        // The push grows with the distance from tf_target: 2 units away, he moves at 6 units a
        // second. The stick and the weapon's bar rest meanwhile.
        object->Translate((Position().xy() - tf_target->Position().xy()) * PushBackRate * Time::Delta());
    } else {
        Walk(joystick->Value());
        currentPlayerWeaponCd += Time::Delta();
        weaponProgressBar->Display(currentPlayerWeaponCd / basePlayerWeaponCd);
    }
}

void PlayerController::Walk(Vec2 push) {
    if (player) player->PlayMoveing(push.Length());
    // The push is normalised, so a half-pushed stick still walks at full speed; only the figure's
    // animation gets the strength.
    rb2d->MoveTo(Position().xy() + push.Normalised() * PlayerSpeed() * Time::Delta());
    // A released stick leaves his heading and angle as they were.
    if (push == Vec2{}) return;
    TurnTo(push);
    AbilityHooks::walked();
}

void PlayerController::TurnTo(Vec2 push) {
    playerDirection = push;
    angle = Utils::GetAngle(Vec2{}, push);
    tf_dirArrow->SetLocalAngle(angle);
    // Straight up or down has no side, so he keeps the one he faces.
    if (push.x == 0 || (push.x > 0) == isToRight) return;
    isToRight = !isToRight;
    tf_root->SetLocalScale({isToRight ? scale : -scale, scale, 0});
    if (player) player->OnPlay();
}

void PlayerController::ContactEnter(const Contact &contact) {
    // Blades and shields that hang on the avatar report here too.
    if (contact.own.Tag() == AppConstant::TagPlayer) PlayerBeAttackedHelper::BeAttackedColliderProcess(contact.other);
    else BattleLog::Info("otherCollider.tag ={0}, otherCollider.name={1}", contact.own.Tag(), contact.own.Name());
}

// The method's name hides the enum inside the class, so the type is written with its namespace. 90
// degrees gives Top, 180 Left and 270 Bottom; what no range takes, such as 0 or 330, is Right.
DirectionType PlayerController::DirectionType() {
    using enum Lumbrell::DirectionType;
    const float degrees = Angle();
    if (degrees > 45 && degrees < 135) return Top;
    if (degrees > 135 && degrees < 225) return Left;
    return degrees > 225 && degrees < 315 ? Bottom : Right;
}

float PlayerController::PlayerSpeed() { return AbilityHooks::walkingSpeed(HeroUserHelper::RealPlayerSpd()); }

void PlayerController::Show(HeroWeaponType weaponType, HeroWeaponLevelType weaponLevelType) {
    if (!instance || !instance->player) return;
    BasePlayer &hero = *instance->player;
    // Lü Bu's figure keeps the rhythm of his halberd's first level.
    if (weaponType == hero.weaponType && hero.playerType != HeroPlayerType::LvBu) hero.Show(weaponLevelType);
    // Refreshed whichever weapon was picked, as long as the figure holds one.
    if (hero.Weapon()) instance->basePlayerWeaponCd = HeroUserHelper::GetRealCd(hero.Weapon()->cd);
}

void PlayerController::ResetPlayerWeaponCd(float realCd) {
    if (!instance) return;
    instance->currentPlayerWeaponCd = 0;
    instance->basePlayerWeaponCd = realCd;
}

float PlayerController::PlayerGetHurt(float realAtk) {
    const float full = HeroUserHelper::GetHp();
    // Full health is checked here because it divides below. From 50 of 200, a loss of 30 leaves 20
    // and answers 0.1; an attack of 0 or less costs 1.
    if (!BattleStatus::IsRunning() || full <= 0) return 0;
    const float loss = realAtk > 0 ? realAtk : 1;
    // Losses under 1, such as the cost of a stopped hit, show no number.
    if (loss >= 1) DamageFlashController::PushDamage(Position() + DamageNumberPlace, loss, Palette::Vermilion);
    HeroUser::UpdateCurrentHp(std::max(HeroUser::CurrentHp() - loss, 0.f));
    DisplayProgressBar();
    return HeroUser::CurrentHp() / full;
}

void PlayerController::AddCurHP(AddHpType type, float rateValue) {
    // This rescue adds a fixed 3, without the multiplier, the healed hook or the sparkle.
    if (type == AddHpType::MadWarrior) {
        HeroUser::AddCurrentHp(MadWarriorHp);
        return DisplayProgressBar();
    }
    const bool isByWeapon = type == AddHpType::WeaponYYD || type == AddHpType::WeaponDLH;
    if (isByWeapon && GetHpProgressValue() >= NearlyFull)
        return BattleLog::Info("当前满血:{0} 来源:{1}", GetHpProgressValue(), type);
    if (type == AddHpType::Chicken) AbilityHooks::chickenEaten();
    // The multiplier can raise a heal but not lower it: 0.8 counts as 1.
    const float amount = PlainHeal(type, rateValue) * std::max(HeroUserHelper::GetRealRcvr(), 1.f);
    AbilityHooks::healed(type, amount);
    DamageFlashController::PushHeroHp(Transform(), Position() + HealNumberPlace, amount);
    HeroUser::AddCurrentHp(amount);
    PlayHpParticle();
    DisplayProgressBar();
}

void PlayerController::OnRevive(float value) {
    MonstersHelper::DestoryAllEnemy();
    HeroUser::Revive(value);
    ScreenHooks::showOffer();
    DisplayProgressBar();
    PlayHpParticle();
    if (const Ref<BaseHeroBlock> boss = MonsterHooks::boss()) boss->SetAttackTime(BossRetreat);
}

float PlayerController::GetHpProgressValue() { return Clamp01(HeroUser::CurrentHp() / HeroUserHelper::GetHp()); }

void PlayerController::DisplayProgressBar(float value) {
    if (!instance) return;
    instance->progressBar->DisplayHero(value);
    instance->tx_info->text = Format("{0:N0}%", value * 100);
}

void PlayerController::PlayHpParticle() {
    if (instance) instance->particleHP->Play();
}

void PlayerController::DisplayBlood() {
    if (!instance) return;
    instance->particleBlood->Play();
    // The figure is tested first, so nothing is taken from the ration when there is nobody to
    // flash.
    if (instance->player && flashes.Take()) instance->player->figure->Flash(Palette::Vermilion);
}

// Each block gets one more damage than the health it has left. The boss is told by its object's
// tag.
void PlayerController::OnCharacterBomb() {
    for (const Ref<BaseHeroBlock> &block : MonstersHelper::BlocksAroundHero(CharacterBombRadius))
        if (block && block->object->tag != AppConstant::TagBoss)
            block->GetHurt(block->hp + 1, CharacterBombRecoil, HurtType::Empty);
}

}  // namespace Orvane::Game::Lumbrell::Hero
