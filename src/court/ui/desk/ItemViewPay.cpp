/*
 * Runs a panel of grants with a grain tab and a gold tab, whose sliders end at the stores. Showing
 * it first settles an order still pending, then writes the figures and picks the tab. Paying
 * decrees at once and starts the bar; OnPlay is handed to that bar as the telling, and writes the
 * figures again.
 */
#include "court/ui/desk/ItemViewPay.h"

#include <algorithm>

#include "data/purse/EmpResourceHelper.h"
#include "empire/sim/GrainTax.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "empire/sim/LogicFinanceController.h"
#include "engine/format.h"
#include "foundation/ui/Tabs.h"
#include "foundation/ui/Toast.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(ItemViewPay, "ZurezaDeru.ItemViewPay");

namespace {

constexpr float Most = 10'000, Step = 0.05f;

}  // namespace

void ItemViewPay::Show(int tab, float value) {
    SetActive(true);
    // Must come before OnTab, which turns away a change of tab while an order is still to be told.
    OnProgressFinshed();
    Display();
    OnTab(tab);
    if (value <= 0) return;
    sl_progressFood->Set(value);
    sl_progressGold->Set(value);
}

void ItemViewPay::OnTab(int tab) {
    if (IsProgressing()) return Toast::Show("正在执行中...", 2);
    const bool isFood = tab == 0;
    SelectTab(tabBtns, isFood ? 0 : 1);
    contentFood->SetActive(isFood);
    contentGold->SetActive(!isFood);
    tx_tip->text = isFood ? "拨粮赈灾！" : "拨款赈灾！";
    tx_payValue->text = isFood ? "同意拨粮" : "同意拨款";
}

void ItemViewPay::Display() {
    tx_foodValue->text = Format("粮食：{0}<size=28>(平方公里)</size>", EmpResourceHelper::LandValue());
    tx_goldValue->text = Format("黄金：{0}<size=28>(秒)</size>", LogicAgroProductivityController::ResetFoodGrow());
    // The upper end follows the store but stays within 0 and 10,000: a store of 25,000 gives
    // 10,000, one below zero gives 0.
    sl_progressFood->high = std::clamp(LogicFinanceController::FoodStore(), 0.f, Most);
    sl_progressGold->high = std::clamp(LogicFinanceController::GoldStore(), 0.f, Most);
    tx_progressFoodValue->text = Format("{0}斤", sl_progressFood->value);
    tx_progressGoldValue->text = Format("{0}两", sl_progressGold->value);
}

// The step is a twentieth of the slider's upper end, not a fixed amount: 500 when the end is
// 10,000.
void ItemViewPay::OnAdd() { sl_progressFood->Set(sl_progressFood->value + Step * sl_progressFood->high); }

void ItemViewPay::OnSubtract() { sl_progressFood->Set(sl_progressFood->value - Step * sl_progressFood->high); }

void ItemViewPay::OnPay() {
    GrainTax::Decree(sl_progressFood->value / 100);
    Begin([this] { OnPlay(); });
}

void ItemViewPay::OnPlay() {
    Display();
    Toast::Show("已完成拨放！", 2);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
