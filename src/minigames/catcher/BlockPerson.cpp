/*
 * Lets the figures of the board walk, strike and die. A hit is scaled and passed to Damage, and a
 * deadly one leads to the death effect and then to Clean. A walk is a tween that starts the
 * walking clip only when it is over. The sword's clip calls back into OnSword, which adds the
 * sounds and the dust.
 */
#include "minigames/catcher/BlockPerson.h"

#include "data/player/EmpUser.h"
#include "engine/time.h"
#include "engine/tween.h"
#include "foundation/assets/DeathEffectController.h"
#include "foundation/ui/AudioController.h"
#include "minigames/frame/PieceLook.h"

namespace Orvane::Game::Lumbrell::Catcher {

COMPONENT_NAMED(BlockSoldier, "Catcher.BlockSoldier");

namespace {

// The walk that goes in a direction; Empty for all but the four straight ones.
PeopleStatus WalkTowards(DirectionType direction) {
    switch (direction) {
    case DirectionType::Top: return PeopleStatus::WalkUp;
    case DirectionType::Bottom: return PeopleStatus::WalkDown;
    case DirectionType::Left: return PeopleStatus::WalkLeft;
    case DirectionType::Right: return PeopleStatus::WalkRight;
    default: return PeopleStatus::Empty;
    }
}

}  // namespace

void BlockPerson::FirstFrame() {
    BaseBlock::FirstFrame();
    tf_root->SetLocalScale({scale, scale, scale});
}

bool BlockPerson::GetHurt(float value, BlockPropType) {
    // A figure that is already destroyed answers true and takes no second hit, so the death effect
    // is not shown twice.
    if (IsDestroyed()) return true;
    // What Damage answers decides: above 0 the figure lives on, at 0 or below it dies.
    if (Damage(EmpUser::speedX * value) > 0) return false;
    DeathEffectController::Display(object);
    Clean();
    return true;
}

void BlockPerson::PlayMoving(const Path &path) {
    constexpr float Sway = 0.1f, Seconds = 1;
    const PeopleStatus walk = WalkTowards(path.direction);
    Vec3 goal{float(path.x), float(path.y), 0};
    // The sway lies across the walk: going up to (3, 4) ends at y 4 and at an x between 2.9 and
    // 3.1.
    if (walk == PeopleStatus::WalkUp || walk == PeopleStatus::WalkDown) goal.x += Random::Range(-Sway, Sway);
    if (walk == PeopleStatus::WalkLeft || walk == PeopleStatus::WalkRight) goal.y += Random::Range(-Sway, Sway);
    Tweens::Move(object, goal, Seconds).Ease(Ease::Linear).Done([self = Ref(this), walk] {
        self->object->SetLocalScale({1, 1, 1});
        if (walk != PeopleStatus::Empty) self->PlayAnimator(walk, 1);
    });
}

void BlockPerson::OnSword() {
    constexpr int Crowd = 10, StrokesForOneClash = 20;
    constexpr Vec3 ToTheFeet{0, -0.5f, 0};
    AudioController::PlayBattlefield(Crowd);
    // About one stroke in twenty raises dust and the clash of swords.
    if (Random::Range(0, StrokesForOneClash) == StrokesForOneClash - 1) {
        Puzzles::PlayDust(Position() + ToTheFeet);
        AudioController::PlaySwords(Random::Range(0.2f, 0.6f));
    }
    if (!target) PlayIdle();
}

void BlockSoldier::FirstFrame() {
    BlockPerson::FirstFrame();
    PlayAnimator(PeopleStatus::IdleRight, 1);
}

}  // namespace Orvane::Game::Lumbrell::Catcher
