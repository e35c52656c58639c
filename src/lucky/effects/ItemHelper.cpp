/*
 * Answers what the owned items change about the rules, and lets those items react when something
 * is removed, paid for, skipped or gained. An item carries lists of orders; Scan picks those of
 * one kind, Listing narrows them to a prop type and Due to this spin. Where several orders match,
 * the callers differ: some take the first or the last, others add them up.
 * GetAdditionalItemOrSymbolNum, OnRemoved and OnRemove also change counters kept in the items or
 * their orders, so an extra call is not harmless.
 */
#include "lucky/effects/ItemHelper.h"

#include "engine/format.h"
#include "foundation/util/Logs.h"
#include "lucky/board/DisplayController.h"
#include "lucky/board/ItemController.h"
#include "lucky/board/SymbolController.h"
#include "lucky/effects/ItemOrders.h"
#include "lucky/records/Amounts.h"
#include "lucky/records/LuckyLevelDataHelper.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

using Kind = PropItemOrderType;

constexpr int UsualChoices = 3;
// The reward for removals grows by a step after every so many, whatever the order's own number is.
constexpr int RemovalsPerStep = 8;

// An order of an owned item.
struct Match {
    // The order is a bare pointer into one of the item's lists, so a Match must not outlive that
    // list.
    Ref<BlockItem> item;
    PropItemData *order;
};

// The one scan behind all questions: the orders of a kind in a list, of all owned items in their order.
std::vector<Match> Scan(Kind kind, LuckyPropItem::Orders LuckyPropItem::*list = &LuckyPropItem::oneTimeDatas) {
    std::vector<Match> matches;
    for (const Ref<BlockItem> &item : ItemController::BlockItems())
        for (const auto &order : (*item->propItem).*list)
            if (order->orderType == kind) matches.push_back({item, order.get()});
    return matches;
}

// The orders of a kind that list a type.
std::vector<Match> Listing(Kind kind, PropType type,
                           LuckyPropItem::Orders LuckyPropItem::*list = &LuckyPropItem::oneTimeDatas) {
    std::vector<Match> matches = Scan(kind, list);
    std::erase_if(matches, [type](const Match &match) { return !Holds(match.order->propTypes, type); });
    return matches;
}

// The orders of a kind that are due in this spin.
std::vector<Match> Due(Kind kind) {
    std::vector<Match> matches = Scan(kind);
    std::erase_if(matches, [](const Match &match) { return !match.item->propItem->IsDue(match.order->num); });
    return matches;
}

// The number of the last item's first order of a kind that lists a type.
int Reduction(Kind kind, PropType type) {
    const std::vector<Match> matches = Listing(kind, type);
    // Reductions do not add up. If the first item has an order with 1 and the last has orders with
    // 2 and 3, the result is 2.
    return matches.empty() ? 0 : std::ranges::find(matches, matches.back().item, &Match::item)->order->num;
}

// Pays the gold of all orders of a kind into the purse.
void PayAll(Kind kind) {
    for (const Match &match : Scan(kind))
        match.item->DisplayAnimImmediate(PropType::MoneyCoin, ToInt(match.order->rewardValue));
}

// Counts a removal for an order that rewards removals, and gives the gold that is due.
int CountRemoval(PropItemData &order) {
    const int count = ++order.spinCount;
    // The test for num above 0 keeps the remainder from dividing by zero. An order with isMulti
    // goes on counting after it pays; any other starts again from 0.
    const bool isDue = order.isMulti ? order.num > 0 && count % order.num == 0 : count >= order.num;
    if (!isDue) return 0;
    Logs::Log(Format("消除符号获得金币：{0}", order.rewardValue));
    // With num 8 and a rewardValue of 1.5, the 8th removal pays 1 * 1 and the 16th pays 1 * 2, as
    // the fraction is cut before the steps are applied.
    if (order.isMulti) return ToInt(std::trunc(order.rewardValue) * float(count / RemovalsPerStep));
    order.spinCount = 0;
    return ToInt(order.rewardValue);
}

// Lets an order react that counts all removals.
void ReactToAnyRemoval(BlockItem &item, PropItemData &order) {
    if (order.orderType == Kind::RemovedSymbolSelfGetGold) item.AddEnhanceData(float(CountRemoval(order)), false);
    // The counter is raised behind the test of the kind, so orders of other kinds leave it alone.
    // With num 3, the third removal gets past this line.
    if (order.orderType != Kind::RemovedSymbolSelfGetSymbol || ++order.removeNum < order.num) return;
    order.removeNum = 0;
    SymbolController::AddPropSymbolInEmptyPlace(order.GetRewardType(), std::max(order.rewardNum, 1));
}

// Lets an order react that lists the removed symbol, and gives its answer to the cell if it has one.
std::optional<ExtraData> ReactToListedRemoval(BlockItem &item, const PropItemData &order) {
    using Answer = PropSymbolOrderType;
    // A returned answer leaves the work to the caller; the cases that act here give nothing back.
    switch (order.orderType) {
    case Kind::DisabledMatchedSymbol: return ExtraData{Answer::BeDisableRemoved};
    case Kind::RemovedMatchedSymbolThenSymbolGetSymbol:
    case Kind::WhenMatchedSymbolBeRemovedThenSymbolGetSymbol:
        return ExtraData{Answer::BeRemovedThenGetSymbol, order.GetRewardType(), order.num};
    case Kind::SymbolBeRemovedSymbolGetGold:
        return ExtraData{Answer::BeRemovedThenGetGold, order.GetRewardType(), order.num, order.rewardValue,
                         order.isMulti};
    case Kind::SymbolBeRemovedGetSymbol:
        SymbolController::AddPropSymbolInEmptyPlace(order.GetRewardType(), std::max(order.num, 1));
        return {};
    case Kind::SymbolBeRemovedItemGetGold: item.AddEnhanceData(order.rewardValue, order.isMulti); return {};
    default: return {};
    }
}

}  // namespace

bool ItemHelper::IsAllSymbolsAreNeibouring() { return !Due(Kind::MultiSpinAllSymbolsAreNeibouring).empty(); }

bool ItemHelper::IsNeibouringIgnoreDistance(PropType propType) {
    return !Listing(Kind::MatchedSymbolAreNeibouringIgnoreDistance, propType).empty();
}

bool ItemHelper::IsCornerSymbolAreNeibouringAllSymbols() {
    return !Scan(Kind::MakeCornerSymbolAreNeibouringAllSymbols).empty();
}

int ItemHelper::IsDoubleEffect(PropType propType) {
    // The result is a factor, and it stays 2 however many items list the type.
    return Listing(Kind::MakeMatchedSymbolDoubleEffect, propType).empty() ? 1 : 2;
}

bool ItemHelper::IsArrowPointBothDirections() { return !Scan(Kind::MakeArrowPointBothDirections).empty(); }

bool ItemHelper::IsLuckyDice() {
    return ItemController::QueryItem(PropType::ItemLuckyDice_IR) || ItemController::QueryItem(PropType::ItemReSpin_IN);
}

bool ItemHelper::IsGetHighestGoldFromNeighborSymbol(PropType propType) {
    // Reads enhanceSymbolDatas, while the plural method below looks for the same kind in
    // oneTimeDatas, so the two are not interchangeable.
    return !Listing(Kind::MakeMatchedSymbolGetHighestGoldFromNeighborSymbols, propType,
                    &LuckyPropItem::enhanceSymbolDatas)
                .empty();
}

bool ItemHelper::IsGetHighestGoldFromNeighborSymbols(PropType propType) {
    return !Listing(Kind::MakeMatchedSymbolGetHighestGoldFromNeighborSymbols, propType).empty();
}

int ItemHelper::TaxEvasionValue() {
    const std::vector<Match> matches = Scan(Kind::TaxEvasion);
    return matches.empty() ? 0 : matches.back().order->num;
}

bool ItemHelper::IsCanSwapTwoSymbols() { return !Scan(Kind::EachSpinCanSwapTwoSymbols).empty(); }

bool ItemHelper::IsBeRemovedFilterList(PropType propType) {
    return !Listing(Kind::SymbolBeRemovedFilterList, propType).empty();
}

int ItemHelper::ReduceRemoveNumber(PropType propType) {
    return Reduction(Kind::MakeMatchedSymbolReduceRemoveNumber, propType);
}

int ItemHelper::ReduceBecomeNumber(PropType propType) {
    return Reduction(Kind::MakeMatchedSymbolReduceBecomeNumber, propType);
}

int ItemHelper::ReduceSpin(PropType propType) { return Reduction(Kind::MakeMatchedSymbolReduceSpin, propType); }

float ItemHelper::AllOfMaybeAddRate() {
    const std::vector<Match> matches = Scan(Kind::AllOfMaybeAddRate);
    // The first order found counts here, unlike the rate below, which is a sum.
    return matches.empty() ? 0 : matches.front().order->rate;
}

float ItemHelper::GetFindingHighSymbolIncreaseRate() {
    float rate = 0;
    for (const Match &match : Scan(Kind::FindingHighSymbolIncreaseRate)) rate += match.order->rate;
    return rate;
}

int ItemHelper::SelectSymbolsNum() {
    int fewer = 0;
    for (const Match &match : Scan(Kind::EachSpinReduceSelectSymbols)) fewer = Sum(fewer, match.order->num);
    // Two reductions of 1 leave 1 choice, a total of 5 leaves 0, and a negative total cannot raise
    // the number above 3.
    return UsualChoices - std::clamp(fewer, 0, UsualChoices);
}

int ItemHelper::IsSelectManySymbols() {
    const std::vector<Match> matches = Due(Kind::MultiSpinCanSelectManySymbols);
    return matches.empty() ? 0 : matches.back().order->rewardNum;
}

int ItemHelper::GetAdditionalItemOrSymbolNum() {
    int offers = 0;
    for (const auto &[item, order] : Scan(Kind::MultiSpinItemGetItemOrSymbol, &LuckyPropItem::spinDatas)) {
        const PropType reward = order->GetRewardType();
        // Skipped before the counter is touched, so such an order does not use up the item's
        // spins.
        if (IsToken(reward) || IsWeapon(reward)) {
            Logs::Log(Format("GetAdditionalItemOrSymbolNum() 跳过 : {0} ", EnumName(reward)));
            continue;
        }
        // The counter belongs to the item, and an offer uses it up: with num 3 the offer comes at
        // a spinCount of 3, and a second call right after gives none.
        if (item->propItem->spinCount < order->num) continue;
        item->propItem->spinCount = 0;
        offers = Sum(offers, std::max(order->rewardNum, 1));
    }
    return offers;
}

Ref<BlockItem> ItemHelper::IsCanAddSpin() {
    const std::vector<Match> matches = Scan(Kind::CanRemoveThisItemThenCanRespin);
    return matches.empty() ? nullptr : matches.back().item;
}

std::optional<ExtraData> ItemHelper::OnBeRemoved(PropType propType) {
    // While isPlayerDeleting is set, no order reacts to the removal here; a direct call of
    // OnRemoved passes this test by.
    return isPlayerDeleting ? std::nullopt : OnRemoved(propType);
}

std::optional<ExtraData> ItemHelper::OnRemoved(PropType propType) {
    std::optional<ExtraData> answer;
    // A reaction may give the player another item, so the walk is over a copy.
    for (const Ref<BlockItem> &item : ItemController::Items(ItemController::BlockItems()))
        for (const auto &order : item->propItem->beRemovedDatas) {
            // Runs before the type test, because these orders count removals of whatever type.
            ReactToAnyRemoval(*item, *order);
            if (!Holds(order->propTypes, propType)) continue;
            if (const auto reaction = ReactToListedRemoval(*item, *order)) answer = reaction;
            // A gold answer lets the walk go on and may be replaced by a later one; any other
            // answer ends it at once. So gold from one item gives way to BeDisableRemoved from the
            // next.
            if (answer && answer->orderType != PropSymbolOrderType::BeRemovedThenGetGold) return answer;
        }
    return answer;
}

void ItemHelper::OnRemove() {
    PayAll(Kind::WhenRemoveSymbolGetGold);
    for (const auto &[item, order] : Scan(Kind::RemovedSymbolSelfGetGold, &LuckyPropItem::beRemovedDatas)) {
        // Orders without isMulti do not count this removal, and their spinCount stays as it is.
        const int gold = order->isMulti ? CountRemoval(*order) : 0;
        if (gold == 0) continue;
        DisplayController::ItemDisplayGoldAnim(item->Position(), gold);
        DisplayController::DisplayGold();
    }
}

void ItemHelper::OnRemove(BlockItem &blockItem) {
    for (const auto &order : blockItem.propItem->oneTimeDatas) {
        // The break comes after the use, so the order of that kind still takes effect and only
        // those behind it are left out. Clean waits until the loop is done, since the orders are
        // read from the item.
        ItemOrders::Use(blockItem, *order);
        if (order->orderType == Kind::CanRemoveThisItemThenMaybeMultiGetStoreGold) break;
    }
    blockItem.Clean();
}

void ItemHelper::OnPay() {
    for (const Match &match : Scan(Kind::WhenPayGetItemOrSymbol)) {
        const PropType reward = match.order->GetRewardType();
        // Relies on the order of PropType: what lies before SymbolStart and is no token is taken
        // as an item and goes through GetItemPropType. Anything else is given as it stands.
        const bool isItem = reward < PropType::SymbolStart && !IsToken(reward);
        SymbolController::AddPropSymbolInEmptyPlace(isItem ? LuckyLevelDataHelper::GetItemPropType(reward) : reward, 1);
    }
}

// Each matching order pays on its own, so several items add up; the same holds for OnSkip and
// OnGetSymbol.
void ItemHelper::OnRespin() { PayAll(Kind::WhenRespinGetGold); }

void ItemHelper::OnSkip() { PayAll(Kind::WhenSkipSelectSymbolGetGold); }

void ItemHelper::OnGetSymbol() { PayAll(Kind::WhenGetSymbolGetGold); }

}  // namespace Orvane::Game::Lumbrell::Lucky
