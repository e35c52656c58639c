/*
 * Gives figures their poses and hit points. PlayAnimator looks a status up in Poses, mirrors or
 * moves the figure, records status and facing, and then fires the trigger. GetHurt scales a hit by
 * EmpUser::speedX, Damage subtracts it and updates the bar, and Clean removes the figure when
 * nothing is left.
 */
#include "minigames/catcher/BaseBlock.h"

#include "data/player/EmpUser.h"
#include "engine/time.h"
#include "engine/tween.h"
#include "foundation/assets/ResourcesController.h"

namespace Orvane::Game::Lumbrell::Catcher {

namespace {

using enum PeopleStatus;

// Ties a status to its clip, its facing and the pose it comes to rest in.
struct Pose {
    PeopleStatus status;
    const char *trigger;
    DirectionType facing;
    // What it becomes when the figure stands still.
    PeopleStatus idle;
    // Whether asking for it again, while it lasts, does nothing.
    bool once = false;
    // The figure lunges to a random point of this area around it.
    Area lunge{};
};

// Left and right share a side clip, which PlayAnimator mirrors. A status has one row at most,
// because the search stops at the first match.
constexpr Pose Poses[] = {
    {Cheer, "cheer", DirectionType::Bottom, Empty, true},
    {IdleDown, "idle_down", DirectionType::Bottom, IdleDown},
    {IdleUp, "idle_up", DirectionType::Bottom, IdleUp},
    {IdleLeft, "idle_side", DirectionType::Left, IdleLeft},
    {IdleRight, "idle_side", DirectionType::Right, IdleRight},
    {BowDown, "bow_down", DirectionType::Bottom, IdleDown},
    {BowUp, "bow_up", DirectionType::Top, IdleUp},
    {BowLeft, "bow_side", DirectionType::Left, IdleLeft},
    {BowRight, "bow_side", DirectionType::Right, IdleRight},
    {SwordUp, "sword_up", DirectionType::Top, IdleUp, false, {-0.3f, 0.2f, 0.3f, 0.4f}},
    {SwordDown, "sword_down", DirectionType::Bottom, IdleDown, false, {-0.3f, -0.4f, 0.3f, -0.2f}},
    {SwordLeft, "sword_side", DirectionType::Left, IdleLeft, true, {-0.4f, -0.2f, -0.1f, 0.2f}},
    {SwordRight, "sword_side", DirectionType::Right, IdleRight, true, {0.1f, -0.2f, 0.4f, 0.2f}},
    {WalkUp, "walk_up", DirectionType::Top, IdleUp},
    {WalkDown, "walk_down", DirectionType::Bottom, IdleDown},
    {WalkLeft, "walk_side", DirectionType::Left, IdleLeft},
    {WalkRight, "walk_side", DirectionType::Right, IdleRight},
};

// The row of a status; those without one have no clip and face down.
Pose PoseOf(PeopleStatus status) {
    const auto found = std::ranges::find(Poses, status, &Pose::status);
    return found != std::end(Poses) ? *found : Pose{status, "", DirectionType::Bottom, Empty};
}

}  // namespace

// A field of 0 starts as 1, so the full health that ShowBar divides by is positive.
void BaseBlock::FirstFrame() { InitHp(std::max(hp, 1.f)); }

void BaseBlock::Clean() {
    StopAll();
    Destroy(object);
}

bool BaseBlock::GetHurt(float value, BlockPropType) {
    // With speedX at 2, a hit of 3 takes 6 points. A destroyed figure is left alone.
    if (!IsDestroyed() && Damage(EmpUser::speedX * value) <= 0) Clean();
    return true;
}

float BaseBlock::Damage(float value) {
    if (IsDestroyed()) return 0;
    // A hit can come before InitHp has run; the points held just before it then count as full
    // health.
    if (hp_original == UnknownHp) hp_original = hp;
    hp -= value;
    if (hp > 0) ShowBar();
    else if (progressBar) progressBar->Hide();
    return hp;
}

void BaseBlock::ShowBar() {
    constexpr Vec3 BarPlace{0, 0.4f, 0};
    if (!progressBar) {
        progressBar = ResourcesController::GetProgressBar();
        progressBar->object->SetParent(tf_root);
        progressBar->object->SetLocalPosition(BarPlace);
        progressBar->Show(ProgressBarType::GREEN, 0);
    }
    // With 15 of 20 points left the bar shows 75.
    progressBar->Display(hp / hp_original * 100);
}

void BaseBlock::InitHp(float full) {
    hp = full;
    hp_original = full;
}

void BaseBlock::InitData(float full, float attack) {
    InitHp(full);
    atk = attack;
}

void BaseBlock::SetStatus(PeopleStatus value) {
    status = value;
    direction = PoseOf(value).facing;
}

void BaseBlock::PlayAnimator(PeopleStatus peopleStatus, float speed) {
    const Pose pose = PoseOf(peopleStatus);
    // Without this, asking for SwordLeft again would lunge again and push the figure further
    // along.
    if (pose.once && status == peopleStatus) return;
    // Up and down leave the scale alone, so the figure keeps its last mirroring.
    if (pose.facing == DirectionType::Left) tf_root->SetLocalScale({-scale, scale, scale});
    if (pose.facing == DirectionType::Right) tf_root->SetLocalScale({scale, scale, scale});
    // Only the sword rows have an area with a width; SwordRight moves the figure 0.1 to 0.4 to the
    // right.
    if (const Area &lunge = pose.lunge; lunge.Width() > 0)
        object->Translate({Random::Range(lunge.left, lunge.right), Random::Range(lunge.bottom, lunge.top)});
    SetStatus(peopleStatus);
    PlayAnimatorTrigger(pose.trigger, speed);
}

void BaseBlock::PlayAnimatorTrigger(const std::string &trigger, float speed) {
    constexpr int IgnoredRepeats = 4;
    if (trigger == _pre_trigger) {
        // The first call fires and the next four are ignored. The fourth of those forgets the
        // name, so the sixth call fires again.
        if (++_pre_trigger_count == IgnoredRepeats) _pre_trigger.clear();
        return;
    }
    _pre_trigger_count = 0;
    _pre_trigger = trigger;
    animator->speed = EmpUser::speed_scale_enemy * speed;
    // An empty trigger fires nothing but has replaced the remembered one, so the previous clip can
    // start again at once.
    if (!trigger.empty()) animator->Fire(trigger);
}

void BaseBlock::PlayIdle() {
    // Cheer and statuses without a row have Empty here and simply go on.
    if (const PeopleStatus idle = PoseOf(status).idle; idle != Empty) PlayAnimator(idle, 1);
}

void BaseBlock::OnAnimition(bool play) {
    constexpr float Seconds = 6, Strength = 0.15f, Randomness = 20;
    constexpr int Vibrato = 2;
    if (play) {
        Tweens::ShakeScale(object, Seconds, {Strength, Strength, Strength}, Vibrato, Randomness);
        return;
    }
    Tweens::Kill(object);
    // A wobble that is cut short leaves an uneven scale behind. Facing is not lost, since that
    // sits on tf_root.
    object->SetLocalScale({1, 1, 1});
}

}  // namespace Orvane::Game::Lumbrell::Catcher
