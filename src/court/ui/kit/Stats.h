// The lines of statistics that several dialogs show, worded in one place.
#pragma once

#include <string>
#include <string_view>

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Stats {

// A figure of the empire, read at the moment at which it is asked for.
enum class Line {
    Land,              // 国土：12km²
    Population,        // 人口：3万
    PopulationGrowth,  // 人口增长：2人/秒
    GrainStore,        // 粮食：（储备96万）
    PeoplesGrain,      // 民间储粮：960,000（余粮）
    PeoplesGold,       // 民间黄金：5,000（财富）
    Farmland,          // 耕地面积：1.8万（亩）
    GrainProduction,   // 粮食产量：300/秒
    GrainNeed,         // 粮食消耗：280/秒
    Hunger,            // 饥饿率：0.00%(尚有存粮), in green or red
    Harvest,           // 生产量, 消耗量 and the real 饥饿率, in three lines
    TaxedHarvest,      // the same with the hunger that is felt, and the tax in what is consumed
    GrainTax,          // 粮食税收：30/秒
    GoldTax,           // 黄金税收：3/秒
    GoldTaxNote,       // 不征粮税，便无此收入; empty where it comes in, or there is none
    GoldBalance,       // 黄金：收入…/月，支出：…/月, in green or red
    GrainBalance,      // the same for grain
};

// The text of a line as the empire stands now.
std::string Of(Line line);
// The days over which a yearly salary is spread.
constexpr float DaysInYear = 365;
// A yearly salary of so many 石, with its grain for a year and for a day.
std::string Salary(float shi);
// A share from 0 to 1 as "12.50%", or "13%" without decimals.
std::string Percent(float share, int decimals = 2);
// The part of a whole, and 0 where there is no whole.
float Share(float part, float whole);
// A text in a colour, given by name or as "#RRGGBB".
std::string Coloured(std::string_view text, std::string_view colour);
// A text cut to so many characters, with an ending where something was cut off.
std::string Shortened(std::string_view text, int characters, std::string_view ending = "..");
// The running number of a row: its key without the million at which those of play begin.
std::string Number(int key);
// Sets a bar to a share, kept within 0 and 1, and writes the per cent into its text by a pattern such as "{0:N0}%".
void ShowBar(const Ref<Slider> &bar, const Ref<Text> &text, float share, std::string_view pattern);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Stats
