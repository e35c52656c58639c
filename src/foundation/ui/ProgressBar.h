// The bar over units, officers, kings, bosses and players.
#pragma once

#include <string>

#include "engine/draw.h"

namespace Orvane::Game::Lumbrell {

ENUM(ProgressBarType, GREEN = 0, RED = 1, GREEN_BLACK = 2, RED_BLACK = 3)

// Every call that takes a value also switches the bar on. Sizes are in world units.
class ProgressBar : public Component {
public:
    // ---- In per cent
    // Sets the colour and the value of a unit's bar.
    void Show(ProgressBarType type, float value);
    // These three differ in the bar's size.
    void Display(float value);
    void DisplayKing(float value);
    void DisplayBoss(float value);
    // ---- As a share of 1
    void DisplayHero(float value);
    void LuckyDisplay(float value);
    // ---- As a width
    void ShowState(float value);
    void DisplayState(float value);

    // Switches the bar on.
    void Show() { SetActive(true); }
    // Switches it off.
    void Hide() { SetActive(false); }

    // A new bar.
    static Ref<Object> GetPrefab() { return Instantiate("ProgressBar"); }
    // One shared bar, made at first need.
    static Ref<ProgressBar> Get();

    Ref<Sprite> progressValue, frame;
    std::string sp_red, sp_green, sp_red_black, sp_green_black;
    // What was shown last, as a share.
    float value = 0;

    FIELDS(progressValue, frame, sp_red, sp_green, sp_red_black, sp_green_black, value)

private:
    // Fills a share of a bar of this size.
    void Fill(float share, Vec2 whole);
    // Draws the filling, and around it the frame of the whole bar with its middle on the object.
    void SetSize(float width, Vec2 whole);
    static inline Ref<ProgressBar> instance;
};

}  // namespace Orvane::Game::Lumbrell
