// The state that a treasure carrier's death begins for some pieces, and the next hit on the hero ends. It lasts as
// long as its glow is there.
#pragma once

#include "foundation/ui/SceneSingleton.h"
#include "foundation/util/CallIfThere.h"
#include "hero/equipment/BaseHeroEquipmentController.h"

namespace Orvane::Game::Lumbrell::Hero {

class EquipmentExtraReward : public LazySingleton<EquipmentExtraReward, BaseHeroEquipmentController> {
public:
    static constexpr std::string_view Template = "EquipmentExtraReward";

    // Begins it.
    static void Show() { Get(); }
    // Whether it lasts.
    static bool IsExtraReward() { return bool(Current()); }
    // Ends it.
    static void Close() { CallIfThere(Current(), &EquipmentExtraReward::OnClose); }
};

}  // namespace Orvane::Game::Lumbrell::Hero
