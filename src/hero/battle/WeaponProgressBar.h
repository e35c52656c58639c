// The thin bar under the hero that shows how far his own weapon has cooled down.
#pragma once

#include "engine/draw.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Hero {

class WeaponProgressBar : public LazySingleton<WeaponProgressBar> {
public:
    static constexpr std::string_view Template = "WeaponProgressBar";

    // Shows a share, at most 1.
    void Display(float share);
    void Show(float share) { Display(share); }
    // Shows a width in units.
    void DisplayState(float width);
    void ShowState(float width) { DisplayState(width); }
    // Hides it.
    void Hide();

    Ref<Sprite> progressValue;
    // The share shown last.
    float value = 0;

    FIELDS(progressValue, value)

private:
    // Sizes the filling, and shows or hides the bar.
    void Fill(Vec2 size, bool shown);
};

}  // namespace Orvane::Game::Lumbrell::Hero
