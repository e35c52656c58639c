/*
 * Keeps the list of weapons held and passes orders on to their controllers. Add puts a controller
 * on the list the first time its kind is given, and OnPlay, GetWeapons and the level of the next
 * pick all read that list.
 */
#include "lucky/fight/WeaponController.h"

#include "engine/log.h"
#include "lucky/fight/WeaponKinds.h"
#include "lucky/records/Amounts.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(WeaponController, "Lucky.WeaponController");

using Level = LuckyWeaponLevelType;

void WeaponController::Add(PropType propType, Level level) {
    if (!IsWeapon(propType)) return Log::Error("不是武器类型！");
    if (!WeaponKind::Find(propType)) return;
    const Ref<BaseLuckyWeaponController> controller = BaseLuckyWeaponController::Get(propType);
    controller->Show(level);
    // A kind that is picked again is shown at its new level but not listed twice, or OnPlay would
    // fire it twice.
    if (!Holds(weaponControllers, controller)) weaponControllers.push_back(controller);
}

Level WeaponController::GetWeaponLevelType(PropType propType) {
    for (const auto &controller : weaponControllers)
        if (controller->propType == propType)
            return std::min(Level(int(controller->weaponLevelType) + 1), Level::Level5);
    return Level::Level1;
}

void WeaponController::OnPlay() {
    for (const auto &controller : weaponControllers) controller->Show();
}

std::string WeaponController::GetWeapons() {
    std::string text;
    for (const auto &controller : weaponControllers) text += controller->ToNameString();
    return text;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
