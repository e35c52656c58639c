// The dialog that gives out the book of a region.
#pragma once

#include "hero/campaign/BasePrizeController.h"
#include "hero/campaign/Sheet.h"
#include "hero/data/HeroRegion.h"

namespace Orvane::Game::Lumbrell::Hero {

class HeroLevelBookController : public Sheet<HeroLevelBookController, BasePrizeController> {
public:
    static constexpr std::string_view Template = "HeroLevelBookController";
    using Callback = std::function<void(bool)>;
    using Sheet::Show;

    // Offers a region's book. The callback hears when it has been booked, also after the dialog has gone.
    void Show(const HeroRegion &region, Callback claimed);
    // Shows the books that a video has brought.
    void Display(int books);
    // Closes, and lets the tweens go on.
    void OnClose() override;

    HeroRegion level;
    Callback callback;

private:
    // Claims the region's book.
    std::function<void(bool)> Claim() override;
};

}  // namespace Orvane::Game::Lumbrell::Hero
