// The end of a reign: how long it lasted, and why it ended.
#pragma once

#include "court/ui/kit/CourtDialog.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class ZurezaderuGameOverController : public CourtDialog<ZurezaderuGameOverController> {
public:
    static constexpr std::string_view Template = "ZurezaDeruGameOverController";

    // Opens it above everything else.
    void Show() override;
    // Leaves for the start screen.
    void OnGameRestart();

    // Whether the dialog is open.
    static bool IsShowed() { return instance && instance->object->IsActive(); }

    Ref<Text> tx_day, tx_reason;

    MORE_FIELDS(BaseDialogController, tx_day, tx_reason)
    METHODS(OnClose, OnGameRestart)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
