// How a cell's symbol is added to, changed and removed. A removal has three stages: the mark, the booking, the picture.
#include "engine/format.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/Logs.h"
#include "lucky/board/BlockSymbol.h"
#include "lucky/board/DisplayController.h"
#include "lucky/board/GameController.h"
#include "lucky/board/Offer.h"
#include "lucky/board/SymbolController.h"
#include "lucky/board/SymbolMapHelper.h"
#include "lucky/board/ThemeHooks.h"
#include "lucky/effects/ItemHelper.h"
#include "lucky/effects/Orders.h"
#include "lucky/effects/SymbolEffectExeraController.h"
#include "lucky/records/LuckyLevel.h"
#include "lucky/records/LuckyPropDeleted.h"
#include "lucky/rules/RuleHooks.h"
#include "lucky/rules/Theme.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using Kind = PropSymbolOrderType;

constexpr int LastRewardedGeneration = 5;
constexpr Kind Protection = Kind::NeighborDisableBeRemovedThenNeighborGetContinueGold;

// Whether the money theme allows no more symbols of a type.
bool IsAtMaximum(PropType type) {
    if (!IsMoneyTheme()) return false;
    const auto entry = ruleHooks.GetMoneyPropInfo(type);
    // A max of 0 sets no limit; with a max of 3, the third owned symbol closes the type.
    return entry && entry->max > 0 && SymbolController::CheckPropSymbolNum(type) >= entry->max;
}

}  // namespace

void BlockSymbol::BeAdded(PropType type, int num, const std::shared_ptr<PropInfo> &propInfo) {
    if (num < 1) return;
    if (IsAtMaximum(type)) return Logs::Log("已经达到最大数量了禁止添加！！");
    // Only queued here: the symbols are placed when the cell's actions are carried out, not while
    // the passes still walk the board.
    AddExtraDatas({.orderType = Kind::ExecAddOrder, .propType = type, .num = num, .propInfo = propInfo});
}

void BlockSymbol::BecomeAnotherSymbol(PropType type, int num) {
    extraDatas.push_back({.orderType = Kind::MaybeBecomeAnotherSymbol, .propType = type, .num = num});
    // The cell counts as its own killer, so the record of removals names its own symbol as the
    // cause.
    AddRemoveOrder(this);
}

// First stage: only marks the symbol and remembers who did it. Nothing leaves the owned symbols
// until ExecRemoveOrder, where protection can still refuse.
void BlockSymbol::AddRemoveOrder(const Cell &remover, Kind orderType) {
    if (propSymbol->quality_type == PropQualityType::Main) return;
    killer = remover;
    propSymbol->AddSelfRemoveDatas();
    if (orderType != Kind::MakeMatchedNeighborSymbolPoisoning) return;
    GameController::SetStatusReason("因过量使用补药慢性中毒");
    Toast::Show(GameController::StatusReason(), 2);
}

void BlockSymbol::ExecRemoveOrder(PropType fromType) {
    // The flag is set before the attempt, so a refused removal is not tried again, and rewards
    // cannot be booked twice, until Reset clears it.
    if (std::exchange(isSignRemoved, true) || !BeRemoved()) return;
    AddExtraDatas({.orderType = Kind::ExecRemoveOrder});
    // The killer's symbol comes first as the cause, then fromType, then the symbol itself.
    // propSymbol can still be read here because the cell keeps it until the picture goes.
    const PropType cause = fromType == PropType::Empty ? propSymbol->type : fromType;
    LuckyPropDeleted::Insert(propType, propSymbol->gen, killer ? killer->propSymbol->type : cause);
}

void BlockSymbol::OnEnhanceNeighbours() {
    for (const auto &order : propSymbol->enhanceNeighbourDatas) {
        if (order->orderType != Protection) continue;
        // The protector's type goes along with the record, so that IsCanBeRemoved can check later
        // whether the protector is still there.
        for (const Cell &neighbour : SymbolMapHelper::GetNeiboursExtra(this))
            if (neighbour->HasSymbol()) neighbour->AddExtraDatas({.orderType = Protection, .propType = propType});
    }
}

bool BlockSymbol::IsCanBeRemoved() const {
    for (const ExtraData &extra : extraDatas) {
        if (extra.orderType == Kind::BeDisableRemoved) return false;
        if (extra.orderType != Protection) continue;
        // Protection lasts only while a neighbour still has the protector's type; once none does,
        // the removal goes ahead. The cell is looked up by its coordinates because a const method
        // has only a const pointer to itself.
        return std::ranges::none_of(SymbolMapHelper::GetNeiboursExtra(SymbolMapHelper::Get(x, y)),
                                    [&extra](const Cell &neighbour) { return neighbour->propType == extra.propType; });
    }
    return true;
}

// Second stage: protection is asked first, then the items, and only then is the removal booked.
// Everything that can refuse has to come before OnRemove, since nothing here undoes the booking.
bool BlockSymbol::BeRemoved() {
    Logs::Log(Format("BeRemoved()-signRemovedNum={0}", ++signRemovedNum));
    if (!IsCanBeRemoved()) {
        // An attempt that fails against a protected symbol raises its continuing gold by 1.
        if (HasExtra(Protection)) propSymbol->AddContinueGold(1);
        return false;
    }
    if (!AskItems()) return false;
    OnRemove();
    // The cell still holds propSymbol after it has left the owned symbols, so its removal rules
    // can be read here.
    for (const auto &order : propSymbol->beRemovedDatas) RewardRemoval(order);
    return true;
}

bool BlockSymbol::AskItems() {
    const std::optional<ExtraData> answer = ItemHelper::OnBeRemoved(propType);
    if (!answer) return true;
    // The refusal is also queued on the cell, so IsCanBeRemoved answers false from then on.
    if (answer->orderType == Kind::BeDisableRemoved) {
        AddExtraDatas(*answer);
        return false;
    }
    if (answer->orderType == Kind::BeRemovedThenGetGold) {
        AddRemovalGold(EnhanceType::FromTtem, answer->value, answer->isMulti);
        return true;
    }
    // Any other answer is packed as an order, so that items' rewards go through the same
    // generation limit and count as the symbol's own.
    const auto reward = std::make_shared<PropData>();
    reward->orderType = answer->orderType;
    reward->num = answer->num;
    reward->rewardType = answer->propType;
    BeRemovedThenGetItemOrSymbol(reward);
    return true;
}

void BlockSymbol::OnRemove() {
    LuckyLevel::RemoveProp(propType);
    // Losing a type that the level lists in OverDatas ends the game as a defeat, unless it is over
    // already.
    if (LuckyLevel::OverDatas().contains(propType) && !GameController::IsOver())
        GameController::SetStatus(GameStatus::GameoverFailed);
    SymbolController::Remove(propSymbol);
}

// The mark in extraOrderType is what gets this gold past AddEnhanceData after the cell's earnings
// are finished.
void BlockSymbol::AddRemovalGold(EnhanceType source, float value, bool isMulti) {
    AddEnhanceData(
        {.enhanceType = source, .value = value, .isMulti = isMulti, .extraOrderType = Kind::BeRemovedGetGold});
}

void BlockSymbol::RewardRemoval(const std::shared_ptr<PropData> &order) {
    const auto pay = [this](float gold) { AddRemovalGold(EnhanceType::FromSymbolSelf, gold); };
    switch (order->orderType) {
    case Kind::BeRemovedThenGetItemOrSymbol: return BeRemovedThenGetItemOrSymbol(order);
    // The sign is dropped: a symbol that has cost 12 gold in total pays back 12, just like one
    // that has earned 12.
    case Kind::BeRemovedThenReturnSelfGetGold: return pay(std::abs(float(propSymbol->earningsGold)));
    case Kind::BeRemovedThenGetRemovedSymbol: return BeRemovedThenGetRemovedSymbol();
    // Fractions are cut off towards zero, so a draw of 7.9 pays 7; the loss below takes 7 in the
    // same way.
    case Kind::BeRemovedThenGetGold: return pay(std::trunc(DrawAmount(*order, UpperEnd::Excluded)));
    case Kind::BeRemovedThenLoseGold: return pay(-std::trunc(DrawAmount(*order, UpperEnd::Excluded)));
    case Kind::EachSpinUpGoldThenBeRemovedGetUnknownGold:
        Logs::Error(Format("类别：{0} 获得金币数量：{1} extraNum={2}", EnumName(propType), propSymbol->GetFlagNum(),
                           propSymbol->extraNum));
        return pay(float(propSymbol->GetFlagNum()));
    case Kind::SelectSymbolBecomeRareorBetter:
    case Kind::SelectSymbolBecomeNormal: return Offer::PushQualityData(order);
    default:
        // Of the remaining kinds, only those that reward coins pay here; the others do nothing at
        // this moment.
        if (order->rewardType == PropType::MoneyCoin) pay(order->rewardValue);
    }
}

void BlockSymbol::BeRemovedThenGetItemOrSymbol(const std::shared_ptr<PropData> &order) {
    // A symbol of generation 5 still leaves something, one of generation 6 does not.
    if (propSymbol->gen > LastRewardedGeneration) return;
    const int doubled = ItemHelper::IsDoubleEffect(propType) - 1;
    // A num of 2 at a rate of 1 leaves 2, or 3 when IsDoubleEffect gives 2: doubling adds one and
    // does not multiply. The clamp leaves at least one, even if the rate brings the product down
    // to 0.
    const int num = std::clamp(Sum(ToInt(propSymbol->AbilityRate() * float(order->num)), doubled), 1, MostAtOnce);
    AddExtraDatas({.orderType = Kind::ExecBecomeOrder, .num = num, .propData = order});
}

void BlockSymbol::BeRemovedThenGetRemovedSymbol() {
    // Here a double effect means a second draw, so two different symbols may come back. A draw
    // that finds nothing is skipped.
    for (int times = ItemHelper::IsDoubleEffect(propType); times > 0; --times)
        if (const auto removed = LuckyPropDeleted::GetOneRandomProp())
            SymbolController::AddPropSymbolInEmptyPlace(removed->prop_type, 1);
}

// Third stage: shows the removal, and changes the cell only when the animation has had its time.
void BlockSymbol::Removing() {
    PlayAnim("remove");
    // By then a new spin may have dealt another symbol into the cell.
    After(RemoveSeconds, [this, leaving = propSymbol] {
        // Both tests are needed: the same symbol may have been bound again after a Reset, which
        // clears isSignRemoved. The captured pointer keeps the old symbol alive, so a new one
        // cannot turn up at its address and pass for it.
        if (propSymbol == leaving && isSignRemoved) OnPlayRemovingFinished();
    });
}

void BlockSymbol::OnPlayRemovingFinished() {
    subPropType = PropType::SymbolEmpty;
    // isReset is needed because propType still names the removed symbol; without it SetData would
    // keep that one.
    SetData(nullptr, true);
    view->Reset();
    Display();
    view->PlayBomb();
}

void BlockSymbol::Adopt(const Symbol &symbol) {
    // Has to come before SetData, which copies gen from the symbol back into the cell. This way
    // the newcomer carries on the generation of the symbol it replaces.
    symbol->gen = gen;
    Reset();
    SetData(symbol);
    SymbolEffectExeraController::AddNewSymbol(this);
}

void BlockSymbol::ChangeProp(PropType changePropType) {
    // Both names are taken now because Adopt overwrites propType, and the last log line still
    // needs the old one.
    const std::string from = EnumName(propType), to = EnumName(changePropType);
    Logs::Log(Format("{0},{1}-ChangeProp {2}-播放动画转变-》{3}！gen={4}！", x, y, from, to, gen));
    // The new symbol is obtained before the old one is given up, so a failure leaves the cell and
    // the owned symbols as they were.
    const Symbol symbol = SymbolController::AddSymbol(changePropType, 1);
    if (!symbol) return Logs::Log(Format("{0},{1}-ChangeProp {2}------》》》出错-》{3}！！", x, y, from, to));
    SymbolController::Remove(propSymbol);
    Adopt(symbol);
    view->Play("bacome", 1);
    view->PlayBomb();
    Logs::Log(Format("{0},{1}-ChangeProp {2}------》》》完成-》{3}！symbol={4}！", x, y, from, to, symbol->name));
    // Adopt binds the new symbol without drawing it; its picture follows when the change animation
    // has had its second.
    After(ChangeSeconds, [this] { Display(); });
}

BlockSymbol::Symbol BlockSymbol::AddProp(PropType newPropType, const std::shared_ptr<PropInfo> &propInfo) {
    Logs::Log(Format("{0},{1}-AddProp {2}------》》》新增-》{3}！！", x, y, EnumName(propType), EnumName(newPropType)));
    const Symbol symbol = SymbolController::AddSymbol(newPropType, 1, propInfo);
    if (!symbol) return nullptr;
    // An occupied cell gives up its symbol first, so that it does not stay owned without a cell.
    // As in ChangeProp, this waits until the new symbol exists.
    if (HasSymbol()) SymbolController::Remove(propSymbol);
    Adopt(symbol);
    Display();
    view->Play("bacome", 1);
    // OnBorn reads propSymbol, so it must run after Adopt, or it would settle the birth of the old
    // symbol.
    DisplayController::DisplayGoldImmediate(Position(), OnBorn());
    return symbol;
}

int BlockSymbol::OnBorn() {
    int gold = 0;
    for (const auto &order : propSymbol->oneTimeDatas) {
        // The count is kept on the order and not on the cell, so a symbol dealt again in a later
        // spin brings nothing more.
        if (order->effectNum >= 1) continue;
        ++order->effectNum;
        // Losses and gains are summed into one amount: a drawn loss of 4 and a gain of 10 give 6.
        if (order->orderType == Kind::OnBornThenLoseGold)
            gold = Sum(gold, ToInt(-DrawAmount(*order, UpperEnd::Excluded)));
        if (order->orderType == Kind::OnBornThenGetGold) gold = Sum(gold, ToInt(order->rewardValue));
    }
    MoneyHooks::logBirth(*this, gold);
    return gold;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
