/*
 * Keeps the skill and level it was opened with until the button starts them, which happens before
 * closing because closing destroys the dialog.
 */
#include "defence/ui/dialogs/KungfuInfoController.h"

#include "defence/battle/KungfuController.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(KungfuInfoController, "Defence.KungfuInfoController");

void KungfuInfoController::Show(BlockPropType skill, int skillLevel) {
    BaseDialogController::Show();
    propType = skill;
    level = skillLevel;
}

void KungfuInfoController::OnUseing() {
    KungfuController::Activation(propType, level);
    OnClose();
}

}  // namespace Orvane::Game::Lumbrell::Defence
