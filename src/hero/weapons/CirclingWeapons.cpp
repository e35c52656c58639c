// The weapons that stay with the hero: shields, the golden cover and the sword array.
#include <algorithm>

#include "engine/time.h"
#include "foundation/util/Utils.h"
#include "hero/battle/BattleStatus.h"
#include "hero/battle/PlayerController.h"
#include "hero/battle/SoundController.h"
#include "hero/data/HeroUserHelper.h"
#include "hero/weapons/BaseHeroWeaponController.h"
#include "hero/weapons/BlockWepon.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

// Turns an object on for one frame.
void Spin(Object &object, float degreesPerSecond) {
    object.SetLocalAngle(std::fmod(object.LocalAngle() + degreesPerSecond * Time::Delta(), 360.f));
}

// ---- 麒麟盾: each cooldown adds a ring of shields that circle the hero and stop bullets.

class WeaponQLDController : public BaseHeroWeaponController {
public:
    // Follows the hero, and turns the shields.
    void Frame() override {
        BaseHeroWeaponController::Frame();
        Spin(*tf_main, m_RotationSpeed);
    }

    // What carries the shields.
    Ref<Object> tf_main;

    MORE_FIELDS(BaseHeroWeaponController, tf_main)

private:
    static constexpr float Radius = 2.56f;

    void Play() override {
        Utils::DestoryChilds(tf_main);
        m_RotationSpeed = HeroUserHelper::GetRealSpd(weapon->spd);
        BaseHeroWeaponController::Play();
    }

    Routine Shoot(int count) override {
        for (const Launch &launch : Volleys::Ring({}, count, 0, Radius))
            Release(Prefab(), {launch.place, Volleys::Up})->object->SetParent(tf_main, false);
        co_return;
    }

    float m_RotationSpeed = 0;
};

// ---- 金刚罩: a cover without cooldown, which hits whatever enters it.

class WeaponJGZController : public BaseHeroWeaponController {
    void Play() override {
        Destroy(jgzObj);
        jgzObj = Release(Prefab(), {Position(), Volleys::Up})->object;
        jgzObj->SetParent(object);
        PlaySound();
    }

    Ref<Object> jgzObj;
};

class BlockWeponJGZ : public BlockWepon {
public:
    // Starts the ripples.
    void FirstFrame() override {
        BlockWepon::FirstFrame();
        Run(Ripple());
    }

private:
    // By level, from 0.
    static constexpr float Sizes[] = {0.8f, 0.8f, 0.9f, 1, 1.28f, 1.6f};
    static constexpr float RippleGap = 0.3f;

    void SetAr() override {
        const float size = Sizes[std::min(size_t(weapon->level_type), std::size(Sizes) - 1)];
        object->SetLocalScale({size, size, size});
    }

    // Sets its rings going one after the other.
    Routine Ripple() {
        for (const Ref<Animator> &ring : object->GetAllBelow<Animator>()) {
            co_await RippleGap;
            ring->Fire("play");
        }
    }
};

// ---- 轩辕剑: streams of swords fall on a circle that orbits the hero; at the super level they fly outward in fours.

class WeaponXYJController : public BaseHeroWeaponController {
public:
    // Follows the hero and spins, with the circle and all swords on their way to it.
    void Frame() override {
        if (!weapon || !BattleStatus::IsRunning()) return;
        BaseHeroWeaponController::Frame();
        Spin(*object, v_rotationSpeed);
    }

    // Fires the wheel that no level uses, in every cooldown from now on.
    void DisplayCHAO() { Run(Wheel()); }

    Ref<Object> tf_cicleMain;

    MORE_FIELDS(BaseHeroWeaponController, tf_cicleMain)
    METHODS(DisplayCHAO)

private:
    static constexpr float SpinForSpeed = 64, StreamStep = 10, ShortestRest = 0.256f;
    static constexpr float SuperRadius = 2, SuperStep = 5, SuperGap = 0.05f;
    static constexpr float WheelFirst = 45, WheelStep = 91, WheelGap = 0.02f;
    static constexpr int WheelSwords = 20;

    void Play() override {
        tf_cicleMain->SetActive(false);
        v_rotationSpeed = weapon->IsSuper() ? 0 : HeroUserHelper::GetRealSpd(weapon->spd) * SpinForSpeed;
        BaseHeroWeaponController::Play();
    }

    Routine Shoot(int count) override { return weapon->IsSuper() ? DisplaySuper(count) : DisplayNormal(count); }

    float Rest() const override {
        if (weapon->IsSuper()) return realCd;
        return realCd < weapon->td ? ShortestRest : realCd - weapon->td;
    }

    // Shows the circle for the row's time, and lets the streams run.
    Routine DisplayNormal(int count) {
        tf_cicleMain->SetActive(true);
        for (int stream = 0; stream < count; ++stream) Run(ShootingNormal(StreamStep * float(stream - 1)));
        co_await weapon->td;
        tf_cicleMain->SetActive(false);
    }

    // One stream of swords, which ends when it finds the circle hidden.
    Routine ShootingNormal(float angleOffset) {
        co_await Random::Range(0.3f, 0.8f);
        for (;;) {
            while (Hold() > 0) co_await Hold();
            if (!tf_cicleMain->IsActiveSelf()) co_return;
            SendSword(PlayerController::Angle() + angleOffset);
            co_await Random::Range(0.1f, 0.3f);
        }
    }

    // Sends a sword on a sagging curve to the circle, where it vanishes.
    void SendSword(float heading) {
        const Ref<BlockWepon> sword = Release(weaponPrefab, {PlayerController::Position(), heading});
        sword->object->SetParent(object);
        SoundController::PlayShootting(Random::Range(0.3f, 0.6f));
        sword->flight->Arc(tf_cicleMain->LocalPosition(), -Random::Range(1.f, 3.f)).Done([sword] { sword->Died(); });
    }

    // Groups of four, each turned a little further.
    Routine DisplaySuper(int count) {
        for (int group = 0; group < count; ++group) {
            co_await SuperGap;
            Release(Volleys::Diagonals(PlayerController::Position(), SuperStep * float(group), SuperRadius));
        }
    }

    // The rhythm of DisplayCHAO.
    Routine Wheel() {
        for (;;) {
            while (Hold() > 0) co_await Hold();
            for (const Launch &launch : Volleys::Fan({}, WheelSwords, WheelFirst, WheelStep, SuperRadius)) {
                Release(weaponSuperPrefab, {PlayerController::Position().xy() + launch.place, launch.heading});
                co_await WheelGap;
            }
            co_await realCd;
        }
    }

    float v_rotationSpeed = 0;
};

}  // namespace

COMPONENT_NAMED(WeaponQLDController, "Hero.WeaponQLDController");
COMPONENT_NAMED(WeaponJGZController, "Hero.WeaponJGZController");
COMPONENT_NAMED(BlockWeponJGZ, "Hero.BlockWeponJGZ");
COMPONENT_NAMED(WeaponXYJController, "Hero.WeaponXYJController");

}  // namespace Orvane::Game::Lumbrell::Hero
