/*
 * Turns the row's base rates into a random draw between four qualities, and fetches that row from
 * the server. The rates first grow with the paid rents, then are multiplied by one luck factor
 * gathered from the level, the board and the items, and finally become bands on a scale of 100.
 * Luck is gathered anew for each draw, so the odds follow the board as it stands at that moment.
 */
#include "lucky/records/LuckyUserHelper.h"

#include "engine/format.h"
#include "engine/time.h"
#include "foundation/util/CallIfThere.h"
#include "foundation/util/Logs.h"
#include "lucky/board/BoardView.h"
#include "lucky/board/SymbolMapHelper.h"
#include "lucky/effects/ItemHelper.h"
#include "lucky/records/LuckyLevelHelper.h"
#include "lucky/records/LuckyServer.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

constexpr int LastPlainPeriod = 2;
constexpr float GrowthPerPeriod = 0.01f;

// The factor on the chances of better qualities, and where it comes from.
struct Luck {
    float total = 1, items = 0, lastSymbol = 0;
};

// The chances of the three better qualities, in per cent.
struct Odds {
    // The quality in whose band a number lies; the best one has the lowest band.
    PropQualityType QualityAt(float drawn) const {
        // With perfect 1, rare 5 and good 20, a number up to 1 is Perfect, up to 6 Rare, up to 26
        // Good, and the rest Normal. Five times that luck gives 5, 25 and 100: Good then fills
        // everything above 30 and Normal is never drawn.
        if (drawn <= perfect) return PropQualityType::Perfect;
        if (drawn <= perfect + rare) return PropQualityType::Rare;
        return drawn <= perfect + rare + good ? PropQualityType::Good : PropQualityType::Normal;
    }

    float good, rare, perfect;
};

// What the level, the symbols on the board and the items make of the chances.
Luck PresentLuck() {
    Luck luck{LuckyLevel::HighMulti(), ItemHelper::GetFindingHighSymbolIncreaseRate()};
    for (const Cell &cell : SymbolMapHelper::Lists()) {
        if (!cell->HasSymbol()) continue;
        // Overwritten by each symbol in turn, so after the loop it holds the rate of the last one,
        // not a sum.
        luck.lastSymbol = cell->propSymbol->GetFindingHighSymbolIncreaseRate();
        // A rate of 3 triples the luck and -2 halves it; rates from -1 to 1 change nothing.
        if (luck.lastSymbol > 1) luck.total *= luck.lastSymbol;
        if (luck.lastSymbol < -1) luck.total /= -luck.lastSymbol;
    }
    if (luck.items > 1) luck.total *= luck.items;
    // Reductions can use up gains but never push the chances below the rates from Grown(): a
    // factor of 3 and a rate of -4 give 0.75, which is raised to 1.
    luck.total = std::max(luck.total, 1.f);
    return luck;
}

}  // namespace

PropQualityType LuckyUserHelper::GetPropQualityType() {
    constexpr float Whole = 100;
    const float luck = PresentLuck().total;
    const float percent = luck * Whole;
    const Odds odds{GoodRate() * percent, RareRate() * percent, PerfectRate() * percent};
    const float drawn = Random::Range(0.f, Whole);
    const PropQualityType quality = odds.QualityAt(drawn);
    Logs::Log(Format(" InitQualityTypes() getQualityType={0}, highMulti={1} , normal={2} good={3} rare={4} perfect={5} "
                     "rate = {6} , startRareRate={5}",
                     EnumName(quality), luck, Whole - odds.good - odds.rare - odds.perfect, odds.good, odds.rare,
                     odds.perfect, drawn));
    return quality;
}

PropQualityType LuckyUserHelper::GetPropQualityTypeInfo() {
    const Luck luck = PresentLuck();
    boardView->DebugInfo(Format("总倍数={0} ，初始倍数={1} ，物品增加={2} ，符号增加={3} ", luck.total,
                                LuckyLevel::HighMulti(), luck.items, luck.lastSymbol));
    // The draw gathers the luck once more by itself; the values above serve only the text.
    return GetPropQualityType();
}

float LuckyUserHelper::Grown(float LuckyUser::*rate) {
    const auto user = LuckyUser::Data();
    if (!user) return 1;
    const float base = (*user).*rate;
    // Growth starts with the third paid rent and is linear, not compound: a base of 0.2 with 7
    // rents paid gives 0.2 + 0.2 * 5 * 0.01 = 0.21.
    return base + base * float(std::max(LuckyLevelHelper::CurrentPayIndex() - LastPlainPeriod, 0)) * GrowthPerPeriod;
}

float LuckyUserHelper::HighMulti() { return LuckyUser::Data() ? LuckyUser::Data()->high_multi : 1; }

void LuckyUserHelper::MultiplyHighMulti(float factor) {
    if (const auto user = LuckyUser::Data()) user->high_multi *= factor;
}

// The callback gets the reply as the server sent it, without the levels and attributes that
// LuckyUser::Add() adjusts in its own copy.
void LuckyUserHelper::GetUser(std::function<void(const LuckyUser &)> callback) {
    const ThemeType theme = AppConstant::LuckyThemeType();
    const auto store = [theme, callback](const ServerAnswer<LuckyUser> &answer) {
        Logs::Log("lucky_levels/get_lucky_user/返回数据:" + answer.text);
        // An answer that comes late must not bring one theme's progress into the other.
        if (!answer.IsAccepted() || theme != AppConstant::LuckyThemeType()) return;
        LuckyUser::Add(answer.reply);
        CallIfThere(callback, answer.reply);
    };
    LuckyServer::Request<LuckyUser>("lucky_levels/get_lucky_user", {LuckyServer::Theme()}, store,
                                    "get_lucky_user/get接口错误");
}

}  // namespace Orvane::Game::Lumbrell::Lucky
