// The chronicle of the reign.
#pragma once

#include "court/ui/kit/CourtDialog.h"
#include "court/ui/kit/ListView.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class HistoryInfoController : public CourtDialog<HistoryInfoController> {
public:
    static constexpr std::string_view Template = "HistoryInfoController";

    // Opens it at the founding.
    void Show() override;
    // Lists every line.
    void GetData();
    // Lets the dialog be seen without pausing the game.
    void DisplayEmploy() { SetActive(true); }

    Ref<ListView> list;

    MORE_FIELDS(BaseDialogController, list)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
