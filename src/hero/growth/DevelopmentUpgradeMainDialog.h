// Sells a step of the main line, for gold or a video.
#pragma once

#include "hero/growth/DevelopmentDialog.h"

namespace Orvane::Game::Lumbrell::Hero {

class DevelopmentUpgradeMainDialog : public Dialog<DevelopmentUpgradeMainDialog, DevelopmentDialog> {
public:
    static constexpr std::string_view Template = "DevelopmentUpgradeMainDialog";

    // Closes it, if it is open.
    static void Close() { Destroy(Current() ? Current()->object : nullptr); }
    // Shows the step, with its price when it is the next one.
    void Display() override;
    // Buys the step with gold.
    void OnGold();
    // Buys it with a video, after which it still costs its gold.
    void OnAd();

    Ref<Text> tx_adPrice;
    Ref<Object> onWaitObj;

    MORE_FIELDS(DevelopmentDialog, tx_adPrice, onWaitObj)
    METHODS(OnGold, OnAd)
};

}  // namespace Orvane::Game::Lumbrell::Hero
