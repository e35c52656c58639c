// The helmet's aura: monsters in it are slow, and pass through each other.
#pragma once

#include <vector>

#include "foundation/ui/SceneSingleton.h"
#include "hero/battle/BaseHeroBlock.h"
#include "hero/equipment/BaseHeroEquipmentController.h"

namespace Orvane::Game::Lumbrell::Hero {

class EquipmentSpeedDown : public LazySingleton<EquipmentSpeedDown, BaseHeroEquipmentController> {
public:
    static constexpr std::string_view Template = "EquipmentSpeedDown";

    // Raises the aura, for the whole battle.
    static void Show(bool epic) { Get()->isEpic = epic; }
    // Grows with the hero's range.
    static void SetAr();
    // Slows those inside, and frees those who have left. It polls, since making a trigger of one ends its contacts.
    void PhysicsStep() override;

    float radius = 3;

    MORE_FIELDS(BaseHeroEquipmentController, radius)

private:
    bool isEpic = false;
    std::vector<Ref<BaseHeroBlock>> slowed;
};

}  // namespace Orvane::Game::Lumbrell::Hero
