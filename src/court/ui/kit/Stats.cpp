/*
 * Words figures as ready-made rich text for labels. Of picks the wording by the kind of line and
 * asks the helpers anew on each call, so nothing is kept here and a caller must ask again to see a
 * change. Plain lines return straight from its switch, while the two balances leave it and share
 * one reading of the month's finances. The other public functions format what they are given, and
 * ShowBar also writes into the widgets passed to it.
 */
#include "court/ui/kit/Stats.h"

#include "data/player/EmpUser.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/records/HallOfficer.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/LogicLandController.h"
#include "engine/format.h"
#include "foundation/assets/ResourcesController.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Stats {

namespace {

namespace Purse = EmpResourceHelper;
namespace Agro = LogicAgroProductivityController;

// A month's income against its spending, green only while something is left over. Without an empire there is neither.
std::string Balance(std::string_view name, float income, float pay, float result) {
    if (!EmpUser::IsStart()) return Format("{0}：尚未开国，没有收支", name);
    // The colour follows the result as it is passed in, not a difference worked out here. A result
    // of exactly 0 comes out red.
    return Coloured(Format("{0}：收入{1}/月，支出：{2}/月", name, Utils::FamatNumber(income), Utils::FamatNumber(pay)),
                    result > 0 ? "#009C15" : "#E72119");
}

// The hunger that the people feel, green only while they have a store.
std::string Hunger() {
    const float rate = Agro::GetHungerRate(false);
    // Both halves count: a rate of 0 with an empty store is still red. The rate is already in per
    // cent and is printed unscaled, unlike the share that Percent takes.
    if (rate <= 0 && Purse::PeopleStoreFood() > 0)
        return Format("<color=green>饥饿率：{0:N2}%(尚有存粮)</color>", rate);
    return Format("<color=red>饥饿率：{0:N2}%</color>", rate);
}

// What is grown and consumed, with a remark on the latter, and the hunger.
std::string Harvest(const std::string &remark, float hunger) {
    // The remark follows the consumption with no separator, so an empty one leaves that line as it
    // is.
    return Format("生产量：{0:N0}\n消耗量：{1:N0}{2}\n饥饿率：{3:N2}%", Agro::GetFoodProduction(), Agro::GetFoodNeed(),
                  remark, hunger);
}

// How much of what is consumed is tax; empty without one.
std::string TaxRemark() {
    return Purse::FoodTaxing() > 0 ? Format("(含税收{0})", Utils::FamatNumber2(Purse::FoodTaxing())) : "";
}

}  // namespace

std::string Of(Line line) {
    switch (line) {
    case Line::Land: return Format("国土：{0}", Utils::FamatArea(Purse::LandValue()));
    case Line::Population: return Format("人口：{0}", Utils::FamatNumber0(Purse::PopulValue()));
    case Line::PopulationGrowth: return Format("人口增长：{0:N0}人/秒", Purse::PopulGrow());
    case Line::GrainStore:
        return Format("粮食：<size=26>（储备{0}）</size>", Utils::FamatNumber0(Purse::PeopleStoreFood()));
    case Line::PeoplesGrain: return Format("民间储粮：{0:N0}<size=24>（余粮）</size> ", Purse::PeopleStoreFood());
    case Line::PeoplesGold: return Format("民间黄金：{0:N0}<size=24>（财富）</size> ", Purse::PeopleStoreGold());
    case Line::Farmland:
        return Format("耕地面积：{0:N0}<size=24>（亩）</size> ", Utils::FamatNumber1(LogicLandController::GetMu()));
    case Line::GrainProduction: return Format("粮食产量：{0:N0}/秒 ", Agro::GetFoodProduction());
    case Line::GrainNeed: return Format("粮食消耗：{0:N0}/秒 ", Agro::GetFoodNeed());
    case Line::Hunger: return Hunger();
    case Line::Harvest: return Harvest("", Agro::GetHungerRate(true));
    case Line::TaxedHarvest: return Harvest(TaxRemark(), Agro::GetHungerRate(false));
    case Line::GrainTax: return Format("粮食税收：{0}/秒 ", Utils::FamatNumber(Purse::FoodTaxing()));
    case Line::GoldTax: return Format("黄金税收：{0}/秒 ", Utils::FamatNumber(Purse::GoldTaxing()));
    case Line::GoldTaxNote: return Purse::GoldTaxing() > 0 && Purse::FoodTaxing() <= 0 ? "不征粮税，便无此收入" : "";
    case Line::GoldBalance:
    case Line::GrainBalance: break;
    }
    // The other cases have returned, so the finances are read for the two balance lines alone.
    const FinanceBalancePayment month = LogicFinanceController::FinanceBalance();
    return line == Line::GoldBalance ? Balance("黄金", month.gold_income, month.gold_pay, month.gold_result)
                                     : Balance("粮食", month.food_income, month.food_pay, month.food_result);
}

std::string Salary(float shi) {
    // The day's figure is this yearly grain over DaysInYear: 3650 a year is shown as 10 a day.
    const float grain = shi * HallOfficer::GrainPerShi;
    return Format("俸禄\n{0}石/年\n<size=24>折合{1}/年（{2:N0}/日）</size>", shi, Utils::FamatNumber(grain),
                  grain / DaysInYear);
}

// The decimals are part of the pattern, so the pattern is composed first: 2 gives "{0:N2}%", and a
// share of 0.5 then reads 50.00%.
std::string Percent(float share, int decimals) { return Format("{0:N" + std::to_string(decimals) + "}%", share * 100); }

// The result is not clamped: 30 of 20 gives 1.5. ShowBar does its own clamping.
float Share(float part, float whole) { return whole == 0 ? 0 : part / whole; }

std::string Coloured(std::string_view text, std::string_view colour) {
    return Format("<color={0}>{1}</color>", colour, text);
}

std::string Shortened(std::string_view text, int characters, std::string_view ending) {
    // Counts characters, not bytes, because a Chinese character takes three bytes in UTF-8. The
    // ending comes on top of the limit: eight characters cut to 5 with ".." make seven. A text of
    // exactly the limit stays whole.
    if (Utf8::Length(text) <= characters) return std::string(text);
    return Utf8::Cut(text, 0, characters) + std::string(ending);
}

void ShowBar(const Ref<Slider> &bar, const Ref<Text> &text, float share, std::string_view pattern) {
    bar->SetSilently(Clamp01(share));
    // Read back from the bar, so that text and bar agree: a share of 1.3 is written as 100, not
    // 130.
    text->text = Format(pattern, bar->value * 100);
}

std::string Number(int key) {
    constexpr int ShippedKeys = 1'000'000;
    // Key 1,000,001 becomes 1, while 1,000,000 and anything below stay as they are. Keys 7 and
    // 1,000,007 thus both read 7, so the number is for display and does not identify a row.
    return Format("{0}", key > ShippedKeys ? key - ShippedKeys : key);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Stats
