#include "minigames/sheep/editor/EditorUIColumnController.h"

#include "minigames/sheep/editor/EditorMapController.h"

namespace Orvane::Game::Lumbrell::DidodIv {

COMPONENT_NAMED(EditorUIColumnController, "DidodIv.EditorUIColumnController");

namespace {

// Shows a panel, if the scene has it, exactly when there is a button for it.
void ShowFor(const Ref<Object> &panel, const Ref<BlockCardButton> &button) {
    if (!panel) return;
    panel->SetActive(bool(button));
    EditorMapController::OnSelectedLayerButton(button);
}

}  // namespace

void EditorUIColumnController::SetEditColumnButtons(const Ref<BlockCardButton> &button) {
    if (instance) ShowFor(instance->editColumnButtons, button);
}

void EditorUIColumnController::SetEditRowButtons(const Ref<BlockCardButton> &button) {
    if (instance) ShowFor(instance->editRowButtons, button);
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
