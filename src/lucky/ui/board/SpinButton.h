// The spin button of the money theme, which counts the years.
#pragma once

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Lucky {

class SpinButton : public BaseItemView {
public:
    // Starts its clip.
    void Play() { PlayAnimator("play", 1); }
    // The end of that clip: the new age is shown.
    void OnPlayFinished();

    Ref<Text> tx_Name;

    MORE_FIELDS(BaseItemView, tx_Name)
    METHODS(OnPlayFinished)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
