// Explains a help with the idioms, and uses it.
#pragma once

#include <string>

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Defence {

ENUM(PROP_TYPE, EMPTY = 0, HINT = 1, REFRESH = 2, LUCKY_HAND = 3)

class PropController : public Dialog<PropController> {
public:
    static constexpr std::string_view Template = "PropController";

    // Opens for a kind of help.
    void Show(PROP_TYPE prop);
    // Uses it and closes.
    void OnGet() override;

    PROP_TYPE propType = PROP_TYPE::EMPTY;
    Ref<Text> title, detailed, nums;
    Ref<Object> hintObj, refreshObj, handObj;

    MORE_FIELDS(BaseDialogController, title, detailed, nums, hintObj, refreshObj, handObj)
    METHODS(OnClose, OnGet)

private:
    using BaseDialogController::Show;
};

}  // namespace Orvane::Game::Lumbrell::Defence
