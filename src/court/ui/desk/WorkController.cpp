/*
 * Opens the dialog and then fills its list with the unread memorials, fetched anew at each opening
 * and drawn as ItemViewNote cells.
 */
#include "court/ui/desk/WorkController.h"

#include "court/ui/desk/ItemViewNote.h"
#include "empire/records/HallNote.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(WorkController, "ZurezaDeru.WorkController");

void WorkController::Show() {
    BaseDialogController::Show();
    GetData();
}

void WorkController::GetData() { content_main->Show<ItemViewNote>(HallNote::GetUnreadNotes()); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
