/*
 * Decides what a touch on the hero does, and carries a hit through to his death or rescue. The
 * collider's tag picks the answer; one without a special tag is taken for an enemy if it belongs
 * to a block. Attacks and fences meet in Suffer, which asks the abilities, has PlayerController
 * take the health and calls Die when none is left. Treasure boxes go another way: a touch pauses
 * the battle and queues the box, and Frame opens the queue one box at a time as RemoveTreasureBox
 * takes the finished ones out.
 */
#include "hero/battle/PlayerBeAttackedHelper.h"

#include "engine/time.h"
#include "foundation/assets/BlockFormationFrame.h"
#include "foundation/util/AppConstant.h"
#include "hero/battle/BaseHeroDialogController.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/BlockDroppedBoxItem.h"
#include "hero/battle/DroppedController.h"
#include "hero/battle/FollowCamera.h"
#include "hero/battle/GameController.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/battle/PlayerController.h"
#include "hero/battle/SoundController.h"
#include "hero/battle/UICharacterController.h"
#include "hero/data/BattleLog.h"
#include "hero/data/HeroDevelopmentMaster.h"
#include "hero/data/HeroUserHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(PlayerBeAttackedHelper, "Hero.PlayerBeAttackedHelper");

namespace {

constexpr float TreasureBoxSeconds = 1, SafeSeconds = 2, MadWarriorShieldSeconds = 3;
// What a hit costs that the defences have stopped, and the attacker's recoil after a plain and after such a hit.
constexpr float LeastDamage = 0.2f, Recoil = 0.1f, BlockedRecoil = 0.2f;
constexpr float OpeningBlow = 99999;
constexpr float GrapeShare = 0.2f, GrapeLingers = 0.5f;

// Breaks a box open.
void OpenBox(Collider &other) {
    other.SetEnabled(false);
    if (const Ref<BaseHeroBlock> box = BaseHeroBlock::Of(other)) box->GetHurt(OpeningBlow, 0, HurtType::Empty);
}

// Eats a healing grape.
void EatGrape(Collider &other) {
    // Turned off at once, so the grape can't heal again in the half second before it is destroyed.
    other.SetEnabled(false);
    PlayerController::AddCurHP(AddHpType::HealingGrape, GrapeShare);
    Destroy(other.object, GrapeLingers);
}

// Picks up an idiom's character.
void TakeCharacter(Collider &other) {
    other.SetEnabled(false);
    UICharacterController::PushCharacter(other.object);
}

// Is attacked by whatever block the collider belongs to; a shot touches only once.
void MeetEnemy(Collider &other) {
    const Ref<BaseHeroBlock> enemy = BaseHeroBlock::Of(other);
    if (!enemy) return;
    if (enemy->type == HeroBlockType::MonsterBullet) other.SetEnabled(false);
    PlayerBeAttackedHelper::BeAttacked(*enemy);
}

}  // namespace

void PlayerBeAttackedHelper::Created() {
    SceneSingleton::Created();
    // The flag is static and outlives the scene, so without this a revive's safety could carry
    // over from the last battle.
    isReceiveHurt = true;
}

void PlayerBeAttackedHelper::Frame() {
    treasureBoxTime += Time::Delta();
    if (treasureBoxTime >= TreasureBoxSeconds) OpenNextBox();
    if (isReceiveHurt) return;
    receive_num += Time::Delta();
    if (receive_num < SafeSeconds) return;
    // The count must start from zero for the next revive; left as it is, that safety would end in
    // its first frame.
    receive_num = 0;
    isReceiveHurt = true;
}

void PlayerBeAttackedHelper::BeAttackedColliderProcess(Collider &other) {
    using Tags = AppConstant;
    const std::string &tag = other.Tag();
    // While the battle stands still a touch is dropped, not kept for later.
    if (!BattleStatus::IsRunning() || tag == Tags::TagWall) return;
    if (tag == Tags::TagFrame) MonsterHooks::resetMap();
    else if (tag == Tags::TagDroppedExp || tag == Tags::TagDroppedBoxItem) DroppedController::Collected(other);
    else if (tag == Tags::TagArrowBomb) MonsterHooks::explodeArrow(other.object, PlayerController::Position());
    else if (tag == Tags::TagTreasureBox) OnColliderTreasureBox(other);
    else if (tag == Tags::TagHeroBlockFrame) TouchFence(other);
    else if (tag == Tags::TagHeroMagicBox || tag == Tags::TagDroppedBox) OpenBox(other);
    else if (tag == Tags::TagHealingGrape) EatGrape(other);
    else if (tag == Tags::TagCharacter) TakeCharacter(other);
    else MeetEnemy(other);
}

void PlayerBeAttackedHelper::TouchFence(const Collider &other) {
    const Ref<BlockFrame> fence = other.object->GetAbove<BlockFrame>();
    if (!fence) return;
    fence->Display();
    if (!IsSafe()) Suffer(fence->atk, HeroBlockType::Frame, HeroBlockSubType::BlockFrame);
}

void PlayerBeAttackedHelper::BeAttacked(BaseHeroBlock &enemy) {
    if (!BattleStatus::IsRunning()) return;
    // Noted before the safety check, so a monster whose hit passes him by is still reported as an
    // attacker.
    MonstersHelper::AddAttacker(&enemy);
    if (IsSafe()) return;
    enemy.SetAttackTime(Recoil);
    if (enemy.type == HeroBlockType::MonsterBullet) enemy.Clean(false, HurtType::Empty);
    // When the defences stop the hit, the attacker's time rises from 0.1 to at least 0.2; a longer
    // one set meanwhile stays.
    if (Suffer(enemy.atk, enemy.type, enemy.subType)) enemy.SetAttackTime(std::max(enemy.attackTime, BlockedRecoil));
}

bool PlayerBeAttackedHelper::IsSafe() {
    if (!isReceiveHurt) BattleLog::Info("复活回来,无敌2秒");
    else if (AbilityHooks::isInvincible()) BattleLog::Info("无敌护盾！");
    else if (AbilityHooks::isLongDefenseShield()) BattleLog::Info("巨鳄护腕护盾免伤害！");
    else return false;
    return true;
}

bool PlayerBeAttackedHelper::Suffer(float attack, HeroBlockType type, HeroBlockSubType subType) {
    const float damage = AbilityHooks::damageTaken(HeroUserHelper::GetRealDamage(attack), type, subType);
    // An ability may have ended the battle meanwhile, and a battle that stands still reports no health.
    if (!BattleStatus::IsRunning()) return false;
    // Damage of 0 or less still costs 0.2 health, so even a stopped hit can be his last. A share
    // of 0 means that his health is gone.
    if (PlayerController::PlayerGetHurt(damage > 0 ? damage : LeastDamage) > 0) PlayBeAttackedEffect();
    else Die();
    return damage <= 0;
}

void PlayerBeAttackedHelper::Die() {
    // The talent is asked first, so a revive isn't used up while it applies. He gets a little
    // health and a shield, and the effect of a hit is skipped.
    if (HeroDevelopmentMaster::IsMadWarrior()) {
        PlayerController::AddCurHP(AddHpType::MadWarrior, 0);
        return AbilityHooks::raiseInvincibleShield(MadWarriorShieldSeconds);
    }
    // The answer is the share of health to come back with; at 0 or less there is no revive, and
    // the run fails.
    if (const float share = AbilityHooks::useRevive(); share > 0) PlayerController::OnRevive(share);
    else GameController::SetStatus(GameStatus::GameoverFailed);
    PlayBeAttackedEffect();
}

void PlayerBeAttackedHelper::PlayBeAttackedEffect() {
    FollowCamera::Shake();
    PlayerController::DisplayBlood();
    SoundController::PlayHurt();
}

void PlayerBeAttackedHelper::OnColliderTreasureBox(Collider &other) {
    const Ref<BaseHeroBlock> box = BaseHeroBlock::Of(other);
    // This check, and switching the collider off below, keep a box from being queued twice.
    if (!instance || !box || !other.IsEnabled()) return;
    other.SetEnabled(false);
    GameController::SetStatus(GameStatus::Pause);
    instance->treasureBoxes.push_back(box);
}

void PlayerBeAttackedHelper::RemoveTreasureBox(const Ref<BaseHeroBlock> &box) {
    if (!instance) return;
    std::erase(instance->treasureBoxes, box);
    instance->treasureBoxTime = 0;
}

void PlayerBeAttackedHelper::OpenNextBox() {
    treasureBoxTime = 0;
    std::erase(treasureBoxes, nullptr);
    // The front box stays in the list while it is open; comparing it with openedBox keeps its
    // Display from being called again at the next look a second later.
    if (treasureBoxes.empty() || treasureBoxes.front() == openedBox || BattleStatus::IsOver()) return;
    // Claiming a treasure would close an offer that is open under it.
    if (BaseHeroDialogController::IsAnyOpen()) return;
    openedBox = treasureBoxes.front();
    openedBox->Display();
}

}  // namespace Orvane::Game::Lumbrell::Hero
