// The storm that shows that the armour has weakened a shot. It hits nothing.
#pragma once

#include "engine/draw.h"
#include "foundation/ui/SceneSingleton.h"
#include "hero/equipment/BaseHeroEquipmentController.h"
#include "hero/equipment/Swirl.h"

namespace Orvane::Game::Lumbrell::Hero {

class EquipmentWindstorm : public LazySingleton<EquipmentWindstorm, BaseHeroEquipmentController> {
public:
    static constexpr std::string_view Template = "EquipmentWindstorm";

    // Begins a storm.
    void Play();
    // Grows.
    void Frame() override { tf_weapon->SetLocalScale(swirl.Step()); }

    Ref<Object> tf_weapon;
    Ref<Particles> particle;

    MORE_FIELDS(BaseHeroEquipmentController, tf_weapon, particle)

private:
    Swirl swirl;
};

}  // namespace Orvane::Game::Lumbrell::Hero
