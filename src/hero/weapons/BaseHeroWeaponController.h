// One of the hero's weapons: it follows him, and fires a volley in every cooldown.
#pragma once

#include <string>

#include "engine/animator.h"
#include "foundation/shots/Volleys.h"
#include "hero/weapons/WeaponPicks.h"

namespace Orvane::Game::Lumbrell {
class NamedPool;
}

namespace Orvane::Game::Lumbrell::Hero {

class BlockWepon;

// A weapon is a template called "Weapon…Controller" with a thin type that says how a volley is released.
class BaseHeroWeaponController : public Component, public WeaponPicks {
public:
    // ---- The weapons of this battle, by the name of their template
    // The one that is there, or nothing.
    static Ref<BaseHeroWeaponController> Current(std::string_view path);
    // The one that is there, or a new one; nothing without such a template.
    static Ref<BaseHeroWeaponController> InitBase(std::string_view path);
    // Destroys them all.
    static void Clean();

    // Joins the weapons of this battle.
    void Created() override;
    // Begins to fire at level 1, if nobody has shown it.
    void FirstFrame() override;
    // Follows the hero.
    void Frame() override;
    // Takes it to a level.
    virtual void Show(HeroWeaponLevelType level);
    // Fires a trigger of its animator, which runs on unscaled time.
    void PlayAnimator(std::string_view trigger, float speed);

    WeaponRow weapon;
    HeroWeaponLevelType weaponLevelType = HeroWeaponLevelType::Level1;
    // Seconds of the last cooldown.
    float realCd = 1;

    // ---- What templates say
    HeroWeaponType weaponType{};
    // The templates of its shots; the first serves the super level too when there is no second.
    std::string weaponPrefab, weaponSuperPrefab;
    // What is heard with each volley.
    std::string sound;
    // Seconds before the first volley, and the least cooldown that is taken from a row.
    float firstWait = 1, cooldownFloor = 0.3f;
    // A new level ends the running volley and begins with the first wait again.
    bool restarts = false;
    // Up to this level each cooldown is written to the developers' log.
    HeroWeaponLevelType lastLoggedLevel = HeroWeaponLevelType::LevelGod;
    Ref<Animator> animator;

    FIELDS(weaponType, weaponPrefab, weaponSuperPrefab, sound, firstWait, cooldownFloor, restarts, lastLoggedLevel,
           animator)

protected:
    // Seconds between the shots of most volleys that take their time.
    static constexpr float ShotGap = 0.1f;

    // Begins to fire with the row that was just read, unless it already does.
    virtual void Play();
    // Releases one volley of so many shots.
    virtual Routine Shoot(int /*count*/) { co_return; }
    // Seconds from the end of a volley to the next.
    virtual float Rest() const { return realCd; }
    // Seconds until it asks again whether it may fire; 0 when it may.
    virtual float Hold() const;
    // The pool that its shots come from just now, if any.
    virtual NamedPool *Pool() const { return nullptr; }

    // The template of its shots at this level.
    const std::string &Prefab() const;
    // Makes one shot, arms it and puts it at its beginning.
    Ref<BlockWepon> Release(std::string_view prefab, const Launch &launch);
    // Releases a volley at once.
    void Release(const Volley &volley);
    // Releases a volley shot by shot with a wait after each; the shots' places count from where the hero then is.
    Routine ReleaseInTurn(Volley volley, float gap);
    // Plays its sound.
    void PlaySound() const;

private:
    // The rhythm of volleys and cooldowns.
    Routine Fire();

    static inline std::vector<Ref<BaseHeroWeaponController>> weaponsCache;
    Running firing;
};

}  // namespace Orvane::Game::Lumbrell::Hero
