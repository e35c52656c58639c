/*
 * Animates the small workers on menus and lets the player dismiss them. UIArtisan starts its clip
 * in the first frame, after the base has set the animator to unscaled time, and asks the virtual
 * Work which clip to play.
 */
#include "defence/board/people/UIWorker.h"

#include "engine/time.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(UIOfficer, "Defence.UIOfficer");
COMPONENT_NAMED(UIArtisan, "Defence.UIArtisan");
COMPONENT_NAMED(UICarpenter, "Defence.UICarpenter");

void UIOfficer::PlayAnimator(std::string_view trigger, float speed) {
    const float scaled = float(level) * speed;
    // A level or speed of 0 would freeze the clip, so 0.5 stands in for it.
    animator->speed = scaled > 0 ? scaled : 0.5f;
    animator->Fire(trigger);
}

void UIOfficer::OnShowMenu() {
    if (fireObj) fireObj->SetActive(!fireObj->IsActiveSelf());
}

void UIOfficer::OnFire() {
    if (fireObj) fireObj->SetActive(false);
    SetActive(false);
}

void UIArtisan::FirstFrame() {
    UIOfficer::FirstFrame();
    PlayAnimator(Work(), Random::Range(0.5f, 3.f));
}

// Drawn anew at each call; FirstFrame asks once and fires the answer.
std::string_view UICarpenter::Work() const { return Random::Range(0, 10) < 8 ? "sawing" : "working"; }

}  // namespace Orvane::Game::Lumbrell
