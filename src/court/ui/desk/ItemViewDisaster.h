// The panel of the relief: the oldest request, and how much of it to grant.
#pragma once

#include <functional>
#include <optional>

#include "court/ui/desk/OrderPanel.h"
#include "empire/records/HallDisaster.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class ItemViewDisaster : public OrderPanel {
public:
    // Keeps the price up to date.
    void FirstFrame() override;
    // Shows the oldest open request.
    void Show();
    // Shows a request, or that there is none.
    void Show(const std::optional<HallDisaster> &request);
    // Writes the grain that would be granted.
    void OnFoodValueChanged(float value);
    // Writes the gold that would be granted, which is no more than the treasury has.
    void OnGoldValueChanged(float value);
    // Grants a step more of the grain.
    void OnAdd();
    // Grants a step less of it.
    void OnSubtract();
    // Grants the request as the sliders stand.
    void OnPay();
    // Pays the grant, which answers the request.
    void OnPayYes();
    // Refuses the request.
    void OnPayNo();
    // Asks the ministers for a request.
    void OnDisasterBtn();
    // Hands out the standard relief.
    void OnReliefPeople();
    // Takes the panel away.
    void OnClose() { Destroy(object); }

    // Called whenever another request is on show.
    std::function<void()> shown;

    Ref<Text> tx_name, tx_note, tx_progressFoodValue, tx_progressGoldValue, tx_price;
    Ref<Text> tx_relieve, tx_loan, tx_ask;
    Ref<Slider> sl_progressFood, sl_progressGold;
    Ref<Object> progressFoodObj, progressGoldObj, btnsObj, disasterBtn, btn_grant;

    MORE_FIELDS(BaseItemView, tx_name, tx_note, tx_progressFoodValue, tx_progressGoldValue, sl_progressFood,
                sl_progressGold, progressFoodObj, progressGoldObj, btnsObj, disasterBtn, tx_price, tx_relieve, tx_loan,
                tx_ask, btn_grant)
    MORE_METHODS(OrderPanel, OnFoodValueChanged, OnGoldValueChanged, OnAdd, OnSubtract, OnPay, OnPayYes, OnPayNo,
                 OnDisasterBtn, OnReliefPeople)

private:
    // Draws the request, with the sliders at what the treasury can pay.
    void Display();
    // Says what can be done without a request, and what it would take.
    void DisplayOffers();
    // Says what the grant would take; its button is red unless that means a loan.
    void DisplayPrice();
    // The grain that the slider grants.
    float GrantedFood() const;
    // The gold that the slider grants.
    float GrantedGold() const;

    std::optional<HallDisaster> disaster;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
