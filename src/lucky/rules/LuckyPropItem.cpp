/*
 * Loads and stores item rows, and sorts the parsed clauses of an item's rule text into lists by
 * the moment at which they act. Push takes one clause at a time and only appends, so Reset has to
 * come before a text is read again, or its rules would be filed twice. The lists hold shared
 * pointers: a clause that belongs to two moments is one object in both.
 */
#include "lucky/rules/LuckyPropItem.h"

#include <algorithm>

#include "engine/format.h"
#include "engine/log.h"
#include "lucky/rules/PropItemOrderParser.h"
#include "lucky/rules/RuleTables.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

// The kinds of rules that act at certain moments. The others are asked for when they are needed.
const std::pair<std::vector<int>, LuckyPropItem::Orders LuckyPropItem::*> filings[] = {
    {{1, 16, 17, 18, 19, 23, 24, 28, 33, 35, 43, 45, 46, 47, 48, 49, 50, 62, 67, 70}, &LuckyPropItem::spinDatas},
    {{2, 14, 61, 63, 69, 71, 72, 77}, &LuckyPropItem::enhanceSymbolDatas},
    {{4, 7, 12, 13, 15, 21, 25}, &LuckyPropItem::removeingDatas},
    {{5, 6, 7, 8, 9, 10, 11, 26, 27, 30}, &LuckyPropItem::beRemovedDatas},
    {{20, 21, 61}, &LuckyPropItem::oneTimeDatas},
    {{3, 20, 29, 73}, &LuckyPropItem::becomeDatas},
    {{31}, &LuckyPropItem::goldDatas},
};

}  // namespace

LuckyPropItem::LuckyPropItem(PropQualityType qualityType) { quality_type = qualityType; }

std::shared_ptr<LuckyPropItem> LuckyPropItem::GetProp(PropType type) {
    return FirstRow<LuckyPropItem>("SELECT * FROM LuckyPropItem WHERE type = ?", type);
}

std::vector<LuckyPropItem> LuckyPropItem::GetProps() {
    return ruleHooks.GetDatabase().List<LuckyPropItem>("SELECT * FROM LuckyPropItem ORDER BY lk_prop_item_id ASC");
}

std::vector<LuckyPropItem> LuckyPropItem::GetRandomProps() {
    // The database shuffles the rows and cuts the list after three, so no row comes twice; a
    // smaller table gives fewer.
    return ruleHooks.GetDatabase().List<LuckyPropItem>("SELECT * FROM LuckyPropItem ORDER BY random() LIMIT 3");
}

void LuckyPropItem::Update(const LuckyPropItem &row) { ruleHooks.GetDatabase().Update(row); }

void LuckyPropItem::Add(LuckyPropItem &row) { ruleHooks.GetDatabase().Insert(row); }

void LuckyPropItem::Push(const PropItemOrderParser &parserOrder) {
    isPush = true;
    const std::shared_ptr<PropItemData> &order = parserOrder.propItemData;
    // A clause without an order still sets isPush, and is reported only when the item has a text
    // at all.
    if (!order) {
        if (!info.empty()) Log::WarnOnce(Format("{0} {1} has a clause that is no rule", int(type), name));
        return;
    }
    const int kind = int(parserOrder.orderType);
    // A kind marked here reaches no list: 0, 66, 74 and 79, for example.
    bool isFiled = kind < 1 || kind > 78 || kind == 66 || kind == 74;
    for (const auto &[kinds, list] : filings) {
        // The search goes on after a hit, since a kind may stand in two lists: 7 goes to
        // removeingDatas and to beRemovedDatas.
        if (std::find(kinds.begin(), kinds.end(), kind) == kinds.end()) continue;
        (this->*list).push_back(order);
        isFiled = true;
    }
    // Kinds in range that no list claims, such as 22, end up here.
    if (!isFiled) oneTimeDatas.push_back(order);
}

void LuckyPropItem::Reset() {
    spinCount = storeValue = 0;
    for (Orders *orders :
         {&spinDatas, &oneTimeDatas, &becomeDatas, &enhanceSymbolDatas, &beRemovedDatas, &removeingDatas, &goldDatas})
        orders->clear();
    isPush = false;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
