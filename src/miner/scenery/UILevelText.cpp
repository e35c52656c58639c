/*
 * Starts one endless tween that swings the alpha to 0.667 and back.
 */
#include "miner/scenery/UILevelText.h"

#include "engine/tween.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(UILevelText, "Miner.UILevelText");

void UILevelText::FirstFrame() { Tweens::Alpha(object, 0.667f, 1).Loops(-1, true); }

}  // namespace Orvane::Game::Lumbrell::Miner
