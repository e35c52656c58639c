// What a cell earns in a spin, and how it carries out what the passes have left on it.
#include "engine/format.h"
#include "foundation/util/Logs.h"
#include "lucky/board/BlockSymbol.h"
#include "lucky/board/DisplayController.h"
#include "lucky/board/SymbolController.h"
#include "lucky/effects/ItemHelper.h"
#include "lucky/effects/SymbolEffectExeraController.h"
#include "lucky/records/Amounts.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using Kind = PropSymbolOrderType;

// A part of an earning is named in the life log when it is larger than this.
constexpr float NotableGold = 10;

// Names a part of an earning if it is large.
void NoteReason(EarningData &earning, float gold, std::string_view reason) {
    // Losses count by their size: -11 is named, while exactly 10 is not.
    if (std::abs(gold) <= NotableGold) return;
    if (!earning.reason.empty()) earning.reason += ',';
    earning.reason += reason;
}

}  // namespace

// Adds up the symbol's own gold, then the additions and factors left in enhanceDatas, then a
// baby's birth, and last applies the floor and the ability rate. With isEarningsGold false the
// running total stays as it was, but finalGold is still set.
EarningData BlockSymbol::CheckEarning(bool isEarningsGold) {
    EarningData earning{.propType = propType, .name = propSymbol->name};
    if (HasExtra(Kind::BeDisableGetGold)) return earning;
    const double ownGold = Sum(propSymbol->each_spin_gold, propSymbol->extra_gold);
    // IsDoubleEffect serves as a number: at 1 the own gold is added once on top of GetAddGold, at
    // 0 not at all.
    int gold = ToInt(propSymbol->GetAddGold() + ItemHelper::IsDoubleEffect(propType) * ownGold);
    NoteReason(earning, float(gold), "固定收支");
    earning.multiple = 1;
    for (const EnhanceData &data : enhanceDatas) {
        if (data.isMulti) {
            // Factors are gathered and applied after the loop, so the order of the records does
            // not matter: 4 gold with a factor 2 and then +3 gives (4 + 3) * 2 = 14.
            earning.multiple *= data.value;
            continue;
        }
        NoteReason(earning, data.value, "增益收支");
        gold = Sum(gold, ToInt(data.value));
    }
    // A loss is not multiplied, and a product of 1 or less leaves the gold as it is.
    if (gold > 0 && earning.multiple > 1) gold = ToInt(earning.multiple * float(gold));
    // Taken before the birth, the floor and the ability rate, so the running total can differ from
    // finalGold.
    if (isEarningsGold) earningsGold = propSymbol->earningsGold = Sum(propSymbol->earningsGold, gold);
    if (propType == PropType::PeopleBaby) {
        const int birthGold = OnBorn();
        NoteReason(earning, float(birthGold), "出生消费");
        gold = Sum(gold, birthGold);
    }
    // The floor comes before the rate: gold 3 with a floor of 5 and a rate of 2 yields 10.
    finalGold = earning.value = ToInt(double(propSymbol->AbilityRate()) * std::max(gold, resetEarningGold));
    return earning;
}

bool BlockSymbol::CheckIsEffects(const Cells &newCells) {
    // The check of killer keeps a cell without one from matching an empty entry in newCells.
    return !enhanceDatas.empty() || Holds(newCells, Cell(this)) || (killer && Holds(newCells, killer));
}

bool BlockSymbol::PlayEffects(int gold) {
    finalGold = 0;
    // A loss is softened by TaxEvasionValue but cannot turn into a gain: -5 with a value of 3
    // becomes -2, with 8 it becomes 0. The parameter gold itself keeps its value for
    // PlayEnhancement.
    DisplayController::SymbolDisplayGoldAnim(Position(),
                                             gold < 0 ? std::min(Sum(gold, ItemHelper::TaxEvasionValue()), 0) : gold);
    bool hasPlayed = false;
    for (const EnhanceData &data : enhanceDatas) hasPlayed |= PlayEnhancement(data, gold);
    // A change of symbol empties the list, and so ends this walk; hence the copy of each record.
    for (size_t i = 0; i < extraDatas.size(); ++i) Execute(ExtraData(extraDatas[i]));
    DisplayFlag();
    // Both lists and the floor belong to one showing; left in place, they would count again in the
    // next earning.
    enhanceDatas.clear();
    extraDatas.clear();
    resetEarningGold = NoFloor;
    return hasPlayed;
}

bool BlockSymbol::PlayEnhancement(const EnhanceData &data, int gold) {
    constexpr float OwnEffectSpeed = 3;
    if (HasSymbol()) view->ShowBonus(data.value, data.isMulti);
    if (data.enhanceType != EnhanceType::FromSymbolToSymbol) {
        PlayAnim("play", OwnEffectSpeed);
        Logs::Log(Format("PlayEffectsAnim enhanceDatas={0},value={1}", EnumName(propType), enhanceDatas.size()));
        return true;
    }
    // A cell that has lost its symbol and earns nothing has nothing to show.
    if (gold == 0 && !HasSymbol()) return false;
    PlayAnim();
    data.slave->view->ArcTo(*data.master);
    return true;
}

void BlockSymbol::Execute(const ExtraData &extra) {
    switch (extra.orderType) {
    case Kind::ExecRemoveOrder: return Removing();
    case Kind::ExecBecomeOrder: return LeaveRewards(extra);
    case Kind::MultiSpinSelfUpgrade: return propSymbol->UpgradeOrderInfo(extra.num);
    // This cell's own change uses up one of the number: with 3, the cell changes and 2 are left
    // for empty places.
    case Kind::MaybeBecomeAnotherSymbol:
        ChangeProp(extra.propType);
        return SymbolController::AddPropSymbolInEmptyPlace(nullptr, extra.propType, extra.num - 1, nullptr);
    case Kind::PlayEffect: return extra.slave->view->ArcTo(*extra.master);
    case Kind::ExecAddOrder:
        SymbolController::AddPropSymbolInEmptyPlace(nullptr, extra.propType, extra.num, extra.propInfo);
        return PlayAnim();
    default: return;
    }
}

void BlockSymbol::LeaveRewards(const ExtraData &extra) {
    // Kept because ChangeProp replaces the symbol, while the later rewards are still looked up by
    // the removed one.
    const PropType removed = propType;
    const PropType first = extra.propData->GetRewardType(removed);
    int left = extra.num;
    // A first reward that is no symbol leaves this cell unchanged, and the whole number goes
    // through the loop below.
    if (first > PropType::SymbolStart) {
        SymbolEffectExeraController::AddValue(left);
        ChangeProp(first);
        --left;
    }
    // The reward type is asked for anew each time, so one order can leave different symbols.
    for (; left > 0; --left) SymbolController::AddPropSymbolInEmptyPlace(extra.propData->GetRewardType(removed), 1);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
