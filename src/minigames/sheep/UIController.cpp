/*
 * Fills the level line and shows the text for a lost game; without a screen, both do nothing.
 */
#include "minigames/sheep/UIController.h"

#include "engine/format.h"
#include "minigames/sheep/SheepLevel.h"

namespace Orvane::Game::Lumbrell::DidodIv {

COMPONENT_NAMED(UIController, "DidodIv.UIController");

void UIController::ShowLevel(const SheepLevel &level) {
    if (!instance || !instance->tx_lv) return;
    // A level without a name uses the shorter pattern, which ignores the second value.
    instance->tx_lv->text = Format(level.info.empty() ? "第{0}关" : "第{0}关 · {1}", level.lv, level.info);
}

void UIController::ShowLost() {
    if (instance) Info(instance->lostInfo);
}

}  // namespace Orvane::Game::Lumbrell::DidodIv
