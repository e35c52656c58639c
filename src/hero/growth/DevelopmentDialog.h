// What the small dialogs of a step and of a talent share. They pause nothing.
#pragma once

#include "app/ads/AdTypes.h"
#include "engine/ui.h"
#include "hero/battle/BaseHeroDialogController.h"
#include "hero/growth/HeroDevelopment.h"

namespace Orvane::Game::Lumbrell::Hero {

class DevelopmentDialog : public BaseHeroDialogController {
public:
    using BaseHeroDialogController::Show;

    // Opens on a step.
    void Show(const HeroDevelopment &step);
    // Shows texts, price and the button that fits.
    virtual void Display() = 0;
    // Destroys it.
    void OnClose() override { Destroy(object); }

    HeroDevelopment development;
    Ref<Text> tx_title, tx_info, tx_price;
    Ref<Object> onAdObj, onGoldObj;

    MORE_FIELDS(BaseDialogController, tx_title, tx_info, tx_price, onAdObj, onGoldObj)

protected:
    // Whether the purse has this much gold; says so when not.
    static bool HasGold(int price);
    // Goes on after a video, or at once where the price is none.
    static void Watch(AdUserActionType action, int price, std::function<void()> watched);
    // Buys a step or its talent; then the tree shows it, and the dialog closes.
    static void Buy(HeroDevelopmentType type, const HeroDevelopment &step, const Ref<DevelopmentDialog> &dialog);
};

}  // namespace Orvane::Game::Lumbrell::Hero
