#include "lucky/fight/Fighter.h"

#include "data/player/EmpUser.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

enum class Side { Same, Left, Right };

struct Pose {
    PeopleStatus status;
    std::string_view trigger;
    Side side = Side::Same;
};

constexpr std::string_view Strike = "sword_side";
constexpr Pose poses[] = {
    {PeopleStatus::IdleSide, "idle_side"},
    {PeopleStatus::IdleLeft, "idle_side", Side::Left},
    {PeopleStatus::IdleRight, "idle_side", Side::Right},
    {PeopleStatus::BowLeft, "bow_side", Side::Left},
    {PeopleStatus::BowRight, "bow_side", Side::Right},
    {PeopleStatus::SwordLeft, Strike, Side::Left},
    {PeopleStatus::SwordRight, Strike, Side::Right},
    {PeopleStatus::WalkLeft, "walk_side", Side::Left},
    {PeopleStatus::WalkRight, "walk_side", Side::Right},
    {PeopleStatus::Play, "play"},
    {PeopleStatus::Shoot, "shoot"},
    {PeopleStatus::Clean, "clean"},
};

}  // namespace

void Fighter::InitData(float health, float attack) {
    InitHp(health);
    atk = attack;
}

float Fighter::Damage(float value) {
    if (IsDestroyed()) return 0;
    if (currentHp == Unset) currentHp = hp;
    currentHp = std::max(currentHp - value, 0.f);
    return currentHp;
}

float Fighter::GetZ() {
    constexpr int Nearest = 10, Beyond = 800;
    return float(Random::Range(Nearest, Beyond));
}

void Fighter::PlayAnimator(PeopleStatus pose, float rate) {
    if (isFrozen) return;
    const bool isNew = std::exchange(status, pose) != pose;
    const auto row = std::ranges::find(poses, pose, &Pose::status);
    if (row == std::end(poses) || (row->trigger == Strike && !isNew)) return;
    if (row->side != Side::Same) Face(row->side == Side::Right);
    if (row->trigger == Strike) Lunge();
    PlayAnimatorTrigger(row->trigger, rate);
}

void Fighter::Face(bool toRight) {
    isToRight = toRight;
    if (tf_root) tf_root->SetLocalScale({toRight ? scale : -scale, scale, scale});
}

void Fighter::Lunge() {
    constexpr float Shortest = 0.1f, Longest = 0.4f, Sway = 0.2f;
    const float reach = Random::Range(Shortest, Longest);
    object->Translate({isToRight ? reach : -reach, Random::Range(-Sway, Sway), 0});
}

void Fighter::PlayAnimatorTrigger(std::string_view trigger, float rate) {
    if (isFrozen || !animator) return;
    animator->speed = EmpUser::speed_scale_enemy * rate;
    animator->Fire(trigger);
}

void Fighter::OnAnimition(bool play) {
    constexpr float Seconds = 6, Strength = 0.15f, Randomness = 20;
    constexpr int Vibrato = 2;
    Tweens::Kill(object);
    object->SetLocalScale({1, 1, 1});
    if (play) Tweens::ShakeScale(object, Seconds, {Strength, Strength, Strength}, Vibrato, Randomness);
}

void Fighter::BeAttack() {
    if (bodyEffect) bodyEffect->BeAttack(0);
}

void Fighter::BeFrozen(float duration) {
    constexpr float UsualSeconds = 3;
    if (!bodyEffect) return;
    isFrozen = true;
    if (animator) animator->speed = 0;
    bodyEffect->OnFrozen(duration > 0 ? duration : UsualSeconds, [self = Ref(this)](bool) {
        if (!self) return;
        self->isFrozen = false;
        if (self->animator) self->animator->speed = 1;
    });
}

}  // namespace Orvane::Game::Lumbrell::Lucky
