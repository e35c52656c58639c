// The alarm when a crowd breaks in. It neither pauses the court nor keeps taps from it.
#pragma once

#include <string>

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class WarningController : public Dialog<WarningController> {
public:
    static constexpr std::string_view Template = "WarningController";

    using BaseDialogController::Show;
    // Raises the alarm, as soon as no dialog is open.
    void Show(const std::string &title, const std::string &info);
    // Takes it away.
    void OnClose() override { Destroy(object); }

    // Why the crowd comes, where an event has said so; the next alarm shows it once.
    static inline std::string Tips;

    Ref<Text> tx_title, tx_info, tx_tips;
    Ref<Object> panel;

    MORE_FIELDS(BaseDialogController, tx_title, tx_info, tx_tips, panel)

private:
    // Keeps the panel hidden until no dialog is open, and then plays it. It shows behind none that opens meanwhile.
    Routine RingWhenFree();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
