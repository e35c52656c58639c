/*
 * Switches one dialog between two views by showing one, closing the other and setting the title to
 * match; marking the tab is a separate call, DisplayTabs.
 */
#include "court/ui/empire/StatisticsDialog.h"

#include "foundation/ui/Tabs.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

void StatisticsDialog::GetNationalData() {
    itemNationalInfoView->Show();
    itemPeoplesInfoView->OnClose();
    tx_title->text = "基本国情";
}

void StatisticsDialog::GetPeoplesData() {
    itemPeoplesInfoView->Show();
    itemNationalInfoView->OnClose();
    tx_title->text = "国民情况";
}

void StatisticsDialog::DisplayTabs(int index) { SelectTab(im_tabs, index); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
