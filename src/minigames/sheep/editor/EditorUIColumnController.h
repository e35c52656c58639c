// The panels that belong to the button of a column or a row.
#pragma once

#include "foundation/ui/SceneSingleton.h"
#include "minigames/sheep/editor/BlockCardButton.h"

namespace Orvane::Game::Lumbrell::DidodIv {

class EditorUIColumnController : public SceneSingleton<EditorUIColumnController> {
public:
    // Shows the column panel, or the row panel, for this button; without a button it hides it.
    static void SetEditColumnButtons(const Ref<BlockCardButton> &button);
    static void SetEditRowButtons(const Ref<BlockCardButton> &button);

    Ref<Object> editColumnButtons, editRowButtons;

    FIELDS(editColumnButtons, editRowButtons)
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
