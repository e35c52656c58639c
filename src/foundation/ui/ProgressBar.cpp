/*
 * Sizes, places and colours a bar made of a filling and an optional frame. Most Display methods
 * turn their input into a share and hand it to Fill with the size of their kind of bar; Fill keeps
 * the share and passes a width to SetSize. DisplayState enters at SetSize, so value still holds
 * the last share.
 */
#include "foundation/ui/ProgressBar.h"

#include <algorithm>

namespace Orvane::Game::Lumbrell {

COMPONENT(ProgressBar);

Ref<ProgressBar> ProgressBar::Get() {
    if (!instance)
        if (const Ref<Object> made = GetPrefab()) instance = made->Get<ProgressBar>();
    return instance;
}

void ProgressBar::Show(ProgressBarType type, float percent) {
    progressValue->picture = type == ProgressBarType::GREEN         ? sp_green
                             : type == ProgressBarType::GREEN_BLACK ? sp_green_black
                             : type == ProgressBarType::RED_BLACK   ? sp_red_black
                                                                    : sp_red;
    Display(percent);
}

void ProgressBar::Fill(float share, Vec2 whole) {
    value = share;
    SetSize(share * whole.x, whole);
}

void ProgressBar::SetSize(float width, Vec2 whole) {
    // A width of 0 would mean the picture's own.
    progressValue->size = {std::max(width, 1e-4f), whole.y};
    // Half of the whole width, not of the filling's, so the filling's place stays put when its
    // value changes.
    progressValue->object->SetLocalPosition({-whole.x / 2, 0});
    if (frame) frame->size = whole + Vec2{0.06f, 0.06f};
    SetActive(true);
}

// 0 or less still leaves a sliver: 0.001 of 0.48 is 0.00048 wide. 50 gives 0.24, and more than 100
// is not capped here.
void ProgressBar::Display(float percent) { Fill(percent > 0 ? percent / 100 : 0.001f, {0.48f, 0.1f}); }
void ProgressBar::DisplayKing(float percent) { Fill(percent / 100, {1, 0.16f}); }
void ProgressBar::DisplayBoss(float percent) { Fill(percent / 100, {1.96f, 0.36f}); }
void ProgressBar::DisplayHero(float share) { Fill(std::min(share, 1.f), {0.96f, 0.12f}); }
void ProgressBar::LuckyDisplay(float share) { Fill(std::min(share, 1.f), {0.56f, 0.12f}); }

void ProgressBar::ShowState(float width) { DisplayState(width); }
void ProgressBar::DisplayState(float width) { SetSize(width, {0.48f, 0.1f}); }

}  // namespace Orvane::Game::Lumbrell
