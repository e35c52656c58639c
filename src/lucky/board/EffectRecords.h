// What the effect passes leave on a cell, and what the cell earns.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/ref.h"
#include "lucky/rules/PropData.h"

namespace Orvane::Game::Lumbrell::Lucky {

class BlockSymbol;
class PropInfo;
using Cell = Ref<BlockSymbol>;
using Cells = std::vector<Cell>;

ENUM(EnhanceType, FromTtem = 0, FromSymbolSelf = 1, FromSymbolToSymbol = 2)

// Gold that is added to a cell's earning of this spin, or a factor on it.
struct EnhanceData {
    EnhanceType enhanceType{};
    float value = 0;
    bool isMulti = false;
    // The cell whose order it comes from, and the other cell concerned; an arc runs from slave to master.
    Cell master, slave;
    PropSymbolOrderType orderType{};
    // BeRemovedGetGold lets it in also after the cell's gold was counted.
    PropSymbolOrderType extraOrderType{};
};

// Something that a cell does when its turn comes to show its effects, or a state that it is in until then.
struct ExtraData {
    PropSymbolOrderType orderType{};
    PropType propType{};
    int num = 0;
    float value = 0;
    bool isMulti = false;
    Cell master, slave;
    std::shared_ptr<PropData> propData;
    std::shared_ptr<PropInfo> propInfo;
};

// A cell's gold of one spin.
struct EarningData {
    PropType propType{};
    int value = 0;
    // The product of its factors; 0 when the cell may not earn.
    float multiple = 0;
    // For the life log: which parts were large.
    std::string reason;
    std::string name;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
