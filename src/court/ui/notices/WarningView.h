// The mark that the people's panel shows while they grow less than they need.
#pragma once

#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class WarningView : public BaseItemView {
public:
    // Shows the mark.
    void Show() { SetActive(true); }
    // Hides it.
    void Close() { SetActive(false); }
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
