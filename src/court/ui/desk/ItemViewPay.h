// A panel of grants with a tab for grain and one for gold, which sets the grain tax. No dialog shows it yet.
#pragma once

#include <vector>

#include "court/ui/desk/OrderPanel.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class ItemViewPay : public OrderPanel {
public:
    // Shows a tab; a value above 0 sets both sliders.
    void Show(int tab = 0, float value = 0);
    // Changes to grain (0) or gold, unless a grant is running.
    void OnTab(int tab);
    // Writes the figures.
    void Display();
    // Moves the grain's slider up by a step.
    void OnAdd();
    // Moves it down by a step.
    void OnSubtract();
    // Sets the tax to the grain's slider, taken as per cent.
    void OnPay();
    // Tells of it.
    void OnPlay();

    std::vector<Ref<Image>> tabBtns;
    Ref<Object> contentFood, contentGold;
    Ref<Text> tx_tip, tx_payValue, tx_foodValue, tx_goldValue, tx_progressFoodValue, tx_progressGoldValue;
    Ref<Slider> sl_progressFood, sl_progressGold;

    MORE_FIELDS(BaseItemView, tabBtns, contentFood, contentGold, tx_tip, tx_payValue, tx_foodValue, tx_goldValue,
                tx_progressFoodValue, tx_progressGoldValue, sl_progressFood, sl_progressGold)
    MORE_METHODS(OrderPanel, OnTab, Display, OnAdd, OnSubtract, OnPay, OnPlay)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
