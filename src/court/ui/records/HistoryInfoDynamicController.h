// The chronicle of a reign that has ended, written line by line.
#pragma once

#include "court/ui/kit/CourtDialog.h"
#include "court/ui/kit/ListView.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class HistoryInfoDynamicController : public CourtDialog<HistoryInfoDynamicController> {
public:
    static constexpr std::string_view Template = "HistoryInfoDynamicController";

    // Opens it on an empty page.
    void Show() override;
    // Counts the lines, and shows none of them yet.
    void GetData();
    // Adds the next line, if there is one; the clip calls it at each beat.
    void WaitForAnimator();
    // Lets the dialog be seen without pausing the game.
    void DisplayEmploy() { SetActive(true); }

    Ref<ListView> list;

    MORE_FIELDS(BaseDialogController, list)
    METHODS(OnClose, WaitForAnimator)

private:
    int lines = 0;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
