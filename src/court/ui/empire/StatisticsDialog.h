// A dialog with the nation on one tab and the people on the other.
#pragma once

#include <vector>

#include "court/ui/empire/NationalInfoView.h"
#include "court/ui/empire/PeoplesInfoView.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class StatisticsDialog : public BaseDialogController {
public:
    // Shows the nation.
    void GetNationalData();
    // Shows the people.
    void GetPeoplesData();
    // Marks a tab as chosen.
    void DisplayTabs(int index);
    // Closes the dialog.
    void OnProgress() { OnClose(); }

    Ref<Text> tx_title;
    std::vector<Ref<Image>> im_tabs;
    Ref<NationalInfoView> itemNationalInfoView;
    Ref<PeoplesInfoView> itemPeoplesInfoView;

    MORE_FIELDS(BaseDialogController, tx_title, im_tabs, itemNationalInfoView, itemPeoplesInfoView)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
