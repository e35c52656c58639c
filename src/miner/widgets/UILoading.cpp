/*
 * Lowers the wheel's angle by 6 each frame, so its speed follows the frame rate, and lets a timer
 * call hide.
 */
#include "miner/widgets/UILoading.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(UILoading, "Miner.UILoading");

void UILoading::Frame() {
    if (loadingImage) loadingImage->object->SetLocalAngle(loadingImage->object->LocalAngle() - 6);
}

void UILoading::show() {
    SetActive(true);
    After(5, [this] { hide(); });
}

}  // namespace Orvane::Game::Lumbrell::Miner
