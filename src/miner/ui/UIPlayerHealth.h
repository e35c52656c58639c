// The miner's health as a number.
#pragma once

#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Miner {

class UIPlayerHealth : public SceneSingleton<UIPlayerHealth> {
public:
    // When the scene brings none, the text tagged "PlayerHealthText" becomes it.
    static Ref<UIPlayerHealth> Instance();
    // Shows a health as number and bar; the bar turns red when little is left.
    void display(float hp);

    Ref<Text> healthText;
    // Grows and shrinks with the health.
    Ref<Image> bar;

    FIELDS(healthText, bar)
};

}  // namespace Orvane::Game::Lumbrell::Miner
