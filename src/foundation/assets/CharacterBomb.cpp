/*
 * Flies one bomb along a curve and lets it explode; a bomb with a target then returns to the pool
 * and reports its damage, one sent to a point is destroyed.
 */
#include "foundation/assets/CharacterBomb.h"

#include "engine/time.h"
#include "engine/tween.h"
#include "foundation/ModeHooks.h"
#include "foundation/assets/BombEffects.h"
#include "foundation/assets/CharacterBombController.h"
#include "foundation/ui/AudioController.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(CharacterBomb, "Defence.CharacterBomb");

namespace {
constexpr int FirstRisingIndex = 2;
constexpr float LeastBend = 0.5f, MostBend = 3, SpraySpeed = 8, SecondsAfterBurst = 0.2f;
}  // namespace

void CharacterBomb::MoveToTarget(int index, const Ref<Component> &target, float atk, float tm) {
    if (!target) return CharacterBombController::RecycleBomb(object);
    // The place is copied at launch: a target that moves on is not followed, and the landing needs
    // only the place and the damage.
    const Vec3 end = target->Position();
    const float height = Random::Range(LeastBend, MostBend);
    Fly(end, {0, index < FirstRisingIndex ? -height : height}, tm, [this, end, atk] {
        CharacterBombController::RecycleBomb(object);
        ModeHooks::characterBombLanded(end, atk);
    });
}

void CharacterBomb::MoveToTarget(Vec3 end) {
    Fly(end, {Random::Range(-MostBend, MostBend), 0}, SpraySpeed, [this] { Destroy(object, SecondsAfterBurst); });
}

void CharacterBomb::Fly(Vec3 end, Vec2 bend, float speed, std::function<void()> arrived) {
    const Vec2 start = Position().xy();
    const Vec3 middle((start + end.xy()) / 2 + bend);
    // The time comes from the straight way. From (0, 0) to (8, 0) with bend (0, 2) and speed 8,
    // the bomb passes (4, 2) and takes 1 second.
    Tweens::Path(object, {middle, end}, Distance(start, end.xy()) / speed).Done([end, arrived = std::move(arrived)] {
        AudioController::PlayExplosions();
        BombEffects::GetBombEffect(Random::Range(0, 2), end);
        arrived();
    });
}

}  // namespace Orvane::Game::Lumbrell::Defence
