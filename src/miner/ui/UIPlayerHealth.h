// The miner's health as a number.
#pragma once

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Miner {

class UIPlayerHealth : public Component {
public:
    static Ref<UIPlayerHealth> Instance();
    Ref<Text> healthText;
    void display(float hp);
    FIELDS(healthText)
};

}  // namespace Orvane::Game::Lumbrell::Miner
