// The panel of the grain tax: a rate on one tab, a single levy on the other.
#pragma once

#include <vector>

#include "court/ui/desk/OrderPanel.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class ItemViewTax : public OrderPanel {
public:
    // Begins to bring the figures up to date.
    void FirstFrame() override;
    // Shows the panel on a tab.
    void Show(int tab = 0);
    // Changes to the rate (0) or the levy, unless an order is running.
    void OnTab(int tab);
    // Writes the figures for the sliders as they stand.
    void Display();
    // Raises the rate by a step.
    void OnAdd();
    // Lowers it by a step.
    void OnSubtract();
    // Puts the rate into force.
    void OnTax();
    // Takes the levy.
    void OnTaxOnce();
    // Takes the panel away.
    void OnClose() { Destroy(object); }

    std::vector<Ref<Image>> tabBtns;
    Ref<Object> contentRate, contentOnce, btnTaxObj, btnTaxOnceObj;
    Ref<Text> tx_tip, tx_areaValue, tx_prodValue, tx_info, tx_progress_value, tx_foodValue, tx_goldValue;
    Ref<Text> tx_food_progress_value, tx_gold_progress_value;
    // Says how long the people's store would last.
    Ref<Text> tx_lasts;
    // Warns of a levy that would leave them without one.
    Ref<Text> tx_starves;
    Ref<Slider> tax_progress, tax_food_once_progress, tax_gold_once_progress;

    MORE_FIELDS(BaseItemView, tabBtns, contentRate, contentOnce, btnTaxObj, btnTaxOnceObj, tx_tip, tx_areaValue,
                tx_prodValue, tx_info, tx_progress_value, tx_foodValue, tx_goldValue, tx_food_progress_value,
                tx_gold_progress_value, tx_lasts, tx_starves, tax_progress, tax_food_once_progress,
                tax_gold_once_progress)
    MORE_METHODS(OrderPanel, OnTab, Display, OnAdd, OnSubtract, OnTax, OnTaxOnce)

private:
    // Sets the rate's slider to the tax in force.
    void DisplayProgress();
    // Sets the levy's sliders to its amount.
    void DefaultTaxValue();
    // Says that the rate is in force.
    void OnTaxFinshed();
    // Tells of the levy.
    void OnTaxOnceFinshed();
    // Offers the buttons again, with the figures after an order.
    void OfferOrders();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
