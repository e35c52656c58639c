// The weapons that fire where the hero faces: sword, blades, zither, arrows, ice blades and axe.
#include "engine/time.h"
#include "hero/battle/BasePlayer.h"
#include "hero/battle/BattleHooks.h"
#include "hero/battle/BattleStatus.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/HeroUserHelper.h"
#include "hero/weapons/BaseHeroWeaponController.h"
#include "hero/weapons/BlockWepon.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

constexpr float FanStep = 10;
// Arrows, notes and axes begin this far from the hero.
constexpr float Muzzle = 1.28f;

// The point so far before the hero.
Vec2 Ahead(float distance) {
    return Volleys::Towards(PlayerController::Position(), PlayerController::Angle(), distance);
}

// The narrow fan of arrows and axes, which begins one step to the right of the aim.
Volley NarrowFan(int count) { return Volleys::Fan(Ahead(Muzzle), count, PlayerController::Angle() - FanStep, FanStep); }

// ---- 倚天剑, Cao Cao's own: a fan of swords, and at the super level a spiral.

class WeaponYTJController : public BaseHeroWeaponController {
    static constexpr float Step = 30, SpiralStep = 16, SpiralRadius = 2, SpiralGap = 0.02f;

    Routine Shoot(int count) override {
        const float aim = PlayerController::Angle();
        if (weapon->IsSuper()) {
            co_await SpiralGap;
            co_await ReleaseInTurn(Volleys::Fan({}, count, aim, SpiralStep, SpiralRadius), SpiralGap);
        } else {
            Release(Volleys::Fan(PlayerController::Position(), count, aim, Step));
        }
        PlayerCC::Play(realCd);
    }

    NamedPool *Pool() const override {
        static NamedPool swords("YTJPool");
        return &swords;
    }
};

// A sword grows in width only.
class BlockWeponYTJ : public BlockWepon {
    static constexpr float Width = 0.8f;

    void SetAr() override { object->SetLocalScale({(HeroUserHelper::GetRealAr(weapon->ar) + 1) * Width, 1, 1}); }
};

// ---- 混沌刀: spinning blades, backward and forward in turn.

class WeaponHDDController : public BaseHeroWeaponController {
    static constexpr float Hand = 0.28f;

    Routine Shoot(int count) override {
        Release(Volleys::BackAndForth(Ahead(Hand), count, PlayerController::Angle(), FanStep));
        co_return;
    }

    NamedPool *Pool() const override { return &ObjectPool::Instance(); }
};

// ---- 伏羲琴: a fan of notes that burst at their first contact, or when their time is up.

class WeaponFXQController : public BaseHeroWeaponController {
    Routine Shoot(int count) override {
        const float first = PlayerController::Angle() - float(count) * FanStep / 2;
        Release(Volleys::Fan(PlayerController::Position(), count, first, FanStep, Muzzle));
        co_return;
    }
};

class BlockWeponFXQ : public BlockWepon {
    void Touch(const Ref<BaseHeroBlock> &target, bool counts) override {
        BlockWepon::Touch(target, counts);
        if (!isDeath) Died();
    }

    void Died() override {
        AbilityHooks::createBomb(Position(), 1, weapon->level_type, 1);
        BlockWepon::Died();
    }
};

// ---- 穿云箭: arrows that turn back to the hero at the edge of the view.

class WeaponCYJController : public BaseHeroWeaponController {
    Routine Shoot(int count) override {
        Release(NarrowFan(count));
        co_return;
    }
};

class BlockWeponCYJ : public BlockWepon {
    // Degrees by which it may miss the hero, and degrees a second by which its way back may bend.
    static constexpr float Miss = 20, Bend = 24;

    void TouchFrame() override {
        flight->AimAt(PlayerController::Position());
        flight->Aim(flight->Heading() + Random::Range(-Miss, Miss));
        flight->turnRate = Random::Range(-Bend, Bend);
    }
};

// ---- 冰魂刀: blades all around that freeze; at the super level a fan of them that burst into freezing rings.

class WeaponBPDController : public BaseHeroWeaponController {
    static constexpr float SuperStep = 20;

    Routine Shoot(int count) override {
        const float step = weapon->IsSuper() ? SuperStep : 360 / float(std::max(count, 1));
        return ReleaseInTurn(Volleys::Fan({}, count, PlayerController::Angle(), step), ShotGap);
    }
};

// The ring, and the base of the blade: what survives its hit is frozen.
class BlockWeponBPDFrozen : public BlockWepon {
    bool Strike(BaseHeroBlock &target) override {
        const bool hasKilled = BlockWepon::Strike(target);
        if (!hasKilled && !target.IsDestroyed()) target.PlayFrozen(weapon->vue);
        return hasKilled;
    }
};

class BlockWeponBPD : public BlockWeponBPDFrozen {
public:
    // The template of the ring.
    std::string objFrozen;

    MORE_FIELDS(BlockWepon, objFrozen)

private:
    void Touch(const Ref<BaseHeroBlock> &target, bool counts) override {
        if (!weapon->IsSuper()) return BlockWepon::Touch(target, counts);
        Create(objFrozen, weapon, {Position()});
        Died();
    }
};

// ---- 盘古斧: axes thrown high; at the super level a whirl of them.

class WeaponPGFController : public BaseHeroWeaponController {
    static constexpr int Sideways = 256;
    static constexpr float LiftForSpeed = 600, MostLift = 900, WhirlRadius = 1;

    Routine Shoot(int count) override {
        if (weapon->IsSuper())
            Release(Volleys::Whirl(PlayerController::Position(), count, -Volleys::RingStep(count), WhirlRadius));
        else Throw(count);
        co_return;
    }

    // Throws each axe up with a random push to the side.
    void Throw(int count) {
        for (const Launch &launch : NarrowFan(count)) {
            const Ref<BlockWepon> axe = Release(weaponPrefab, launch);
            axe->flight->Throw(
                {float(Random::Range(-Sideways, Sideways)), std::min(axe->Speed() * LiftForSpeed, MostLift)});
        }
    }
};

class BlockWeponPGF : public BlockWepon {
public:
    // The body that carries a thrown axe rests in a pause, and keeps its velocity.
    void PhysicsStep() override {
        if (!BattleStatus::IsRunning()) flight->rb->MoveTo(Position());
    }

    // Takes its weight away, and turns it three times in a second.
    void PlayLevelCHAO() {
        flight->rb->gravity = 0;
        Tweens::Rotate(object, 3 * 360, 1).Relative();
    }

    METHODS(PlayLevelCHAO)
};

}  // namespace

COMPONENT_NAMED(WeaponYTJController, "Hero.WeaponYTJController");
COMPONENT_NAMED(BlockWeponYTJ, "Hero.BlockWeponYTJ");
COMPONENT_NAMED(WeaponHDDController, "Hero.WeaponHDDController");
COMPONENT_NAMED(WeaponFXQController, "Hero.WeaponFXQController");
COMPONENT_NAMED(BlockWeponFXQ, "Hero.BlockWeponFXQ");
COMPONENT_NAMED(WeaponCYJController, "Hero.WeaponCYJController");
COMPONENT_NAMED(BlockWeponCYJ, "Hero.BlockWeponCYJ");
COMPONENT_NAMED(WeaponBPDController, "Hero.WeaponBPDController");
COMPONENT_NAMED(BlockWeponBPD, "Hero.BlockWeponBPD");
COMPONENT_NAMED(BlockWeponBPDFrozen, "Hero.BlockWeponBPDFrozen");
COMPONENT_NAMED(WeaponPGFController, "Hero.WeaponPGFController");
COMPONENT_NAMED(BlockWeponPGF, "Hero.BlockWeponPGF");

}  // namespace Orvane::Game::Lumbrell::Hero
