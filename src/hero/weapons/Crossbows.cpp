// 诸葛弩, the repeating crossbow, and its hovering twin that no pick gives. Their clips release the bursts.
#include "engine/time.h"
#include "foundation/assets/BombEffects.h"
#include "foundation/ui/Timer.h"
#include "hero/battle/PlayerController.h"
#include "hero/battle/SoundController.h"
#include "hero/data/HeroUserHelper.h"
#include "hero/weapons/BaseHeroWeaponController.h"
#include "hero/weapons/BlockWepon.h"
#include "hero/weapons/HeroWeaponsController.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

// The twang of one bolt.
void PlayShot() { SoundController::PlayShootting(Random::Range(0.1f, 0.6f)); }

// A bolt that has spent its hits bursts; one whose time is up goes back to the pool.
class BlockWeponZGN : public BlockWepon {
public:
    // Lobs it on a place, where it bursts.
    void WeaponShooting(Vec2 target) {
        const float lift = Distance(Position(), target) / Random::Range(1.5f, 3.f);
        flight->Arc(target, lift).Done([self = Ref(this)] { self->ShootingCompleted(); });
    }

private:
    void Spent() override { ShootingCompleted(); }

    // Bursts, which is only a picture.
    void ShootingCompleted() {
        BombEffects::PlayBomb(Position());
        Died();
    }
};

// Bursts of bolts where the hero faces; at the super level they rain from the upper left corner of the view.
class WeaponZGNController : public BaseHeroWeaponController {
public:
    // The moment of its clip: begins a burst, beside those that still run.
    void OnShooting() { Run(Burst(HeroUserHelper::GetRealBn(weapon->bn))); }

    // The picture of the crossbow.
    Ref<Object> tf_weapon;

    MORE_FIELDS(BaseHeroWeaponController, tf_weapon)
    METHODS(OnShooting)

protected:
    NamedPool *Pool() const override { return &ObjectPool::Instance(); }

    // One burst of this level.
    virtual Routine Burst(int count) { return weapon->IsSuper() ? SuperShooting(count) : Shooting(count); }

private:
    // The longest gap between two bolts by level, from 0.
    static constexpr float LongestGaps[] = {0.3f, 0.3f, 0.3f, 0.2f, 0.2f, 0.1f, 0.08f};
    static constexpr float ShortestGap = 0.05f, Spread = 0.5f, SpreadForLevel = 0.25f;
    static constexpr float LiftForSpeed = 600, MostLift = 512;
    static constexpr int WeakestPush = 128, StrongestPush = 1024;

    void Play() override {
        tf_weapon->SetLocalAngle(weapon->IsSuper() ? 0 : -Volleys::Up);
        BaseHeroWeaponController::Play();
    }

    Routine Shoot(int) override {
        PlayAnimator("play", 1);
        co_return;
    }

    // Random seconds until the next bolt.
    float Gap() const {
        return Random::Range(ShortestGap,
                             LongestGaps[std::min(size_t(weapon->level_type), std::size(LongestGaps) - 1)]);
    }

    // Bolts from random points around the hero, all in one direction.
    Routine Shooting(int count) {
        const float spread = Spread + SpreadForLevel * float(weapon->level_type);
        const float heading = PlayerController::Angle();
        for (int left = count; left > 0; --left) {
            Release(weaponPrefab, {Volleys::Around(Position(), {spread, spread}), heading});
            PlayShot();
            co_await Gap();
        }
    }

    // Bolts thrown across the view.
    Routine SuperShooting(int count) {
        const Area view = Camera::Main()->View();
        const Launch corner{{view.left, view.top}, -float(Random::Range(0, 60))};
        for (int left = count; left > 0; --left) {
            const Ref<BlockWepon> bolt = Release(weaponSuperPrefab, corner);
            bolt->flight->Throw(
                {float(Random::Range(WeakestPush, StrongestPush)), std::min(LiftForSpeed * bolt->Speed(), MostLift)});
            PlayShot();
            co_await Gap();
        }
    }
};

// Hovers above the hero, and lobs each bolt on a marked place.
class WeaponZGNPlusController : public WeaponZGNController {
public:
    // Glides after the hero, beside the seals if he has them, and looks where he looks.
    void Frame() override {
        const Vec2 perch{HeroWeaponsController::IsShow(HeroWeaponType::KTY) ? -Aside : 0, Height};
        object->Translate((PlayerController::Position().xy() + perch - Position().xy()) * Pull);
        tf_root->SetLocalScale({Side(), 1, 1});
    }

    Ref<Object> tf_root;
    // The template of the mark.
    std::string weaponPlacePrefab;

    MORE_FIELDS(WeaponZGNController, tf_root, weaponPlacePrefab)

private:
    static constexpr float Aside = 0.64f, Height = 2.56f, Muzzle = 0.5f, MarkSeconds = 3;
    // The shares of the way that it glides in a frame.
    static constexpr Vec2 Pull{0.05f, 0.02f}, Spread{1.5f, 1};
    static constexpr float RingRadius = 5, RingDepth = 2, RingGap = 0.02f;
    static constexpr int MostBolts = 32;

    Routine Burst(int count) override { return weapon->IsSuper() ? ChaoShooting(count) : LobAhead(count); }

    // 1 when the hero looks right, and else -1.
    static float Side() { return PlayerController::IsToRight() ? 1 : -1; }

    // Bolts on random places before the hero.
    Routine LobAhead(int count) {
        const Vec2 centre = Position().xy() + Vec2{Side() * Random::Range(4.f, 6.f), -Random::Range(-1.f, 2.f)};
        for (int left = std::min(count, MostBolts); left > 0; --left) {
            Lob(Position().xy() + Vec2{Side() * Muzzle, 0}, Volleys::Around(centre, Spread));
            PlayShot();
            co_await ShotGap;
        }
    }

    // Bolts on a ring around the hero, which is flattened below him.
    Routine ChaoShooting(int count) {
        for (const Launch &point : Volleys::Ring({}, count, 0, RingRadius)) {
            Lob(Position(),
                PlayerController::Position().xy() + Vec2{point.place.x, std::max(point.place.y, -RingDepth)});
            co_await RingGap;
        }
    }

    // Marks a place, and sends a bolt there.
    void Lob(Vec2 from, Vec2 to) {
        const Ref<Object> mark = ObjectPool::GetObject(weaponPlacePrefab);
        mark->SetPosition(to);
        mark->Get<Animator>()->Play("place");
        Timer::Schedule(MarkSeconds, [mark] { ObjectPool::PushObject(mark); });
        Release(weaponPrefab, {from, Volleys::Up})->Get<BlockWeponZGN>()->WeaponShooting(to);
    }
};

}  // namespace

COMPONENT_NAMED(BlockWeponZGN, "Hero.BlockWeponZGN");
COMPONENT_NAMED(WeaponZGNController, "Hero.WeaponZGNController");
COMPONENT_NAMED(WeaponZGNPlusController, "Hero.WeaponZGNPlusController");

}  // namespace Orvane::Game::Lumbrell::Hero
