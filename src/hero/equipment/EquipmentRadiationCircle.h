// A circle on the ground that hits whatever enters it: one that follows the hero, and others that last for seconds.
#pragma once

#include "hero/equipment/BaseHeroEquipmentController.h"

namespace Orvane::Game::Lumbrell::Hero {

class EquipmentRadiationCircle : public BaseHeroEquipmentController {
public:
    // Lays a circle for so many seconds of battle.
    static void Create(Vec3 place, float lifeTime, float atk);
    // Makes the circle that follows the hero to the end.
    static void Show(float atk);
    // Counts its time.
    void Frame() override;
    // Hits all but shots.
    void ContactEnter(const Contact &contact) override;

private:
    // A new circle, as large and strong as helmet and cloak make it.
    static Ref<EquipmentRadiationCircle> Display(Vec3 place, float atk);

    float lifeTime = 0;
};

}  // namespace Orvane::Game::Lumbrell::Hero
