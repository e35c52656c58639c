// The volleys that go for the enemy that has been there longest.
#include "engine/time.h"
#include "foundation/ui/AudioController.h"
#include "lucky/fight/Arena.h"
#include "lucky/fight/BaseLuckyWeaponController.h"
#include "lucky/fight/Launches.h"
#include "lucky/fight/LuckyPlayerController.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using Avatar = LuckyPlayerController;
using Owner = Ref<Launches::Weapon>;
using Level = LuckyWeaponLevelType;

// The heading from the avatar to a target.
float HeadingTo(const Ref<Object> &target) { return AngleOf(target->Position().xy() - Avatar::Position()); }

// The sound of one shot, at a random volume.
void PlayShot() {
    constexpr float Softest = 0.1f, Loudest = 0.6f;
    AudioController::PlayShootting(Random::Range(Softest, Loudest));
}

// Launches the ice blades while their target lives.
Routine ThrowIceBlades(Owner owner) {
    constexpr float PauseSeconds = 1, GapSeconds = 0.1f;
    // The wait comes before the target is chosen, so the blades go for whoever is first after the
    // pause. It is a single pause, not a wait until the fight thaws.
    if (Arena::IsFrozen()) co_await PauseSeconds;
    const Ref<Object> target = Avatar::FirstEnemy();
    // The heading is taken once for the whole volley, while the start follows the avatar from
    // blade to blade. Without a target the loop below does not run and the 0 goes unused.
    const float heading = target ? HeadingTo(target) : 0;
    // bn is read once at the start, so a change of level midway does not alter how many blades
    // come. The target is tested again after each gap.
    for (int left = owner->weapon->bn; left > 0 && target; --left) {
        owner->Shoot({Avatar::Position(), heading})->Chase(target);
        co_await GapSeconds;
    }
}

// The longest wait between two bolts.
float LongestBoltGap(Level level) {
    constexpr float ByLevel[] = {0.3f, 0.3f, 0.3f, 0.2f, 0.2f, 0.1f, 0.08f};
    // The index is the level itself, 0 to 6, so level 4 waits at most 0.2 seconds. The clamp keeps
    // other values inside the table.
    return ByLevel[size_t(std::clamp(level, Level::LevelNormal, Level::LevelSuper))];
}

// Where a bolt begins: around the avatar, or at level 6 in the upper left corner.
Vec2 BoltStart(const LuckyWeapon &row) {
    constexpr float Spread = 0.5f, SpreadForLevel = 0.25f;
    const Area view = Camera::Main()->View();
    if (row.IsSuper()) return {view.left, view.top};
    // The area grows with the level: at level 4 it is 0.5 + 0.25 * 4 = 1.5 both ways.
    const float spread = Spread + SpreadForLevel * float(row.level_type);
    return Volleys::Around(Avatar::Position(), {spread, spread});
}

// Launches the bolts while their target lives.
Routine ShootBolts(Owner owner, Ref<Object> target) {
    constexpr float ShortestGap = 0.05f, LiftForSpeed = 600, MostLift = 512;
    constexpr int LeastPush = 128, MostPush = 1024;
    for (int left = owner->weapon->bn; left > 0 && target; --left) {
        // The row is fetched anew for each bolt, so a new level applies to the bolts still to
        // come. Holding it here keeps one bolt on one set of numbers.
        const LuckyWeapon::Row row = owner->weapon;
        const Ref<BaseWeapon> bolt = owner->Shoot({BoltStart(*row), HeadingTo(target)});
        bolt->Chase(target);
        // The push is always positive, which carries a bolt from the left edge into the view. The
        // lift is capped: a spd of 0.5 gives 300, while 1 would give 600 and is held at 512.
        if (row->IsSuper())
            bolt->flight->Throw(
                {float(Random::Range(LeastPush, MostPush)), std::min(row->spd * LiftForSpeed, MostLift)});
        PlayShot();
        co_await Random::Range(ShortestGap, LongestBoltGap(row->level_type));
    }
}

}  // namespace

void Launches::Seals(Weapon &owner) {
    constexpr int OneSoundIn = 10;
    for (const Launch &launch : Volleys::Ring(Avatar::Position(), owner.weapon->bn, Volleys::Up)) {
        // The target is asked for again with each seal, not once for the ring.
        owner.Shoot(launch)->Chase(Weapon::GetNearestEnemy());
        // Only the super level makes sounds here, and only for a random few of its seals.
        if (owner.weapon->IsSuper() && Random::Range(0, OneSoundIn) == 0) PlayShot();
    }
}

void Launches::IceBlades(Weapon &owner) {
    // The handle in volley keeps a second run from starting while blades are still to come. Bolts
    // keeps no such handle, so its volleys can overlap.
    if (!owner.volley) owner.volley = owner.Run(ThrowIceBlades(&owner));
}

void Launches::Notes(Weapon &owner) {
    constexpr float Step = 10, Radius = 1.28f;
    const Ref<Object> target = Weapon::GetNearestEnemy();
    const int count = owner.weapon->bn;
    // Half the arc lies before the heading: 6 notes at heading 90 start at 60 and end at 110.
    const float first = Avatar::Angle() - Step * float(count) / 2;
    // Only the place is taken from the fan. The heading is replaced by the one from the avatar to
    // the target, so the notes set out in parallel.
    for (const Launch &launch : Volleys::Fan(Avatar::Position(), count, first, Step, Radius))
        owner.Shoot({launch.place, HeadingTo(target)})->Chase(target);
}

void Launches::Lightning(Weapon &owner) {
    // An enemy has to exist, since its position is read without a test. The place is read once, so
    // all bn bolts strike the same point.
    const Vec2 place = Weapon::GetNearestEnemy()->Position().xy();
    for (int bolt = 0; bolt < owner.weapon->bn; ++bolt) owner.Shoot({place, Volleys::Up});
}

void Launches::Bolts(Weapon &owner) {
    owner.tf_weapon->SetLocalAngle(owner.weapon->IsSuper() ? 0 : -Volleys::Up);
    owner.Run(ShootBolts(&owner, Weapon::GetNearestEnemy()));
}

}  // namespace Orvane::Game::Lumbrell::Lucky
