// A symbol: its row in the catalogue, and the state of an owned one during a run.
#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "lucky/rules/BaseProp.h"
#include "lucky/rules/PropData.h"
#include "lucky/rules/PropInfo.h"

namespace Orvane::Game::Lumbrell::Lucky {

class PropItemData;
class PropSymbolOrderParser;

class LuckyPropSymbol : public BaseProp {
public:
    using Orders = std::vector<std::shared_ptr<PropData>>;

    LuckyPropSymbol() = default;
    // A row with a quality and its gold for a spin.
    LuckyPropSymbol(PropQualityType qualityType, int spinGold);
    // The owned symbol that is made from a parsed definition.
    std::shared_ptr<LuckyPropSymbol> Copy() const;

    // The catalogue's row of a type, or nothing.
    static std::shared_ptr<LuckyPropSymbol> GetProp(PropType type);
    // All rows, in the order of their keys.
    static std::vector<LuckyPropSymbol> GetProps();
    // Writes a row back; a failure is logged.
    static void Update(const LuckyPropSymbol &row);
    // Stores a new row; a failure is logged.
    static void Add(LuckyPropSymbol &row);

    // Files a parsed clause under the moments at which it acts.
    void Push(const PropSymbolOrderParser &parserOrder);
    // Files an order by which the symbol removes itself.
    void AddRemoveDatas(const std::shared_ptr<PropData> &order);
    // Takes off what a spin has put on the symbol. The counters of the run stay.
    void Reset();
    // Forgets all rules.
    void Clean();
    // Puts a stage's rule text for the symbol's quality in the place of the present one.
    void UpgradeOrderInfo(int num);

    // ---- An owned symbol during a run; written in records/OwnedProps.cpp, since the owned items have a say.
    // The spins until it removes itself, changes, or pays, less what items take off; at least 1.
    int FixRemoveNum(int num);
    int FixBecomeNum(int num);
    int FixMultiSpinNum(int num);
    // A chance of one of its rules, with all that raises it.
    float FixRate(float rate) const;
    // Raises its chances for this spin.
    void AddRate(float upRate, bool isMulti) { (isMulti ? increaseRateMulti : increaseRate) += upRate; }
    // The factor that items put on all that it does, at least 1.
    float AbilityRate() const { return abilityRate > 1 ? abilityRate : 1; }
    // The number on its badge: a countdown, a hoard, or the gold that it has lost.
    int GetFlagNum();
    // The gold that it has gained for good.
    int GetAddGold() const;
    // Raises its gold for good, by the whole part.
    void AddContinueGold(float gold);
    // Its factor on the chances of better offers; below -1 it divides them.
    float GetFindingHighSymbolIncreaseRate() const;
    // Takes such a factor from an item, unless it has one.
    void AddFindingHighSymbolIncreaseRate(const PropItemData &itemOrder);
    // Lets it remove these neighbours too.
    void AddRemoveNeighbourDatas(const std::vector<PropType> &types, PropSymbolOrderType orderType);
    // Lets it earn what its best neighbour earns, as long as an item grants that.
    void AddHighestNeighbourOrder();
    // Marks it for removal in this spin.
    void AddSelfRemoveDatas();
    // Takes such marks off.
    void ResetSelfRemoveDatas();
    // Whether it removes itself in this spin whatever happens.
    bool IsSelfRemoveImmediately() const;
    // Multiplies what it spends at random.
    void IncreaseCost(float multi);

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
                isDisableEffset, gen, isPlaying, isPush, propInfo)
    MORE_NOT_STORED(BaseProp, oneTimeDatas, spinDatas, becomeDatas, enhanceNeighbourDatas, neighbourEnhanceDatas,
                    beRemovedDatas, removeNeighbourDatas, selfRemoveDatas, finalDatas, spinCount, spinGetGoldCount,
                    earningsGold, enhanceNeighborCount, extraGold, increaseRate, increaseRateMulti, abilityRate,
                    isDeleted, isDisableEffset, gen, isPlaying, isPush, propInfo)
    GIVEN_KEY(lk_prop_symbol_id)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
