// The dialog that gives out the gold key of a passed level.
#pragma once

#include "hero/campaign/BasePrizeController.h"
#include "hero/campaign/Sheet.h"
#include "hero/data/HeroLevel.h"

namespace Orvane::Game::Lumbrell::Hero {

class HeroLevelKeyController : public Sheet<HeroLevelKeyController, BasePrizeController> {
public:
    static constexpr std::string_view Template = "HeroLevelKeyController";
    using Callback = std::function<void(bool)>;
    using Sheet::Show;

    // Offers a level's key. The callback hears when it has been booked, also after the dialog has gone.
    void Show(const HeroLevel &offered, Callback claimed);
    // Shows the keys that a video has brought.
    void Display(int key);
    // Closes, and lets the tweens go on.
    void OnClose() override;

    HeroLevel level;
    Callback callback;

private:
    // Claims one key, or a random number of them for a video.
    std::function<void(bool)> Claim() override;
};

}  // namespace Orvane::Game::Lumbrell::Hero
