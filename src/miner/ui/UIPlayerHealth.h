// The miner's health as a number.
#pragma once

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Miner {

class UIPlayerHealth : public Component {
public:
    // When the scene brings none, the text tagged "PlayerHealthText" becomes it.
    static Ref<UIPlayerHealth> Instance();
    void Created() override { instance = this; }
    void display(float hp);

    Ref<Text> healthText;
    // Grows and shrinks with the health.
    Ref<Image> bar;

    FIELDS(healthText, bar)

private:
    static inline Ref<UIPlayerHealth> instance;
};

}  // namespace Orvane::Game::Lumbrell::Miner
