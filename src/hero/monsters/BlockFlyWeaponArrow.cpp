/*
 * Flies an arrow in two stages: an aimed way to where the hero stood at the shot, then straight on
 * along dir until its life is over. Shooting sets up both and must come before the first Fly.
 * Spent arrows go back to MonsterWeaponResController, so Shooting also resets life, death mark and
 * collider.
 */
#include "hero/monsters/BlockFlyWeaponArrow.h"

#include "engine/time.h"
#include "engine/tween.h"
#include "foundation/assets/BombEffects.h"
#include "hero/battle/MonstersHelper.h"
#include "hero/battle/PlayerController.h"
#include "hero/battle/SoundController.h"
#include "hero/monsters/MonsterWeaponResController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BlockFlyWeaponArrow, "Hero.BlockFlyWeaponArrow");

namespace {

constexpr float LobDistance = 3, LowestArc = 1, HighestArc = 2;
constexpr float LeastVolume = 0.1f, MostVolume = 0.6f;

}  // namespace

void BlockFlyWeaponArrow::Shooting(const Ref<BaseHeroBlock> &archer) {
    shooter = archer;
    start = Position();
    target = PlayerController::Position();
    dir = (target - start).Normalised();
    isAuroRuning = Distance(start, target) < LobDistance;
    arc = isAuroRuning ? 0 : Random::Range(LowestArc, HighestArc);
    // A distance of 10 at speed 5 takes 2 seconds. At distance 0 the aimed stage is skipped, so
    // Fly never divides by zero.
    aimedSeconds = Distance(start, target) / Speed();
    lifeTime = 0;
    isDeath = false;
    cd2d->SetEnabled(true);
    Launch(start, AngleOf(dir));
    MonstersHelper::SetIgnoreParent(object);
    SoundController::PlayArrow(Random::Range(LeastVolume, MostVolume));
}

Vec2 BlockFlyWeaponArrow::OnAimedWay(float share) const {
    // This easing draws back a little before the start and shoots a little past the target.
    if (isAuroRuning) return Lerp(start, target, Eased(Ease::InOutBack, share));
    // The added height is 0 at both ends and arc at the middle: with an arc of 2, a quarter of the
    // way is raised by 1.5.
    return Lerp(start, target, share) + Vec2{0, 4 * arc * share * (1 - share)};
}

void BlockFlyWeaponArrow::Fly() {
    lifeTime += Time::Delta();
    if (lifeTime >= td) return Died();
    const bool isAimed = lifeTime < aimedSeconds;
    // Happens once, as it sets isAuroRuning; an arrow shot from nearby has that from the start and
    // does not burst here.
    if (!isAimed && !isAuroRuning) ShootingCompleted(target);
    const Vec2 before = Position();
    const Vec2 next = isAimed ? OnAimedWay(lifeTime / aimedSeconds) : before + dir * (Speed() * Time::PhysicsSeconds);
    // A straight arrow keeps to dir, because the easing first moves it backwards and would turn
    // its point round.
    Launch(next, AngleOf(isAuroRuning ? dir : next - before));
}

void BlockFlyWeaponArrow::ShootingCompleted(Vec3 end) {
    isAuroRuning = true;
    aimedSeconds = 0;
    BombEffects::GetBombEffect(0, end);
}

bool BlockFlyWeaponArrow::GetHurt(float, float, HurtType) {
    // A hit destroys the arrow for good, so it does not return for another flight.
    Destroy(object);
    return true;
}

void BlockFlyWeaponArrow::Died() {
    if (!std::exchange(isDeath, true)) MonsterWeaponResController::Recycle(this);
}

}  // namespace Orvane::Game::Lumbrell::Hero
