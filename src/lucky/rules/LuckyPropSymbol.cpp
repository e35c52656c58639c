#include "lucky/rules/LuckyPropSymbol.h"

#include "engine/format.h"
#include "engine/log.h"
#include "lucky/rules/PropInfo.h"
#include "lucky/rules/PropSymbolOrderParser.h"
#include "lucky/rules/RuleTables.h"

namespace Orvane::Game::Lumbrell::Lucky {

LuckyPropSymbol::LuckyPropSymbol(PropQualityType qualityType, int spinGold) {
    quality_type = qualityType;
    each_spin_gold = spinGold;
}

// Rules that count while they act are copied, the others are shared with the definition.
std::shared_ptr<LuckyPropSymbol> LuckyPropSymbol::Copy() const {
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
    copy->oneTimeDatas = oneTimeDatas;
    copy->beRemovedDatas = beRemovedDatas;
    copy->enhanceNeighbourDatas = enhanceNeighbourDatas;
    copy->neighbourEnhanceDatas = neighbourEnhanceDatas;
    copy->removeNeighbourDatas = removeNeighbourDatas;
    copy->finalDatas = finalDatas;
    copy->selfRemoveDatas = selfRemoveDatas;
    for (const auto &order : spinDatas) copy->spinDatas.push_back(order->Copy());
    for (const auto &order : becomeDatas) copy->becomeDatas.push_back(order->Copy());
    return copy;
}

// The catalogue's row of a type, or nothing.
std::shared_ptr<LuckyPropSymbol> LuckyPropSymbol::GetProp(PropType type) {
    return FirstRow<LuckyPropSymbol>("SELECT * FROM LuckyPropSymbol WHERE type = ?", type);
}

std::vector<LuckyPropSymbol> LuckyPropSymbol::GetProps() {
    return AllRows<LuckyPropSymbol>("SELECT * FROM LuckyPropSymbol ORDER BY lk_prop_symbol_id ASC");
}

void LuckyPropSymbol::Update(const LuckyPropSymbol &row) {
    Log::Guard("Update", [&row] { RuleDatabase().Update(row); });
}

void LuckyPropSymbol::Add(LuckyPropSymbol &row) {
    Log::Guard("Add", [&row] { RuleDatabase().Insert(row); });
}

// Files a parsed clause under the moment at which it acts.
void LuckyPropSymbol::Push(const PropSymbolOrderParser &parserOrder) {
    isPush = true;
    const std::shared_ptr<PropData> &order = parserOrder.propData;
    if (!order) return Log::Error("");
    order->parentType = type;
    switch (const int kind = int(parserOrder.orderType); kind) {
        case 4: case 5: case 6: case 7: case 8: case 9: case 10: case 11: case 44: case 51: case 52: case 53: case 64:
            return removeNeighbourDatas.push_back(order);
        case 12: case 13: case 14: case 15: case 16: case 71: case 72: return beRemovedDatas.push_back(order);
        case 17: case 18: case 19: case 20: case 21: return AddRemoveDatas(order);
        case 25:
            spinDatas.push_back(order);
            return beRemovedDatas.push_back(order);
        case 31: case 43: case 55: case 56: case 57: case 58: case 59: case 65: return becomeDatas.push_back(order);
        case 34: case 35: case 37: case 38: case 68: return enhanceNeighbourDatas.push_back(order);
        case 36: return;
        case 60: case 69: case 70: return neighbourEnhanceDatas.push_back(order);
        case 62: case 63: case 75: case 76: return oneTimeDatas.push_back(order);
        case 74: return finalDatas.push_back(order);
        default:
            if (kind >= 4 && kind <= 76) spinDatas.push_back(order);
    }
}

// Files an order by which the symbol removes itself.
void LuckyPropSymbol::AddRemoveDatas(const std::shared_ptr<PropData> &order) {
    order->parentType = PropType::Self;
    selfRemoveDatas.push_back(order);
}

// Takes off what a spin has put on the symbol. The counters of the run stay.
void LuckyPropSymbol::Reset() {
    isDeleted = isDisableEffset = isPlaying = false;
    reduceMultiSpinNum = reduceBecomeNum = reduceRemoveNum = 0;
    increaseRate = increaseRateMulti = 0;
    abilityRate = 1;
    qualityInfos.clear();
    upgradeInfos.clear();
}

// Forgets all rules.
void LuckyPropSymbol::Clean() {
    qualityInfos.clear();
    upgradeInfos.clear();
    for (Orders *orders : {&oneTimeDatas, &spinDatas, &becomeDatas, &enhanceNeighbourDatas, &neighbourEnhanceDatas,
                           &beRemovedDatas, &removeNeighbourDatas, &selfRemoveDatas, &finalDatas})
        orders->clear();
    isPush = false;
}

// Puts a stage's rule text for the symbol's quality in the place of the present one.
void LuckyPropSymbol::UpgradeOrderInfo(int num) {
    if (!propInfo) return Log::Error(Format(" propInfo = null  num={0} ", num));
    const auto &stages = propInfo->upgradeInfos;
    if (num < 0 || num >= int(stages.size()))
        return Log::Error(Format(" upgradeInfos.Count = {0} num={1} ", stages.size(), num));
    const auto &texts = stages[size_t(num)];
    const auto found = texts.find(quality_type);
    if (found == texts.end())
        return Log::Error(Format(" upgradeInfos.Count = {0} 不包含品质={1} ", texts.size(), EnumName(quality_type)));
    Reset();
    Clean();
    info = found->second;
    PropSymbolOrderParserHelper::ParseSymbolData(*this);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
