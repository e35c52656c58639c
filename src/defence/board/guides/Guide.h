// A tutorial that lies over the board. Buttons and cells can be used under it, but board and battle stand still.
#pragma once

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell {

class Guide : public BaseDialogController {
public:
    // Whether any guide is up.
    static bool IsAnyShown() { return shown > 0; }

    // Dims the board and opens.
    void Show() override;
    // Holds the board still, which the end of a drag would release.
    void LateFrame() override;
    // Counts it among those that are up.
    void Enabled() override { ++shown; }
    // No longer counts it, whether it was closed or destroyed.
    void Disabled() override { --shown; }

    Ref<Image> background;
    Ref<Object> hand;

    MORE_FIELDS(BaseDialogController, background, hand)

private:
    static inline int shown = 0;
};

}  // namespace Orvane::Game::Lumbrell
