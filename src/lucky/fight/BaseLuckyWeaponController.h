// The controller of every weapon: it knows its level and fires a volley when it is shown. Its row in WeaponKinds.cpp
// says how, and its template with what.
#pragma once

#include <string>

#include "foundation/ui/BaseDialogController.h"
#include "lucky/fight/BaseWeapon.h"

namespace Orvane::Game::Lumbrell::Lucky {

class BaseLuckyWeaponController : public Component {
public:
    using Component::Get;
    // The scene's controller of a kind, made at first need.
    static Ref<BaseLuckyWeaponController> Get(PropType type);
    // Destroys all controllers.
    static void Clean();
    // The enemy that has been there longest, whatever its distance; the avatar when there is none.
    static Ref<Object> GetNearestEnemy();
    // Takes the first living target out of nearestEnemys, and drops the dead ones; nothing when none is left.
    static Ref<Object> GeNearestEnemy(int num);
    // Alias of GeNearestEnemy.
    static Ref<Object> GeRandomEnemy(int num) { return GeNearestEnemy(num); }
    // A dialog that is alive, or else a new one from a template; Clean leaves it alone.
    static Ref<BaseDialogController> InitBaseToSence(const Ref<BaseDialogController> &instance, std::string_view path);

    // Fires a second volley, for the kinds that do so when they are new.
    void FirstFrame() override;
    // Turns tf_main and follows the avatar.
    void Frame() override;
    // Hits what its blades touch.
    void ContactEnter(const Contact &contact) override;

    // Fires at its own level.
    void Show() { Show(weaponLevelType); }
    // Takes a level and fires.
    void Show(LuckyWeaponLevelType level);
    // Loads its row and fires one volley, unless it needs an enemy and there is none.
    void Play();
    // Makes one shot of its level.
    Ref<BaseWeapon> Shoot(const Launch &launch, const Ref<Object> &parent = {}) const;
    // One easing step toward a point above the avatar.
    void FollowMe();
    // The moment of a swing at which the blades cut.
    void OnWeaponSlash();
    // Marks it as spent, and from level 5 on hides its effect.
    void Died();

    // Its level as a text, such as "2级".
    std::string ToLevelString() const;
    // Its level, name and picture as a rule text.
    std::string ToNameString() const;

    PropType propType{};
    LuckyWeaponLevelType weaponLevelType = LuckyWeaponLevelType::Level1;
    // The row of its last volley.
    LuckyWeapon::Row weapon;
    // The volley of a kind that fires one at a time.
    Running volley;
    bool followsAvatar = true, isDied = false;
    // Targets that are lined up for darts.
    static inline std::vector<Ref<Object>> nearestEnemys;

    // The templates of its shots: from level 1, from 2, from 3 on, and at 6. A missing one leaves the one before.
    std::string weaponPrefab, weaponlv2Prefab, weaponlv3Prefab, weaponSuperPrefab;
    std::string sound;
    // What turns, by turnRate degrees a second.
    Ref<Object> tf_main;
    float turnRate = 0;
    // It stands still with the fight.
    bool freezes = false;
    // The crossbow's picture, the ring of swords, and the pivot and the container of the blades.
    Ref<Object> tf_weapon, tf_cicleMain, tf_holder, tf_yydContent;
    Ref<Animator> animator;
    // An effect of the highest levels, if it has one.
    Ref<Object> effectObjs;

    FIELDS(propType, weaponLevelType, weaponPrefab, weaponlv2Prefab, weaponlv3Prefab, weaponSuperPrefab, sound, tf_main,
           turnRate, freezes, tf_weapon, tf_cicleMain, tf_holder, tf_yydContent, animator, effectObjs)
    METHODS(OnWeaponSlash)

private:
    // The template of its shots at the level of its row.
    const std::string &ShotTemplate() const;

    static inline std::vector<Ref<BaseLuckyWeaponController>> weaponsCache;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
