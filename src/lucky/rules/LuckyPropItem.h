// An item: its row in the catalogue, and the state of an owned one during a run.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "lucky/rules/BaseProp.h"
#include "lucky/rules/PropItemData.h"

namespace Orvane::Game::Lumbrell::Lucky {

class PropItemOrderParser;

class LuckyPropItem : public BaseProp {
public:
    using Orders = std::vector<std::shared_ptr<PropItemData>>;

    LuckyPropItem() = default;
    // A row with a quality.
    explicit LuckyPropItem(PropQualityType qualityType);

    // The catalogue's row of a type, or nothing.
    static std::shared_ptr<LuckyPropItem> GetProp(PropType type);
    // All rows, in the order of their keys.
    static std::vector<LuckyPropItem> GetProps();
    // Three rows at random.
    static std::vector<LuckyPropItem> GetRandomProps();
    // Writes a row back.
    static void Update(const LuckyPropItem &row);
    // Stores a new row.
    static void Add(LuckyPropItem &row);

    // Files a parsed clause under the moments at which it acts.
    void Push(const PropItemOrderParser &parserOrder);
    // Starts anew: no rules, no counts, no stored gold.
    void Reset();
    // The number on an owned item's badge: a countdown, what it holds, or its stored gold.
    int GetFlagNum() const;
    // Whether a rule that acts every so many spins acts in this one.
    bool IsDue(int num) const;

    int lk_prop_item_id = 0;
    std::string ori_name;

    // Its rules by when they act.
    Orders spinDatas;
    Orders oneTimeDatas;
    Orders becomeDatas;
    Orders enhanceSymbolDatas;
    Orders beRemovedDatas;
    Orders removeingDatas;
    Orders goldDatas;
    int spinCount = 0;
    int storeValue = 0;
    bool isPush = false;

    MORE_FIELDS(BaseProp, lk_prop_item_id, ori_name, spinDatas, oneTimeDatas, becomeDatas, enhanceSymbolDatas,
                beRemovedDatas, removeingDatas, goldDatas, spinCount, storeValue, isPush)
    MORE_NOT_STORED(BaseProp, spinDatas, oneTimeDatas, becomeDatas, enhanceSymbolDatas, beRemovedDatas, removeingDatas,
                    goldDatas, spinCount, storeValue, isPush)
    GIVEN_KEY(lk_prop_item_id)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
