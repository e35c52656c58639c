// The weapons that find their own targets: seals, darts and rings.
#include <array>

#include "engine/time.h"
#include "hero/battle/Layers.h"
#include "hero/battle/PlayerController.h"
#include "hero/battle/SoundController.h"
#include "hero/weapons/BaseHeroWeaponController.h"
#include "hero/weapons/BlockWepon.h"
#include "hero/weapons/TargetQueue.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

// ---- 崆峒印: seals that home on the nearest monsters; at the super level a ring of straight ones, one a frame.

class WeaponKTYController : public BaseHeroWeaponController {
public:
    // A target for a seal that has lost its own.
    static Ref<Object> GetRandomEnemy(int num) {
        return randomEnemys.DropDead() ? nearestEnemys.Next(num) : randomEnemys.Next(num);
    }

private:
    static constexpr int Nearest = 2, ShotsForSound = 10;

    Routine Shoot(int count) override { return weapon->IsSuper() ? ShootRing(count) : ShootHoming(count); }
    NamedPool *Pool() const override { return weapon->IsSuper() ? &ObjectPool::Instance() : nullptr; }

    // Sends the seals after the two nearest monsters in turn.
    Routine ShootHoming(int count) {
        for (int seal = 0; seal < count; ++seal) {
            Release(weaponPrefab, {PlayerController::Position(), Volleys::Up})->flight->tf_target =
                nearestEnemys.Next(Nearest);
            co_await ShotGap;
        }
    }

    // Sweeps once around the hero.
    Routine ShootRing(int count) {
        for (const Launch &launch : Volleys::Ring({}, count, Volleys::Up)) {
            Release(weaponSuperPrefab, {PlayerController::Position(), launch.heading});
            if (Random::Range(0, ShotsForSound) == 0) SoundController::PlayShootting(Random::Range(0.1f, 0.6f));
            co_await NextFrame{};
        }
    }

    static inline TargetQueue nearestEnemys, randomEnemys;
};

// A seal ends with its first hit.
class BlockWeponKTY : public BlockWepon {
    static constexpr int Others = 16;
    static constexpr float FadeSeconds = 0.356f;

    void Fly() override {
        if (flight->course == Course::Homing && !flight->tf_target) {
            flight->tf_target = WeaponKTYController::GetRandomEnemy(Others);
            if (!flight->tf_target) return Died();
        }
        BlockWepon::Fly();
    }

    void Touch(const Ref<BaseHeroBlock> &target, bool counts) override {
        const bool hits = bool(target);
        BlockWepon::Touch(target, counts);
        if (hits && !isDeath) Died();
    }

    void Died() override {
        if (home) return BlockWepon::Died();
        isDeath = true;
        Tweens::AlphaAll(object, 0, FadeSeconds);
        Destroy(object, FadeSeconds);
    }
};

// ---- 断魂镖: darts that spring from one monster to the next.

class WeaponDHBController : public BaseHeroWeaponController {
    Routine Shoot(int count) override {
        Release(Volleys::Scatter(PlayerController::Position(), count));
        co_return;
    }
};

class BlockWeponDHB : public BlockWepon {
public:
    // Takes its first target; without one it keeps its random direction.
    void FirstFrame() override {
        BlockWepon::FirstFrame();
        TurnToNext();
    }

private:
    static constexpr int Nearest = 8;

    void Touch(const Ref<BaseHeroBlock> &target, bool counts) override {
        BlockWepon::Touch(target, counts);
        if (!isDeath && !TurnToNext()) flight->Aim(flight->Heading() + 180);
    }

    // Turns to the next target of all darts; false when there is none.
    bool TurnToNext() {
        const Ref<Object> target = nearestEnemys.Next(Nearest);
        if (target) flight->AimAt(target->Position());
        return bool(target);
    }

    static inline TargetQueue nearestEnemys;
};

// ---- 日月环: rings that fly at a monster, stop after a second, and come back.

class WeaponRYHController : public BaseHeroWeaponController {
    static constexpr float Sight = 10;
    static constexpr size_t MostSeen = 5;

    Routine Shoot(int count) override {
        for (int left = count; left > 0; --left) {
            co_await ShotGap;
            const Ref<BlockWepon> ring = Release(Prefab(), Volleys::Scatter(PlayerController::Position(), 1).front());
            if (const Ref<Object> target = LocateEnemy()) ring->flight->AimAt(target->Position());
            ring->flight->Send(ring->Speed() * Random::Range(0.5f, 1.5f));
        }
    }

    // A monster in sight of the hero, or nothing.
    static Ref<Object> LocateEnemy() {
        std::array<Ref<Collider>, MostSeen> seen;
        Physics::OverlapCircle(PlayerController::Position(), Sight, seen, Layer::Mask(Layer::Enemy));
        for (const Ref<Collider> &collider : seen)
            if (collider && collider->Tag() == AppConstant::TagEnemy) return collider->object;
        return {};
    }
};

}  // namespace

COMPONENT_NAMED(WeaponKTYController, "Hero.WeaponKTYController");
COMPONENT_NAMED(BlockWeponKTY, "Hero.BlockWeponKTY");
COMPONENT_NAMED(WeaponDHBController, "Hero.WeaponDHBController");
COMPONENT_NAMED(BlockWeponDHB, "Hero.BlockWeponDHB");
COMPONENT_NAMED(WeaponRYHController, "Hero.WeaponRYHController");

}  // namespace Orvane::Game::Lumbrell::Hero
