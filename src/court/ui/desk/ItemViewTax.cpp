/*
 * Sets a standing tax rate on one tab and takes a single levy on the other. A change of tab resets
 * the sliders first, and Display then writes the figures from them and marks which of the two
 * orders can be recommended. An order acts on the simulation at once, hides its own button and
 * starts the bar inherited from OrderPanel. The callback handed to Begin tells of the result and
 * offers both buttons again; until then OnTab refuses to change.
 */
#include "court/ui/desk/ItemViewTax.h"

#include <algorithm>
#include <cmath>
#include <string>

#include "court/offices/Forecast.h"
#include "court/ui/kit/Counsel.h"
#include "court/ui/kit/Stats.h"
#include "data/player/ProcessRecorder.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/GrainTax.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "empire/sim/LogicFinanceController.h"
#include "engine/format.h"
#include "foundation/ui/ProcessRecordsController.h"
#include "foundation/ui/Tabs.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(ItemViewTax, "ZurezaDeru.ItemViewTax");

namespace {

constexpr float ProposedRate = 0.1f, RateStep = 0.05f;

// What the land bears, taxed or not.
float Production() { return LogicAgroProductivityController::ResetFoodGrow(); }

// A share in whole per cent, as it is read.
float AsRead(float share) { return std::round(share * 100) / 100; }

// The per cent of the tax in force. One that would read 0 % is a tax all the same.
std::string PercentInForce() {
    const float share = GrainTax::Share();
    // A share of 0.004 rounds to 0 and so reads as less than one per cent; 0.05 reads as 5, and
    // exactly 0 as 0.
    return share > 0 && AsRead(share) == 0 ? "不足1" : Format("{0:N0}", share * 100);
}

// Whether a rate neither starts nor raises the tax, nor keeps one up on a people without a store.
bool IsHarmless(float share) {
    // With 10 % in force and grain in store, 0.1 passes and 0.15 doesn't; without a store only 0
    // passes. The tax in force is rounded just as Display rounds the slider, so a tax of 0.104
    // left at its reading of 0.1 doesn't count as a raise.
    return share == 0 || (share <= AsRead(GrainTax::Share()) && LogicFinanceController::FoodStore() > 0);
}

// Says for how long the people can eat from their store.
std::string StoreLasts() {
    const float store = LogicFinanceController::FoodStore();
    if (store <= 0) return "民间已无存粮，此时征税，百姓立刻挨饿！";
    return Format("眼下的存粮，约够百姓吃{0:N1}个月。",
                  Stats::Share(store, LogicAgroProductivityController::EatenInMonth()));
}

}  // namespace

void ItemViewTax::FirstFrame() {
    BaseItemView::FirstFrame();
    // The clock goes on behind the panel, so the figures would grow stale. A rate being chosen
    // survives the refresh, because Display reads the slider and only rounds it.
    Every(Counsel::RefreshSeconds, Counsel::RefreshSeconds, [this] { Display(); });
}

void ItemViewTax::Show(int tab) {
    SetActive(true);
    // Tells of a pending order first; otherwise OnTab would refuse, and the panel would open with
    // its old tab and sliders.
    OnProgressFinshed();
    OnTab(tab);
}

void ItemViewTax::OnTab(int tab) {
    if (IsProgressing()) return Toast::Show("正在执行中...", 2);
    const bool isRate = tab == 0;
    SelectTab(tabBtns, isRate ? 0 : 1);
    contentRate->SetActive(isRate);
    contentOnce->SetActive(!isRate);
    // The sliders are set before Display, which takes its texts and its advice on the rate from
    // their values.
    DisplayProgress();
    DefaultTaxValue();
    Display();
}

void ItemViewTax::DisplayProgress() {
    // With no tax in force the slider proposes 10 %; a tax of 25 % puts it at 0.25.
    tax_progress->SetSilently(GrainTax::Share() > 0 ? GrainTax::Share() : ProposedRate);
}

void ItemViewTax::DefaultTaxValue() {
    for (const Ref<Slider> &slider : {tax_food_once_progress, tax_gold_once_progress}) {
        slider->high = GrainTax::Levy;
        slider->SetSilently(GrainTax::Levy);
    }
}

void ItemViewTax::Display() {
    // What is read is what will be decreed: a crumb of a per cent would keep the people from their harvest.
    tax_progress->SetSilently(AsRead(tax_progress->value));
    // The text goes by which content is active, so OnTab has to switch the contents before it
    // calls Display.
    tx_tip->text = contentRate->IsActiveSelf() ? Format("按生产力征收！\n当前税率为：{0}%", PercentInForce())
                                               : "按次征收，一次性征收多少！";
    tx_areaValue->text = Format("面积：{0:N0}<size=28>(平方公里)</size>", EmpResourceHelper::LandValue());
    tx_prodValue->text = Format("生产力：{0:N0}<size=28>(秒)</size>", Production());
    tx_info->text = Format("征收税率：{0:N0}%\n饥饿指数：{1:N0}%", tax_progress->value * 100,
                           LogicAgroProductivityController::GetHungerRate(true));
    tx_foodValue->text =
        Format("民间储粮：{0:N0}<size=28></size>", Utils::FamatNumber(LogicFinanceController::FoodStore()));
    tx_goldValue->text =
        Format("民间黄金：{0:N0}<size=28></size>", Utils::FamatNumber(LogicFinanceController::GoldStore()));
    tx_food_progress_value->text = Format("{0}斤", Utils::FamatNumber(tax_food_once_progress->value));
    tx_gold_progress_value->text = Format("{0}两", Utils::FamatNumber(tax_gold_once_progress->value));
    tx_progress_value->text = Format("征收:{0:N0}/秒", Production() * tax_progress->value);
    tx_lasts->text = StoreLasts();
    const bool doesStarve = GrainTax::DoesLevyStarve();
    tx_starves->text = doesStarve ? Format("{0}！", Forecast::LevyStarves) : "";
    Counsel::Recommend(btnTaxOnceObj, !doesStarve);
    Counsel::Recommend(btnTaxObj, IsHarmless(tax_progress->value));
}

// The rate stays a share between 0 and 1: a step up from 0.98 stops at 1, and a step down from
// 0.03 stops at 0.
void ItemViewTax::OnAdd() { tax_progress->Set(std::min(tax_progress->value + RateStep, 1.f)); }

void ItemViewTax::OnSubtract() { tax_progress->Set(std::max(tax_progress->value - RateStep, 0.f)); }

void ItemViewTax::OnTax() {
    // Hidden until OfferOrders, so that this button can't give the same order again while the bar
    // fills.
    btnTaxObj->SetActive(false);
    GrainTax::Decree(tax_progress->value);
    Begin([this] { OnTaxFinshed(); });
}

void ItemViewTax::OnTaxOnce() {
    btnTaxOnceObj->SetActive(false);
    // Empties the narration's queue, so that lines from earlier events aren't taken for the
    // levy's. The levy and the tasks must then run before Begin, which drains the queue into the
    // panel's own story; a line queued later would not be among those it keeps.
    ProcessRecorder::Clean();
    LogicFinanceController::GetTax(GrainTax::Levy, true);
    TaskHelper::TaxTasksFinished();
    Begin([this] { OnTaxOnceFinshed(); });
}

void ItemViewTax::OfferOrders() {
    btnTaxObj->SetActive(true);
    btnTaxOnceObj->SetActive(true);
    Display();
}

void ItemViewTax::OnTaxFinshed() {
    Toast::Show("已完成税率设置！", 2);
    OfferOrders();
}

void ItemViewTax::OnTaxOnceFinshed() {
    // OnProgressFinshed has put the levy's lines back into the queue just before this callback, so
    // they are there when the dialog of records opens.
    ProcessRecordsController::Get()->Show([](bool) {});
    OfferOrders();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
