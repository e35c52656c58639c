// A remedy that the dialog of the empire's security offers.
#pragma once

#include "court/ui/crisis/PricedOption.h"
#include "data/modes/CourtOptions.h"
#include "data/modes/CourtTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class TaskInfoButton : public PricedOption {
public:
    // Shows a remedy.
    void Display(const TaskinfoData &remedy);
    // Alias of Display, which lists call.
    void LoadData(const TaskinfoData &remedy) { Display(remedy); }
    // Closes the dialog in which it stands, and carries the remedy out.
    void OnClick();
    // Carries out a remedy, and settles the land's figures and the security task.
    static void FoodHandle(OfficerTaskType kind);

    METHODS(OnClick)

private:
    TaskinfoData data{};
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
