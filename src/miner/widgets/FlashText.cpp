/*
 * Fades a hint out over 3 seconds and in again from second 5, in unscaled time, so slowed game
 * time doesn't delay it; without a Text neither happens.
 */
#include "miner/widgets/FlashText.h"

#include "engine/tween.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(FlashText, "Miner.FlashText");

void FlashText::FirstFrame() {
    flashText = Get<Text>();
    if (!flashText) return;
    Tweens::Alpha(object, 0, 3).Unscaled();
    Run(ComeBack());
}

Routine FlashText::ComeBack() {
    co_await Unscaled{5};
    flashText->colour = Palette::White;
    Tweens::Alpha(object, 1, 0.2f).Unscaled();
}

}  // namespace Orvane::Game::Lumbrell::Miner
