// The emperor's desk: memorials, policies in force, the grain tax and relief, each on a tab.
#pragma once

#include <vector>

#include "court/ui/desk/OrderPanel.h"
#include "court/ui/kit/CourtDialog.h"
#include "court/ui/kit/ListView.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class EmperorServiceController : public CourtDialog<EmperorServiceController> {
public:
    static constexpr std::string_view Template = "EmperorServiceController";

    enum Tab { Notes, Policies, Tax, Relief };

    // Opens the list of memorials without title and badges.
    void Show() override;
    // Opens the memorials and gives their number.
    int ShowNotes();
    // Opens the policies.
    void ShowPolicys();
    // Opens the tax, on its rate or on the single levy.
    void ShowTax(bool once);
    // Lists the memorials anew, if the desk is open.
    static void RefreshNotes();
    // Changes to a tab. That of the relief also opens the desk, without pausing the court.
    void OnTab(int index);
    // Closes the desk. What was just ordered on it is told first.
    void OnClose() override;
    // Leaves for the tax dialog.
    void OnTaxinfo();
    // Lists the unanswered memorials, then the answered ones, and gives the number of the latter.
    int GetNotesData();
    // Lists the unread messages and gives their number.
    int GetMessagesData();
    // Counts what waits on the tabs of memorials and relief.
    void DisplayBadges();

    Ref<Text> tx_title, tx_disasterflagValue, tx_noteflagValue;
    Ref<ListView> content_main;
    std::vector<Ref<Image>> tabs;
    // Holds the panel of the tax or the relief.
    Ref<Image> content_background;
    Colour content_default, content_selected;
    Ref<Object> disasterFlagObj, noteFlagObj;

    MORE_FIELDS(BaseDialogController, tx_title, tx_disasterflagValue, tx_noteflagValue, content_main, tabs,
                content_background, content_default, content_selected, disasterFlagObj, noteFlagObj)
    METHODS(OnClose, OnTab, OnTaxinfo)

private:
    // Lists the policies that are under way, then those in force.
    void GetPolicyData();
    // Shows the panel of the tax.
    void GetTaxData();
    // Shows the panel of the relief.
    void GetPayData();
    // Tells of an order that was just given in the panel.
    void TellOfOrder();
    // Takes the last panel away, and shows either the list or room for a panel.
    void Clear(bool isList);

    Ref<OrderPanel> panel;
    int notesNum = 0;
    bool isTaxOnce = false;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
