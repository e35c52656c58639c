/*
 * Shows the nation's figures or the people's in one dialog; both ways of opening it go through
 * OnTab, which loads only the data of the tab chosen.
 */
#include "court/ui/empire/EmpireInfoController.h"

#include "data/player/EmpUser.h"
#include "engine/format.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(EmpireInfoController, "ZurezaDeru.EmpireInfoController");

void EmpireInfoController::Show() {
    BaseDialogController::Show();
    OnTab(Nation);
}

void EmpireInfoController::ShowPeopleInfo() {
    BaseDialogController::Show();
    OnTab(People);
}

void EmpireInfoController::OnTab(int index) {
    DisplayTabs(index);
    if (index == Nation) {
        GetNationalData();
        tx_lv->text = Format("级别：{0}", EmpUser::GetCurrentLv());
    } else if (index == People) {
        GetPeoplesData();
        // The level belongs to the nation's tab, so it is cleared here or it would stay from
        // there.
        tx_lv->text = "";
    }
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
