/*
 * Shows the miner's health as text and, where one is set, as a bar. Instance can attach the
 * component to a tagged text.
 */
#include "miner/ui/UIPlayerHealth.h"

#include <algorithm>

#include "engine/format.h"
#include "miner/player/Player.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(UIPlayerHealth, "Miner.UIPlayerHealth");

Ref<UIPlayerHealth> UIPlayerHealth::Instance() {
    if (!instance)
        if (const Ref<Object> text = FindTagged("PlayerHealthText")) instance = text->Add<UIPlayerHealth>();
    return instance;
}

void UIPlayerHealth::display(float hp) {
    // A component attached by Instance has no fields set, so it finds the text on its own object.
    if (!healthText) healthText = Get<Text>();
    if (healthText) healthText->text = Format("{0}", std::max(hp, 0.f));
    if (!bar) return;
    constexpr float LowShare = 0.3f;
    const float share = Clamp01(hp / Player::FullHealth);
    bar->filled = share;
    // A share of exactly 0.3 is already red.
    bar->picture = share > LowShare ? "progress_jade" : "progress_red";
}

}  // namespace Orvane::Game::Lumbrell::Miner
