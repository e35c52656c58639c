// The usual offer: large cards side by side.
#pragma once

#include "lucky/ui/offers/BaseOfferView.h"

namespace Orvane::Game::Lumbrell::Lucky {

class SelectSymbolView : public BaseOfferView {
public:
    // Leaves without a pick.
    void OnSkip();
    // Leaves without a pick after a video. No button calls it: skipping is free, and a slip's ban is not for sale.
    void OnAdSkip();
    // Shows a video that gives nothing; no button calls it.
    void OnAdGetAll();

    METHODS(OnReSelect, OnAdReSelect, OnSkip, OnAdSkip, OnAdGetAll)

private:
    // Makes the cards, all as high as the highest.
    float ShowChoices() override;
    // The card of one choice.
    Ref<Rect> MakeCard(const BaseProp &choice) const;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
