// The volleys whose shots fly a course of their own.
#include <array>

#include "engine/time.h"
#include "lucky/fight/Arena.h"
#include "lucky/fight/BaseLuckyWeaponController.h"
#include "lucky/fight/Launches.h"
#include "lucky/fight/LuckyPlayerController.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using Avatar = LuckyPlayerController;

// Arrows and axes begin so far before the avatar, and so many degrees apart.
constexpr float Muzzle = 1.28f, FanStep = 10;

// Fires all shots of a pattern.
void ShootAll(const Launches::Weapon &owner, const Volley &volley) {
    for (const Launch &launch : volley) owner.Shoot(launch);
}

// A narrow fan from one point before the avatar, whose second shot flies straight ahead.
Volley FanAhead(int count) {
    // The fan starts 1.28 units from the avatar along its heading, not on the avatar itself.
    const Vec2 start = Volleys::Towards(Avatar::Position(), Avatar::Angle(), Muzzle);
    // The first heading lies one step back: at heading 90 the shots go to 80, 90, 100 and so on,
    // so the fan is even on both sides for three shots.
    return Volleys::Fan(start, count, Avatar::Angle() - FanStep, FanStep);
}

// The heading to an enemy within a ring's sight, or else a random one.
float LocateEnemy() {
    constexpr float Sight = 10;
    std::array<Ref<Collider>, 1> seen;
    // The buffer has room for a single collider, so this takes whichever one the query reports,
    // not the closest. The early return also keeps seen.front() from being read while it is empty.
    if (Physics::OverlapCircle(Avatar::Position(), Sight, seen, Physics::Mask({Arena::EnemyLayer})) < 1)
        return Random::Range(0.f, 360.f);
    return AngleOf(seen.front()->Position().xy() - Avatar::Position());
}

}  // namespace

void Launches::Swords(Weapon &owner) {
    constexpr float SuperStep = 16, SuperRadius = 2;
    const int count = owner.weapon->bn;
    // bn is the number of swords in both patterns. The ring starts one ring step back from the
    // avatar's heading, while the super fan starts on it and begins 2 units out.
    ShootAll(owner, owner.weapon->IsSuper()
                        ? Volleys::Fan(Avatar::Position(), count, Avatar::Angle(), SuperStep, SuperRadius)
                        : Volleys::Ring(Avatar::Position(), count, Avatar::Angle() - Volleys::RingStep(count)));
}

void Launches::ChaosBlades(Weapon &owner) {
    constexpr float Ahead = 0.28f;
    const Vec2 start = Volleys::Towards(Avatar::Position(), Avatar::Angle(), Ahead);
    ShootAll(owner, Volleys::Ring(start, owner.weapon->bn, Avatar::Angle() + Volleys::Up));
}

void Launches::Axes(Weapon &owner) {
    constexpr float WhirlRadius = 1, LiftForSpeed = 500, MostLift = 800;
    constexpr int MostDrift = 128;
    const LuckyWeapon &row = *owner.weapon;
    // The super whirl leaves here, so its axes get no throw. Its step is negative, which makes it
    // turn the other way from Swords' ring.
    if (row.IsSuper())
        return ShootAll(owner, Volleys::Whirl(Avatar::Position(), row.bn, -Volleys::RingStep(row.bn), WhirlRadius));
    // Speed turns into lift up to a ceiling: a spd of 1.2 gives 600, while 2 would give 1000 and
    // is held at 800.
    const float lift = std::min(row.spd * LiftForSpeed, MostLift);
    // Drift is drawn once for each axe, so axes of one volley land apart although they share the
    // same lift.
    for (const Launch &launch : FanAhead(row.bn))
        owner.Shoot(launch)->flight->Throw({float(Random::Range(-MostDrift, MostDrift)), lift});
}

void Launches::Rings(Weapon &owner) {
    constexpr float Slowest = 0.5f, Fastest = 1.5f;
    for (int ring = 0; ring < owner.weapon->bn; ++ring) {
        // The search runs again for each ring. With no enemy in sight, each ring therefore gets a
        // random heading of its own.
        const Ref<BaseWeapon> shot = owner.Shoot({Avatar::Position(), LocateEnemy()});
        // A shot with speed 4 is sent at 2 to 6, which pulls rings apart that share a start and a
        // heading.
        shot->flight->Send(shot->speed * Random::Range(Slowest, Fastest));
    }
}

void Launches::Arrows(Weapon &owner) { ShootAll(owner, FanAhead(owner.weapon->bn)); }

void Launches::Shards(Weapon &owner) {
    constexpr float WaveSeconds = 0.25f;
    const LuckyWeapon &row = *owner.weapon;
    // A step of 0 gives all shots the same heading. It comes from the weapon's own object, not
    // from the avatar as in the other volleys here.
    if (row.IsSuper())
        return ShootAll(owner, Volleys::Fan(Avatar::Position(), row.bn, owner.object->Angle() + Volleys::Up, 0));
    // Below the super level bn counts waves, not shots. All waves are created in this one call and
    // differ in startTime alone: 0, 0.25 and 0.5 for a bn of 3.
    for (int wave = 0; wave < row.bn; ++wave)
        for (const Launch &launch : Volleys::Diagonals(Avatar::Position()))
            owner.Shoot(launch)->startTime = WaveSeconds * float(wave);
}

void Launches::Lotuses(Weapon &owner) { ShootAll(owner, Volleys::Scatter(Avatar::Position(), owner.weapon->bn)); }

void Launches::Darts(Weapon &owner) { ShootAll(owner, Volleys::Scatter(Avatar::Position(), owner.weapon->bn)); }

}  // namespace Orvane::Game::Lumbrell::Lucky
