// The cell of one owned item, and what the item does at the fixed moments of a spin.
#pragma once

#include <memory>
#include <vector>

#include "lucky/board/CellView.h"
#include "lucky/board/EffectRecords.h"
#include "lucky/board/ViewSlot.h"
#include "lucky/rules/LuckyPropItem.h"

namespace Orvane::Game::Lumbrell::Lucky {

class BlockItem : public Component {
public:
    // ---- The steps of a spin
    // Counts the spin, and puts away the symbols that it keeps.
    void PreProccess();
    // Acts on the board, before the symbols do.
    void OnCheckEffect();
    // Earns its gold of this spin, and gives that.
    int OnCheckEarning();
    // Takes a bonus for this spin's earning.
    void AddEnhanceData(float gold, bool isMulti) { enhanceDatas.push_back({EnhanceType::FromTtem, gold, isMulti}); }
    // Uses up the bonuses: gives an amount of gold with them applied.
    int TakeBonuses(int gold);

    // ---- Gold and tokens
    // Sends gold off as a part of the spin's.
    void DisplayGold(int gold);
    // Shows tokens flying off, or pays gold straight into the purse.
    void DisplayAnimImmediate(PropType type, int gold);

    // ---- The item
    // Whether further items of its type add to its count.
    bool Stacks() const { return propType == PropType::ItemLucky6 || propType == PropType::ItemFaKa; }
    // The number on its badge.
    int ItemNum() const;
    // Adds to its count; three lucky sixes turn into gold.
    void AddItemNum(int num);
    // The order by which its stored gold is cashed in, or nothing.
    std::shared_ptr<PropItemData> StoreOrder() const;
    // Whether the player can use it up now.
    bool CanBeUsed() const;
    // Draws picture and badge.
    void Display();
    // A tap: its details.
    void OnClick();
    // Takes the item away.
    void Clean();

    ViewSlot<CellView> view;
    PropType propType{};
    // Nothing in the cell for "more".
    std::shared_ptr<LuckyPropItem> propItem;
    bool isTop = true;
    // Its place in its row.
    int index = 0;
    int itemNum = 0;
    std::vector<EnhanceData> enhanceDatas;

    METHODS(OnClick)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
