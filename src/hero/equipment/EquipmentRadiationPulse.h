// A wave from the hero that hits monsters and destroys their shots. Its clip ends the wave, and later the pulse.
#pragma once

#include "foundation/ui/SceneSingleton.h"
#include "hero/equipment/BaseHeroEquipmentController.h"

namespace Orvane::Game::Lumbrell::Hero {

class EquipmentRadiationPulse : public SceneSingleton<EquipmentRadiationPulse, BaseHeroEquipmentController> {
public:
    // Sends a wave with an attack rate, unless the last one began less than 2 seconds ago.
    static void Show(float atk);
    // Hits, or destroys a shot.
    void ContactEnter(const Contact &contact) override;

    // Shown when the armour makes it push monsters back.
    Ref<Object> pushoffObj;

    MORE_FIELDS(BaseHeroEquipmentController, pushoffObj)
};

}  // namespace Orvane::Game::Lumbrell::Hero
