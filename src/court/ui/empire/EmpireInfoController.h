// The empire in figures.
#pragma once

#include "court/ui/empire/StatisticsDialog.h"
#include "court/ui/kit/CourtDialog.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class EmpireInfoController : public CourtDialog<EmpireInfoController, StatisticsDialog> {
public:
    static constexpr std::string_view Template = "EmpireInfoController";

    // The tabs.
    static constexpr int Nation = 0, People = 1;

    // Opens it on the nation.
    void Show() override;
    // Opens it on the people.
    void ShowPeopleInfo();
    // Shows a tab.
    void OnTab(int index);

    Ref<Text> tx_lv;

    MORE_FIELDS(StatisticsDialog, tx_lv)
    METHODS(OnClose, OnTab)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
