/*
 * Opens the dialog and fills its list with a row for each policy that GetPolicysNon returns at
 * that moment.
 */
#include "court/ui/policy/PolicyInfoController.h"

#include "court/ui/policy/ItemViewPolicy.h"
#include "empire/records/HallTaskPolicy.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(PolicyInfoController, "ZurezaDeru.PolicyInfoController");

void PolicyInfoController::Show() {
    BaseDialogController::Show();
    content_main->Show<ItemViewPolicy>(HallTaskPolicy::GetPolicysNon());
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
