/*
 * Speaks a random line from datas in a bubble sized to it, and plays the speaker's animation.
 */
#include "app/menus/UITeasing.h"

#include "engine/format.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(UITeasing);

void UITeasing::FirstFrame() {
    if (animator) animator->unscaled = true;
}

void UITeasing::PlayAnimator(std::string_view trigger, float speed) {
    if (!animator) return;
    animator->speed = speed > 0 ? speed : 0.5f;
    animator->Fire(trigger);
}

void UITeasing::OnUpdateDialog() {
    if (!datas.empty()) OnSetTxtUI(Random::Pick(datas));
}

void UITeasing::OnSetTxtUI(const std::string &info) {
    const int length = Utf8::Length(info);
    // Ten characters fill a row of 40, rounded up, plus 40: 25 characters make 3 rows and 160, 10
    // make 80.
    rt_dialog->SetHeight(length < 10 ? 80 : float(40 * ((length + 9) / 10) + 40));
    tx_dialog->text = info;
}

}  // namespace Orvane::Game::Lumbrell
