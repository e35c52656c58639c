#include "lucky/rules/LuckyPropItem.h"

#include "lucky/rules/PropItemOrderParser.h"
#include "lucky/rules/RuleTables.h"

namespace Orvane::Game::Lumbrell::Lucky {

LuckyPropItem::LuckyPropItem(PropQualityType qualityType) { quality_type = qualityType; }

// The catalogue's row of a type, or nothing.
std::shared_ptr<LuckyPropItem> LuckyPropItem::GetProp(PropType type) {
    return FirstRow<LuckyPropItem>("SELECT * FROM LuckyPropItem WHERE type = ?", type);
}

std::vector<LuckyPropItem> LuckyPropItem::GetProps() {
    return AllRows<LuckyPropItem>("SELECT * FROM LuckyPropItem ORDER BY lk_prop_item_id ASC");
}

void LuckyPropItem::Update(const LuckyPropItem &row) { RuleDatabase().Update(row); }

void LuckyPropItem::Add(LuckyPropItem &row) { RuleDatabase().Insert(row); }

// Files a parsed clause under the moments at which it acts.
void LuckyPropItem::Push(const PropItemOrderParser &parserOrder) {
    isPush = true;
    const std::shared_ptr<PropItemData> &order = parserOrder.propItemData;
    if (!order) return;
    const auto file = [&order](std::initializer_list<Orders *> lists) {
        for (Orders *list : lists) list->push_back(order);
    };
    switch (const int kind = int(parserOrder.orderType); kind) {
        case 1: case 16: case 17: case 18: case 19: case 23: case 24: case 28: case 33: case 35: case 43: case 45:
        case 46: case 47: case 48: case 49: case 50: case 62: case 67: case 70:
            return file({&spinDatas});
        case 2: case 14: case 63: case 69: case 71: case 72: case 77: return file({&enhanceSymbolDatas});
        case 3: case 29: case 73: return file({&becomeDatas});
        case 4: case 12: case 13: case 15: case 25: return file({&removeingDatas});
        case 5: case 6: case 8: case 9: case 10: case 11: case 26: case 27: case 30: return file({&beRemovedDatas});
        case 7: return file({&removeingDatas, &beRemovedDatas});
        case 20: return file({&oneTimeDatas, &becomeDatas});
        case 21: return file({&removeingDatas, &oneTimeDatas});
        case 61: return file({&enhanceSymbolDatas, &oneTimeDatas});
        case 31: return file({&goldDatas});
        case 66: case 74: return;
        default:
            if (kind >= 1 && kind <= 78) file({&oneTimeDatas});
    }
}

// Starts anew: no rules, no counts, no stored gold.
void LuckyPropItem::Reset() {
    spinCount = storeValue = 0;
    for (Orders *orders : {&spinDatas, &oneTimeDatas, &becomeDatas, &enhanceSymbolDatas, &beRemovedDatas,
                           &removeingDatas, &goldDatas})
        orders->clear();
    isPush = false;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
