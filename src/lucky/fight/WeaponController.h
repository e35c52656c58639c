// The weapons that the player has in this level.
#pragma once

#include <string>
#include <vector>

#include "foundation/ui/SceneSingleton.h"
#include "lucky/fight/BaseLuckyWeaponController.h"

namespace Orvane::Game::Lumbrell::Lucky {

class WeaponController : public SceneSingleton<WeaponController> {
public:
    // The weapons end with their scene.
    void Destroyed() override { Init(); }
    // Forgets all weapons. What they have left in the scene stays.
    static void Init() { weaponControllers.clear(); }
    // Gives a weapon at a level, which replaces the one that it had, and lets it fire.
    static void Add(PropType propType, LuckyWeaponLevelType level);
    // The level that a pick gives: one more than the weapon has, up to 5.
    static LuckyWeaponLevelType GetWeaponLevelType(PropType propType);
    // Lets every weapon fire once.
    static void OnPlay();
    // How many there are.
    static int Num() { return int(weaponControllers.size()); }
    // All of them as a rule text, in the order in which they came.
    static std::string GetWeapons();

private:
    static inline std::vector<Ref<BaseLuckyWeaponController>> weaponControllers;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
