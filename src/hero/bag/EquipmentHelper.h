// The page that explains equipment.
#pragma once

#include "hero/campaign/Sheet.h"

namespace Orvane::Game::Lumbrell::Hero {

class EquipmentHelper : public Sheet<EquipmentHelper, BaseDialogController> {
public:
    static constexpr std::string_view Template = "EquipmentHelper";
};

}  // namespace Orvane::Game::Lumbrell::Hero
