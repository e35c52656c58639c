/*
 * Puts a fresh label with a gain beside the element that it belongs to.
 */
#include "court/hall/hud/AddValueController.h"

#include "engine/format.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(AddValueController, "ZurezaDeru.AddValueController");

void AddValueController::showValueAnime(const Ref<Object> &addObjParent, float addValue) {
    SetActive(true);
    object->SetParent(addObjParent);
    // Place and scale are relative to the parent, so they are set after it.
    object->SetLocalPosition({200, 0});
    object->SetLocalScale({1, 1, 1});
    object->GetBelow<Text>()->text = Format("+{0:N0}", addValue);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
