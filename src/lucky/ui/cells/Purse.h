// The run's gold in a dialog.
#pragma once

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Lucky {

class Purse : public Component {
public:
    // Keeps the amount up to date.
    void LateFrame() override;

    Ref<Text> tx_goldValue;

    FIELDS(tx_goldValue)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
