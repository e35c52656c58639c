// One way to more grain.
#pragma once

#include "data/modes/CourtOptions.h"
#include "data/modes/CourtTypes.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class FoodIncreaseButton : public Component {
public:
    // Shows an option.
    void LoadData(const FoodIncreaseData &option);
    // Carries its option out.
    void OnClick() { FoodHandle(data.type); }
    // Has the dialog carry an option out, and works the harvest out anew.
    static void FoodHandle(OfficerTaskType type);

    Ref<Text> tx_name, tx_info;
    FoodIncreaseData data;

    FIELDS(tx_name, tx_info)
    METHODS(OnClick)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
