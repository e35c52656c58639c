/*
 * Loads and stores symbol rows, sorts parsed clauses into lists by the moment at which they act,
 * and makes owned symbols from definitions. Push fills a definition clause by clause, Copy makes
 * an owned symbol from it, and Reset frees that symbol from the effects of a spin.
 * UpgradeOrderInfo exchanges the whole rule text: it empties the symbol with Reset and Clean, then
 * has the new text parsed. Push only appends, so lists that are not emptied first would keep their
 * old rules.
 */
#include "lucky/rules/LuckyPropSymbol.h"

#include <algorithm>

#include "engine/format.h"
#include "engine/log.h"
#include "lucky/rules/PropInfo.h"
#include "lucky/rules/PropSymbolOrderParser.h"
#include "lucky/rules/RuleTables.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

// The kinds of rules that act at a moment of their own. The others act on every spin.
const std::pair<std::vector<int>, LuckyPropSymbol::Orders LuckyPropSymbol::*> filings[] = {
    {{4, 5, 6, 7, 8, 9, 10, 11, 44, 51, 52, 53, 64}, &LuckyPropSymbol::removeNeighbourDatas},
    {{25}, &LuckyPropSymbol::spinDatas},
    {{12, 13, 14, 15, 16, 25, 71, 72}, &LuckyPropSymbol::beRemovedDatas},
    {{31, 43, 55, 56, 57, 58, 59, 65}, &LuckyPropSymbol::becomeDatas},
    {{34, 35, 37, 38, 68}, &LuckyPropSymbol::enhanceNeighbourDatas},
    {{60, 69, 70}, &LuckyPropSymbol::neighbourEnhanceDatas},
    {{62, 63, 75, 76}, &LuckyPropSymbol::oneTimeDatas},
    {{74}, &LuckyPropSymbol::finalDatas},
};

}  // namespace

LuckyPropSymbol::LuckyPropSymbol(PropQualityType qualityType, int spinGold) {
    quality_type = qualityType;
    each_spin_gold = spinGold;
}

// Rules that count or grow during a run are copied, the others are shared with the definition.
std::shared_ptr<LuckyPropSymbol> LuckyPropSymbol::Copy() const {
    // Fields that are not named below start at their defaults. Among them is propInfo, without
    // which UpgradeOrderInfo only logs an error.
    const auto copy = std::make_shared<LuckyPropSymbol>(quality_type, each_spin_gold);
    copy->spinCount = spinCount;
    copy->spinGetGoldCount = spinGetGoldCount;
    copy->lk_prop_symbol_id = lk_prop_symbol_id;
    copy->name = name;
    copy->ori_name = ori_name;
    copy->type = type;
    copy->money = money;
    copy->love = love;
    copy->hp = hp;
    copy->continue_gold = continue_gold;
    copy->permanent_gold = permanent_gold;
    copy->tag = tag;
    copy->info = info;
    copy->tip = tip;
    copy->parent_info = parent_info;
    copy->single = single;
    // These five lists point at the definition's own orders, so a change to one of those orders
    // reaches the definition and its other copies.
    copy->beRemovedDatas = beRemovedDatas;
    copy->enhanceNeighbourDatas = enhanceNeighbourDatas;
    copy->neighbourEnhanceDatas = neighbourEnhanceDatas;
    copy->finalDatas = finalDatas;
    copy->selfRemoveDatas = selfRemoveDatas;
    for (const auto list : {&LuckyPropSymbol::spinDatas, &LuckyPropSymbol::becomeDatas, &LuckyPropSymbol::oneTimeDatas,
                            &LuckyPropSymbol::removeNeighbourDatas})
        for (const auto &order : this->*list) ((*copy).*list).push_back(order->Copy());
    return copy;
}

std::shared_ptr<LuckyPropSymbol> LuckyPropSymbol::GetProp(PropType type) {
    return FirstRow<LuckyPropSymbol>("SELECT * FROM LuckyPropSymbol WHERE type = ?", type);
}

std::vector<LuckyPropSymbol> LuckyPropSymbol::GetProps() {
    return ruleHooks.GetDatabase().List<LuckyPropSymbol>(
        "SELECT * FROM LuckyPropSymbol ORDER BY lk_prop_symbol_id ASC");
}

void LuckyPropSymbol::Update(const LuckyPropSymbol &row) {
    Log::Guard("Update", [&row] { ruleHooks.GetDatabase().Update(row); });
}

void LuckyPropSymbol::Add(LuckyPropSymbol &row) {
    Log::Guard("Add", [&row] { ruleHooks.GetDatabase().Insert(row); });
}

void LuckyPropSymbol::Push(const PropSymbolOrderParser &parserOrder) {
    // Set before the order is checked, so a text whose clauses are all unreadable counts as pushed
    // too.
    isPush = true;
    const std::shared_ptr<PropData> &order = parserOrder.propData;
    if (!order) return Log::WarnOnce(Format("{0} {1} has a clause that is no rule", int(type), name));
    order->parentType = type;
    const int kind = int(parserOrder.orderType);
    bool isFiled = kind < 4 || kind > 76 || kind == 36;
    // Orders of self-removal skip the table and the fallback below.
    if (kind >= 17 && kind <= 21) return AddRemoveDatas(order);
    for (const auto &[kinds, list] : filings) {
        // Kind 25 goes to spinDatas and to beRemovedDatas. It needs its own spinDatas line in the
        // table, because the fallback is skipped once a list has taken an order.
        if (std::find(kinds.begin(), kinds.end(), kind) == kinds.end()) continue;
        (this->*list).push_back(order);
        isFiled = true;
    }
    // Kind 22, for example, lands here, while 3, 36 and 77 were marked above and are dropped.
    if (!isFiled) spinDatas.push_back(order);
}

void LuckyPropSymbol::AddRemoveDatas(const std::shared_ptr<PropData> &order) {
    // Replaces the symbol's own type, which Push has entered just before.
    order->parentType = PropType::Self;
    selfRemoveDatas.push_back(order);
}

void LuckyPropSymbol::Reset() {
    isDeleted = isDisableEffset = isPlaying = false;
    reduceMultiSpinNum = reduceBecomeNum = reduceRemoveNum = 0;
    // These two are sums and go back to 0; abilityRate is a factor and goes back to 1.
    increaseRate = increaseRateMulti = 0;
    abilityRate = 1;
    qualityInfos.clear();
    upgradeInfos.clear();
}

void LuckyPropSymbol::Clean() {
    qualityInfos.clear();
    upgradeInfos.clear();
    for (Orders *orders : {&oneTimeDatas, &spinDatas, &becomeDatas, &enhanceNeighbourDatas, &neighbourEnhanceDatas,
                           &beRemovedDatas, &removeNeighbourDatas, &selfRemoveDatas, &finalDatas})
        orders->clear();
    isPush = false;
}

void LuckyPropSymbol::UpgradeOrderInfo(int num) {
    if (!propInfo) return Log::Error(Format(" propInfo = null  num={0} ", num));
    const auto &stages = propInfo->upgradeInfos;
    // Stages count from 0: with two of them 0 and 1 pass, and 2 is logged.
    if (num < 0 || num >= int(stages.size()))
        return Log::Error(Format(" upgradeInfos.Count = {0} num={1} ", stages.size(), num));
    const auto &texts = stages[size_t(num)];
    const auto found = texts.find(quality_type);
    if (found == texts.end())
        return Log::Error(Format(" upgradeInfos.Count = {0} 不包含品质={1} ", texts.size(), EnumName(quality_type)));
    // All checks lie before this point, so a failed call leaves the present rules in force. The
    // text that was found belongs to propInfo and not to the symbol's own upgradeInfos, which both
    // calls empty, so it can still be copied afterwards. Neither call touches spinCount.
    Reset();
    Clean();
    info = found->second;
    PropSymbolOrderParserHelper::ParseSymbolData(*this);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
