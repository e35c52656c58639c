// The offer that an item has widened: small cells in rows.
#pragma once

#include "lucky/ui/offers/BaseOfferView.h"

namespace Orvane::Game::Lumbrell::Lucky {

class SelectManySymbolView : public BaseOfferView {
public:
    // Leaves without a pick.
    void OnSkip();

    METHODS(OnReSelect, OnAdReSelect, OnSkip)

private:
    // Makes the cells.
    float ShowChoices() override;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
