/*
 * Shows either the introduction of a kind of people or the page of one worker, and raises his
 * level from there. The overload with a worker sets person before it calls Display, because
 * Display and its overrides read him without a check. An upgrade calls Display again, which
 * refreshes the level and the buttons.
 */
#include "defence/board/people/PeopleDialog.h"

#include "defence/board/people/PeopleFarmerController.h"
#include "engine/format.h"
#include "foundation/ui/ToastEx.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(PeopleDialog, "Defence.PeopleDialog");
COMPONENT_NAMED(PeopleFarmerController, "Defence.PeopleFarmerController");
COMPONENT_NAMED(PeopleGuarderController, "Defence.PeopleGuarderController");

void PeopleDialog::Show() {
    BaseDialogController::Show();
    introduceObj->SetActive(true);
    mainContentObj->SetActive(false);
}

void PeopleDialog::Show(const Ref<BlockWorker> &shown) {
    BaseDialogController::Show();
    introduceObj->SetActive(false);
    mainContentObj->SetActive(true);
    person = shown;
    Display();
}

void PeopleDialog::Display() {
    detailed->text = Format("【级别】：{0}\n", person->level);
    // The two conditions are opposites, so exactly one of the two objects is shown.
    upgradeObj->SetActive(person->level < highestLevel);
    okObj->SetActive(person->level >= highestLevel);
}

void PeopleDialog::OnUpgrade() {
    // The battle goes on behind the dialog, and he may have fallen.
    if (!person) return OnClose();
    if (person->level >= highestLevel) return ToastEx::Show("已经最大级别！", 2);
    person->OnUpgrade();
    Display();
}

}  // namespace Orvane::Game::Lumbrell
