// Greets the founder in the hall. Only its start button starts the clock, so it can't be closed otherwise.
#pragma once

#include "court/ui/empire/StatisticsDialog.h"
#include "court/ui/kit/CourtDialog.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class EmpireStartController : public CourtDialog<EmpireStartController, StatisticsDialog> {
public:
    static constexpr std::string_view Template = "EmpireStartController";

    // The tabs.
    static constexpr int People = 0, Nation = 1;

    // Opens it on the edict, with neither tab chosen.
    void Show() override;
    // Shows a tab.
    void OnTab(int index);
    // Begins the reign.
    void OnStart();

    // The first page, and its warning to a founder who has no land or no people.
    Ref<Object> edict, barrenHint;

    MORE_FIELDS(StatisticsDialog, edict, barrenHint)
    METHODS(OnClose, OnTab, OnStart)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
