// A symbol: its row in the catalogue, and the state of an owned one during a run.
#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "lucky/rules/BaseProp.h"
#include "lucky/rules/PropData.h"

namespace Orvane::Game::Lumbrell::Lucky {

class PropInfo;
class PropSymbolOrderParser;

class LuckyPropSymbol : public BaseProp {
public:
    using Orders = std::vector<std::shared_ptr<PropData>>;

    LuckyPropSymbol() = default;
    LuckyPropSymbol(PropQualityType qualityType, int spinGold);
    // The owned symbol that is made from a parsed definition.
    std::shared_ptr<LuckyPropSymbol> Copy() const;

    static std::shared_ptr<LuckyPropSymbol> GetProp(PropType type);
    static std::vector<LuckyPropSymbol> GetProps();
    static void Update(const LuckyPropSymbol &row);
    static void Add(LuckyPropSymbol &row);

    void Push(const PropSymbolOrderParser &parserOrder);
    void AddRemoveDatas(const std::shared_ptr<PropData> &order);
    void Reset();
    void Clean();
    void UpgradeOrderInfo(int num);

    int lk_prop_symbol_id = 0;
    std::string ori_name;
    float money = 0;
    float love = 0;
    float hp = 0;
    int continue_gold = 0;
    int permanent_gold = 0;
    int single = 0;
    float dmge = 0;
    int price = 0;

    // Its rules by when they act.
    Orders oneTimeDatas;
    Orders spinDatas;
    Orders becomeDatas;
    Orders enhanceNeighbourDatas;
    Orders neighbourEnhanceDatas;
    Orders beRemovedDatas;
    Orders removeNeighbourDatas;
    Orders selfRemoveDatas;
    Orders finalDatas;

    int spinCount = 0;
    int spinGetGoldCount = 0;
    int earningsGold = 0;
    int enhanceNeighborCount = 0;
    int extraGold = 0;
    int reduceBecomeNum = 0, reduceRemoveNum = 0, reduceMultiSpinNum = 0;
    float increaseRate = 0;
    float increaseRateMulti = 0;
    float abilityRate = 0;
    bool isDeleted = false;
    bool isDisableEffset = false;
    int gen = 0;
    bool isPlaying = false;
    std::shared_ptr<LuckyPropSymbol> parent;
    std::shared_ptr<PropInfo> propInfo;
    std::vector<std::map<PropQualityType, std::string>> upgradeInfos;
    std::map<PropQualityType, std::string> qualityInfos;
    // At least one clause was filed since the lists were last emptied.
    bool isPush = false;

    MORE_FIELDS(BaseProp, lk_prop_symbol_id, ori_name, money, love, hp, continue_gold, permanent_gold, single, dmge,
                price, oneTimeDatas, spinDatas, becomeDatas, enhanceNeighbourDatas, neighbourEnhanceDatas,
                beRemovedDatas, removeNeighbourDatas, selfRemoveDatas, finalDatas, spinCount, spinGetGoldCount,
                earningsGold, enhanceNeighborCount, extraGold, increaseRate, increaseRateMulti, abilityRate, isDeleted,
                isDisableEffset, gen, isPlaying, isPush)
    MORE_NOT_STORED(BaseProp, oneTimeDatas, spinDatas, becomeDatas, enhanceNeighbourDatas, neighbourEnhanceDatas,
                    beRemovedDatas, removeNeighbourDatas, selfRemoveDatas, finalDatas, spinCount, spinGetGoldCount,
                    earningsGold, enhanceNeighborCount, extraGold, increaseRate, increaseRateMulti, abilityRate,
                    isDeleted, isDisableEffset, gen, isPlaying, isPush)
    GIVEN_KEY(lk_prop_symbol_id)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
