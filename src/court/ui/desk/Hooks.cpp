// What menus, hall and offices open of the desk and the dialogs around it.
#include <string>

#include "app/menus/Menus.h"
#include "court/SceneHooks.h"
#include "court/ui/desk/EmperorServiceController.h"
#include "court/ui/desk/TaxController.h"
#include "court/ui/desk/WorkController.h"
#include "court/ui/loans/DebitInfosAskController.h"
#include "court/ui/loans/DebitInfosController.h"
#include "court/ui/loans/DueDebitController.h"
#include "court/ui/loans/DueDebitInfosController.h"
#include "court/ui/notices/WarningController.h"
#include "court/ui/policy/PolicyInfoController.h"
#include "court/ui/policy/WordFormationController.h"
#include "court/ui/reserves/ItemViewHatcheryGroup.h"
#include "court/ui/tasks/FoundArmyController.h"
#include "court/ui/tasks/TaskInfoController.h"
#include "court/ui/trade/WeaponTradeController.h"
#include "empire/CourtHooks.h"
#include "foundation/util/CallIfThere.h"
#include "foundation/util/CourtStatus.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

// Brings the lists of memorials up to date after an answer.
void RefreshNotes() {
    // The desk and the WorkController each list memorials, so both are renewed; CallIfThere passes
    // over the one that isn't there.
    EmperorServiceController::RefreshNotes();
    CallIfThere(WorkController::Current(), &WorkController::GetData);
}

// Opens the warning of a crowd, unless the reign is over: the clock goes on, but no crowd comes in any more.
void ShowWarning(const std::string &title, const std::string &info) {
    // The status is read at the moment of the warning, so a reign that ended in the meantime also
    // silences it.
    if (CourtStatus::Get() != GameStatus::Gameover) WarningController::Get()->Show(title, info);
}

}  // namespace

// Callers open these dialogs by name through Menus::Do, without including their headers. The name
// is a plain string, so a change here has to be made at each caller too.
MENU_ACTION("EmperorServiceController.ShowNotes", [] { EmperorServiceController::Get()->ShowNotes(); });
// This is the function above, which also renews the WorkController, and not the static method of
// the desk alone.
MENU_ACTION("EmperorServiceController.RefreshNotes", RefreshNotes);
MENU_ACTION("WorkController", [] { WorkController::Get()->Show(); });
MENU_ACTION("TaxController", [] { TaxController::Get()->Show(); });
// Opens the same dialog as the action before it, but at once on the single levy.
MENU_ACTION("TaxController.Once", [] { TaxController::Get()->Show(TaxType::Once); });
// Measures::BackToTasks uses this name and then raises the narration above the board.
MENU_ACTION("TaskInfoController", [] { TaskInfoController::Get()->Show(); });
// The dialog is told which task it serves, so this name stands for the founding of the army only.
MENU_ACTION("FoundArmyController", [] { FoundArmyController::Get()->Show(TaskType::FoundArmy); });
MENU_ACTION("PolicyInfoController", [] { PolicyInfoController::Get()->Show(); });
MENU_ACTION("WordFormationController", [] { WordFormationController::Get()->Show(); });
// This dialog and the next live in the nested namespace Debits, unlike the two loan dialogs after
// them.
MENU_ACTION("DebitInfosController", [] { Debits::DebitInfosController::Get()->Show(); });
MENU_ACTION("DueDebitInfosController", [] { Debits::DueDebitInfosController::Get()->Show(); });
// Measures::RelieveOrBorrow comes here when the treasury holds too little grain for a relief.
MENU_ACTION("DebitInfosAskController", [] { DebitInfosAskController::Get()->Show(); });
MENU_ACTION("DueDebitController", [] { DueDebitController::Get()->Show(); });
MENU_ACTION("WeaponTradeController", [] { WeaponTradeController::Get()->Show(); });
MENU_ACTION("ItemViewHatcheryGroup", ItemViewHatcheryGroup::Open);

// The hook is filled with the function above rather than with the dialog itself, so the check for
// the end of the reign holds for whoever calls it.
FILL(dialogHooks.showWarning, ShowWarning);
// Only stores the tips in a static member, and opens no warning.
FILL(screenHooks.setWarningTips, [](const std::string &tips) { WarningController::Tips = tips; });

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
