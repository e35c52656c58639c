// The weapons that aim at nothing: mirror, fire, lotus and lanterns.
#include "engine/time.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/HeroUserHelper.h"
#include "hero/weapons/BaseHeroWeaponController.h"
#include "hero/weapons/BlockWepon.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

// ---- 昆仑镜: beams along the diagonals; at the super level a stream that spins.

class WeaponKLJController : public BaseHeroWeaponController {
public:
    // Spins: its angle steers the stream.
    void Frame() override { object->SetLocalAngle(std::fmod(object->LocalAngle() + Spin * Time::Delta(), 360.f)); }

private:
    static constexpr float Spin = 1280, StreamGap = 0.01f;

    Routine Shoot(int count) override {
        for (int left = count; left > 0; --left) {
            if (weapon->IsSuper()) {
                Release(Prefab(), {PlayerController::Position(), object->LocalAngle() + Volleys::Up});
                co_await StreamGap;
            } else {
                co_await ShotGap;
                Release(Volleys::Diagonals(PlayerController::Position()));
            }
        }
    }
};

// ---- 霹雳火: fireballs in random directions; at the super level a ring of them.

class WeaponPLHController : public BaseHeroWeaponController {
    Routine Shoot(int count) override {
        if (weapon->IsSuper()) {
            Release(Volleys::Ring(PlayerController::Position(), count, Volleys::Up - Volleys::RingStep(count)));
            co_return;
        }
        for (const Launch &launch : Volleys::Scatter(PlayerController::Position(), count)) {
            Release(weaponPrefab, launch);
            co_await ShotGap;
        }
    }
};

// ---- 地莲花: flowers that drift away and shed petals; at the super level each petal's hit heals.

class WeaponDLHController : public BaseHeroWeaponController {
    Routine Shoot(int count) override {
        Release(Volleys::Scatter(PlayerController::Position(), count));
        co_return;
    }
};

class BlockWeponDLH : public BlockWepon {
public:
    std::string petalPrefab;

    MORE_FIELDS(BlockWepon, petalPrefab)

private:
    static constexpr float PetalSeconds = 0.3f, PetalStep = 40;

    void Fly() override {
        BlockWepon::Fly();
        times += Time::Delta();
        if (times < PetalSeconds) return;
        times = 0;
        angle += PetalStep;
        Create(petalPrefab, weapon, {Position(), angle + Volleys::Up});
    }

    // Seconds since the last petal, and its direction.
    float times = 0, angle = 0;
};

// A petal ends with its first contact.
class BlockWeponDLHPetal : public BlockWepon {
    static constexpr float Haste = 3;

    float Speed() const override { return Haste * weapon->spd; }

    void Touch(const Ref<BaseHeroBlock> &target, bool) override {
        if (weapon->bp < 1) return;
        if (target) {
            Strike(*target);
            // A petal flies on through a pause, in which its hit hurts nobody and still heals.
            if (weapon->IsSuper()) PlayerController::AddCurHP(AddHpType::WeaponDLH, 0);
        }
        Died();
    }
};

// ---- 孔明灯: lanterns fall around the hero and leave fires; at the super level those slow what they don't kill.

class WeaponKMDController : public BaseHeroWeaponController {
public:
    // The templates of what falls.
    std::string normalBulletObj, superBulletObj;

    MORE_FIELDS(BaseHeroWeaponController, normalBulletObj, superBulletObj)

private:
    static constexpr float Spread = 5, Height = 12;

    Routine Shoot(int count) override {
        const Vec2 centre = PlayerController::Position();
        for (int lantern = 0; lantern < count; ++lantern) {
            Drop(Volleys::Around(centre, {Spread, Spread}));
            co_await ShotGap;
        }
    }

    // Lets one lantern fall on a place.
    void Drop(Vec2 place) {
        const Ref<Object> lantern = Instantiate(weapon->IsSuper() ? superBulletObj : normalBulletObj);
        lantern->SetPosition(place + Vec2{0, Height});
        Tweens::Move(lantern, place, Height / HeroUserHelper::GetRealSpd(weapon->spd))
            .Done([self = Ref(this), lantern, place, fire = Prefab()] {
                Destroy(lantern);
                if (self) self->Release(fire, {place, Volleys::Up});
            });
    }
};

class BlockWeponKMD : public BlockWepon {
public:
    // The end of its closing clip.
    void OnClose() { Destroy(object); }

    METHODS(OnClose)

private:
    void Fly() override { LetGo(covered.TakeLeft()); }

    bool Strike(BaseHeroBlock &target) override {
        if (BlockWepon::Strike(target)) return true;
        if (!weapon->IsSuper() || !IsMonster(target.type) || !target.cd2d) return false;
        target.SetIsSpeedDown(true);
        target.cd2d->SetTrigger(true);
        return false;
    }

    void Spent() override {
        Died();
        OnClose();
    }

    void Died() override {
        isDeath = true;
        LetGo(covered.TakeAll());
        PlayAnimatorTrigger("Close", 1);
    }

    // Makes slowed monsters solid again, unless ice or a formation wants them to be triggers.
    void LetGo(const std::vector<Ref<Collider>> &colliders) const {
        if (!weapon->IsSuper()) return;
        for (const Ref<Collider> &collider : colliders) {
            const Ref<BaseHeroBlock> block = Of(*collider);
            if (block && IsMonster(block->type) && !block->isFrozen && !block->tf_parent) collider->SetTrigger(false);
        }
    }
};

}  // namespace

COMPONENT_NAMED(WeaponKLJController, "Hero.WeaponKLJController");
COMPONENT_NAMED(WeaponPLHController, "Hero.WeaponPLHController");
COMPONENT_NAMED(WeaponDLHController, "Hero.WeaponDLHController");
COMPONENT_NAMED(BlockWeponDLH, "Hero.BlockWeponDLH");
COMPONENT_NAMED(BlockWeponDLHPetal, "Hero.BlockWeponDLHPetal");
COMPONENT_NAMED(WeaponKMDController, "Hero.WeaponKMDController");
COMPONENT_NAMED(BlockWeponKMD, "Hero.BlockWeponKMD");

}  // namespace Orvane::Game::Lumbrell::Hero
