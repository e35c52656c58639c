/*
 * Carries an attacker from its first frame to its removal. Damage comes in through GetHurt; a
 * deadly hit leads to Die and on to Clean, and the kind's row decides which of the two pays the
 * player. The fights are routines that strike until their reference to the opponent turns empty,
 * and then call DisplayGoal, which takes up the road again.
 */
#include "defence/units/BaseEnemy.h"

#include "data/player/EmpUser.h"
#include "defence/battle/EnemysController.h"
#include "defence/battle/RewardsInfoController.h"
#include "defence/board/chain/Character.h"
#include "defence/board/guides/Guide.h"
#include "defence/units/Arena.h"
#include "defence/units/BlockGate.h"
#include "defence/units/CharacterEffectController.h"
#include "defence/units/SoliderController.h"
#include "empire/army/DefenseLevel.h"
#include "empire/army/Families.h"
#include "engine/format.h"
#include "engine/tween.h"
#include "foundation/assets/DeathEffectController.h"
#include "foundation/assets/ResourcesController.h"
#include "foundation/ui/AudioController.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(BaseEnemy, "Defence.BaseEnemy");

namespace {
constexpr float TileDamage = 10000, BarrierDamage = 1, SecondsUntilListed = 1, SecondsBetweenBlows = 0.7f;
constexpr float SecondsPerBlowAtGate = 1, SecondsPerBlowAtWorker = 0.2f, SecondsPerBlowAtGoods = 0.5f;
constexpr int PerCentThatTalk = 4;
}  // namespace

// ---- Life

void BaseEnemy::FirstFrame() {
    Appear();
    if (Arena::Current().isDefence) After(SecondsUntilListed, [this] { EnemysController::AddEnemy(this); });
}

// The scale must be drawn before ScaleRoot uses it; a kind whose highest scale is 0 keeps the one
// it has. The pace of 1 replaces the default of 0.5, so a subclass has to set its own afterwards.
void BaseEnemy::Appear() {
    BaseSoldier::FirstFrame();
    TakeCellFromPosition();
    root->SetLocalPosition({0, 0, float(SoliderController::SortingZCloseEnemy())});
    _move_speed = 1;
    animator->unscaled = true;
    const EnemyKind &kind = Kind();
    if (kind.scale.high > 0) scale = kind.scale.Draw();
    ScaleRoot();
    ShowName(kind.label.empty() ? title : Format(kind.label, Random::Range(1, 3), hp, atk));
    if (weapon) weapon->picture = ResourcesController::GetHammer(-1);
}

// True tells the striker to let go, so a kind that is safe with its loot answers true although it
// lives. An arrow-proof kind turns away bolts as well, before any factor is drawn. Other hits by
// bolts or stones are scaled by a factor drawn anew each time.
bool BaseEnemy::GetHurt(float value, BlockPropType subType) {
    const EnemyKind &kind = Kind();
    if (IsDestroyed() || (type == BlockType::EMPTY && kind.isSafeWithLoot)) return true;
    const bool isBolt = Families::Crossbows.Has(subType);
    if (kind.isArrowProof && (isBolt || subType == BlockPropType::WeaponArrow)) return false;
    if (isBolt) value *= kind.fromBolts.Draw();
    if (Families::StoneCannons.Has(subType)) value *= kind.fromStones.Draw();
    if (!DiesOf(value)) return false;
    Die();
    return true;
}

// The effect is shown while the object still exists. Clean pays for the kinds that this method
// skips, so that one death pays once.
void BaseEnemy::Die() {
    DeathEffectController::Display(object);
    if (!Kind().paysOnLeaving) Pay();
    if (sub_type == BlockPropType::AnimalDog) DefenseLevel::SetDog(DefenseLevel::Dog() + 1);
    Clean();
}

void BaseEnemy::Clean() {
    if (IsDestroyed()) return;
    if (Kind().criesOut) AudioController::PlayDeaths();
    if (Kind().paysOnLeaving) Pay();
    Arena::Current().remove(this);
}

// For Strength the drawn gold is multiplied by the mean of attack and original health: gold 2,
// attack 10 and health 30 give 2 * 20 = 40. Outside a defence nothing is paid.
void BaseEnemy::Pay() {
    if (!Arena::Current().isDefence) return;
    const EnemyKind &kind = Kind();
    float gold = kind.gold.Draw();
    if (kind.worth == EnemyKind::Worth::Attack) gold *= atk;
    if (kind.worth == EnemyKind::Worth::Strength) gold *= (atk + hp_original) / 2;
    RewardsInfoController::Display(Position(), gold, Random::Range(3.f, 5.f), 1);
}

// ---- Guards

void BaseEnemy::SetGuarder(const Ref<BaseBlock> &guarder) {
    if (!_guarder || !Kind().keepsFirstGuard) _guarder = guarder;
    if (!attackdialog.empty() && Random::Range(0, 100) < PerCentThatTalk) Show(std::exchange(attackdialog, {}));
}

// The guard is tested again after each wait, since he may have fallen to another meanwhile. His
// attack is read before he is struck, because the blow may destroy him. No blow falls while a
// guide is shown.
Routine BaseEnemy::WaittinForFightingGuarder(DirectionType towards) {
    PlayAttack(towards);
    while (_guarder) {
        co_await Random::Range(0.2f, 0.5f);
        if (!_guarder || Guide::IsAnyShown()) continue;
        const float answer = _guarder->atk;
        _guarder->GetHurt(atk * EmpUser::speedX, sub_type);
        GetHurt(answer, BlockPropType::PeopleGuarder);
        co_await SecondsBetweenBlows;
    }
    DisplayGoal({}, {});
}

void BaseEnemy::StrikeGuard() {
    if (_guarder) _guarder->GetHurt(atk, sub_type);
}

// ---- What stands in the way

Routine BaseEnemy::Batter(Ref<BaseBlock> victim, Path step, float seconds, std::function<void()> blow) {
    // The walk is stopped first, or the running step would go on during the fight. A guide on show
    // skips the blow but not the wait. The same step is handed back at the end, so its cell is
    // examined again.
    Tweens::Kill(Ref(object));
    co_await 0.1f;
    PlayAttack(pre_path.direction);
    while (victim) {
        if (!Guide::IsAnyShown()) blow();
        co_await seconds;
    }
    DisplayGoal({}, step);
}

Routine BaseEnemy::WaittingForFightingGate(Ref<BaseBlock> gate, Path step) {
    return Batter(gate, step, SecondsPerBlowAtGate, [this, gate] {
        const float answer = gate->atk;
        gate->Get<BlockGate>()->Attak();
        gate->GetHurt(atk, sub_type);
        GetHurt(answer, BlockPropType::Gate);
    });
}

Routine BaseEnemy::WaittingForFightingWorker(Path step, Ref<BaseBlock> worker) {
    return Batter(worker, step, SecondsPerBlowAtWorker, [this, worker] {
        ++worker->sign_num;
        worker->GetHurt(atk, sub_type);
    });
}

Routine BaseEnemy::WaittingForFightingDestory(Path step, Ref<BaseBlock> block) {
    return Batter(block, step, SecondsPerBlowAtGoods, [this, block] {
        if (block->type == BlockType::CHARACTER) Burst(pre_path.direction, block->Position());
        else block->GetHurt(atk, block->sub_type);
    });
}

void BaseEnemy::KillSelf(const Path &step, const Ref<BaseBlock> &character) {
    Tweens::Kill(Ref(object));
    PlayAttack(step.direction);
    // The tile may be gone when the second is over; then only its animation is left out, and the
    // enemy still bursts.
    After(1, [this, character, towards = step.direction] {
        if (character) character->Get<Character>()->PlayAnim();
        AudioController::PlayJump(10);
        Burst(towards, Position());
    });
}

// Death by a tile is plain damage of 10000, so it takes the usual way through GetHurt, with reward
// and removal.
void BaseEnemy::Burst(DirectionType towards, Vec2 place) {
    CharacterEffectController::Play(towards, place);
    GetHurt(TileDamage, BlockPropType::Character);
}

void BaseEnemy::OnBarrier(const Ref<BaseBlock> &block) {
    constexpr BlockPropType Nail = BlockPropType::WeaponBarrierNail;
    if (block->sub_type != BlockPropType::WeaponBarrier && block->sub_type != Nail) return;
    After(0.5f, [this, block] {
        GetHurt(BarrierDamage, Nail);
        if (block) block->GetHurt(BarrierDamage, Nail);
    });
}

// ---- Swings

PeopleStatus BaseEnemy::GetPeopleStatusFromDirection(DirectionType towards) {
    // Counts on the four straight directions standing together in the enum, from Top to Right.
    const bool isStraight = towards >= DirectionType::Top && towards <= DirectionType::Right;
    return isStraight ? Facing::StatusOf(Facing::Action::Sword, towards) : PeopleStatus::Empty;
}

void BaseEnemy::PlayAttack(DirectionType towards) {
    PlayAnimator(GetPeopleStatusFromDirection(towards), Random::Range(0.8f, 2.f));
}

// Only Scuffle and Brawl get as far as a clash, of 5 or 20, and fall back to idle without a
// target.
void BaseEnemy::OnSword() {
    using enum EnemyKind::Swing;
    const EnemyKind::Swing swing = Kind().swing;
    if (swing == Heard || (swing == SeldomHeard && Random::Range(0, 10) == 0))
        AudioController::PlaySwords(Random::Range(0.2f, 0.6f));
    if (swing != Scuffle && swing != Brawl) return;
    if (swing == Brawl) AudioController::PlayBattlefield(10);
    Clash(swing == Brawl ? 20 : 5);
    if (!target) PlayIdle();
}

}  // namespace Orvane::Game::Lumbrell::Defence
