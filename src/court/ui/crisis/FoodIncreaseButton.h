// One way to more grain.
#pragma once

#include "court/ui/crisis/PricedOption.h"
#include "data/modes/CourtOptions.h"
#include "data/modes/CourtTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class FoodIncreaseButton : public PricedOption {
public:
    // Shows an option.
    void LoadData(const FoodIncreaseData &option);
    // Carries its option out.
    void OnClick() { FoodHandle(data.type); }
    // Has the dialog carry an option out, and works the harvest out anew.
    static void FoodHandle(OfficerTaskType type);

    FoodIncreaseData data;

    METHODS(OnClick)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
