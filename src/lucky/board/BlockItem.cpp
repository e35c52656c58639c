/*
 * Runs one owned item through a spin and keeps its badge current. PreProccess clears old bonuses
 * and sets aside kept symbols, OnCheckEffect acts on the board, and OnCheckEarning adds up the
 * gold with the bonuses collected in between. The methods share propItem for the item's orders and
 * counters, and enhanceDatas for bonuses that last one spin.
 */
#include "lucky/board/BlockItem.h"

#include "lucky/board/BoardView.h"
#include "lucky/board/DisplayController.h"
#include "lucky/board/ItemController.h"
#include "lucky/board/SymbolController.h"
#include "lucky/effects/ItemOrders.h"
#include "lucky/records/Amounts.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(BlockItem, "Lucky.BlockItem");

namespace {

using Kind = PropItemOrderType;

constexpr int SixesNeeded = 3, SixesGold = 66;
constexpr float LateFlightSeconds = 1, StoredSeconds = 2;

}  // namespace

void BlockItem::PreProccess() {
    enhanceDatas.clear();
    ++propItem->spinCount;
    for (const auto &order : propItem->oneTimeDatas) {
        if (order->orderType != Kind::EachSpinPutInAllMatchedSymbolThenGetGold) continue;
        const auto kept = SymbolController::GetAllPropSymbol(order->propTypes);
        propItem->extraNum = int(kept.size());
        // Overwritten, not added up, in each spin: five kept symbols at 2 gold give 10, or 8 if
        // maxNum is 8. A maxNum of 0 sets no limit.
        propItem->extra_gold = ToInt(order->rewardValue * float(kept.size()));
        if (order->maxNum > 0) propItem->extra_gold = std::min(propItem->extra_gold, order->maxNum);
        SymbolController::MarkRemovedPropSymbols(kept);
    }
    Display();
}

void BlockItem::OnCheckEffect() {
    for (const auto &order : propItem->spinDatas) {
        // An order that waits for its group also holds back the spin orders after it; the lists
        // below still run.
        if (ItemOrders::IsWaitingForGroup(*order)) break;
        ItemOrders::Act(*this, *order);
    }
    for (const auto *orders : {&propItem->becomeDatas, &propItem->enhanceSymbolDatas, &propItem->removeingDatas})
        for (const auto &order : *orders) ItemOrders::Act(*this, *order);
}

int BlockItem::OnCheckEarning() {
    int total = Sum(propItem->each_spin_gold, propItem->extra_gold);
    for (const auto &order : propItem->spinDatas)
        if (ItemOrders::Earns(*propItem, *order)) total = Sum(total, ToInt(order->rewardValue));
    total = TakeBonuses(total);
    // The card count multiplies last, so it also multiplies the bonuses: 20 gold with three cards
    // gives 60.
    if (propType == PropType::ItemFaKa) total = ToInt(double(total) * itemNum);
    DisplayGold(total);
    return total;
}

int BlockItem::TakeBonuses(int gold) {
    // The exchange empties the list, so no bonus counts twice. Bonuses apply in order of arrival,
    // and a factor adds its share of the sum so far: 10 gold with +10 and then 0.5 gives 30, but
    // with 0.5 first it gives 25.
    for (const EnhanceData &bonus : std::exchange(enhanceDatas, {}))
        gold = Sum(gold, ToInt(bonus.isMulti ? bonus.value * float(gold) : bonus.value));
    return gold;
}

void BlockItem::DisplayGold(int gold) {
    if (gold != 0) view->Play("play", 1);
    DisplayController::ItemDisplayGoldAnim(Position(), gold, gold < 0 ? LateFlightSeconds : 0);
    // A loss flies off a second late, so the badge is drawn again only after two.
    if (gold < 0) After(StoredSeconds, [this] { Display(); });
}

void BlockItem::DisplayAnimImmediate(PropType type, int gold) {
    view->Play("play", 1);
    if (IsToken(type)) DisplayController::DisplayItemImmediate(type, Position(), gold);
    else DisplayController::DisplayGoldImmediate(Position(), gold);
}

int BlockItem::ItemNum() const {
    // The cell for "more" has no propItem, so its badge number is 0.
    if (!propItem) return 0;
    return Stacks() ? itemNum : propItem->GetFlagNum();
}

void BlockItem::AddItemNum(int num) {
    itemNum = Sum(itemNum, num);
    Display();
    // The third six pays 66 gold and removes the item. Clean has to stay last, as the item is
    // given up there.
    if (propType != PropType::ItemLucky6 || itemNum < SixesNeeded) return;
    DisplayController::DisplayGoldImmediate(Position(), SixesGold, LateFlightSeconds);
    Clean();
}

std::shared_ptr<PropItemData> BlockItem::StoreOrder() const {
    for (const auto &order : propItem->oneTimeDatas)
        if (order->orderType == Kind::CanRemoveThisItemThenMultiGetStoreGold ||
            order->orderType == Kind::CanRemoveThisItemThenMaybeMultiGetStoreGold)
            return order;
    return nullptr;
}

bool BlockItem::CanBeUsed() const {
    return propItem && std::ranges::any_of(propItem->oneTimeDatas, [this](const auto &order) {
               // With a num of 5, the order cannot be used until PreProccess has counted the fifth
               // spin.
               const bool isEarly =
                   order->orderType == Kind::CanRemoveThisItemAfterMultiSpin && propItem->spinCount < order->num;
               return ItemOrders::IsUse(*order) && !isEarly;
           });
}

void BlockItem::Display() {
    view->Display();
    view->DisplayFlag(ItemNum(), 0);
}

void BlockItem::OnClick() {
    if (propType >= PropType::ItemTokenRemove || propType == PropType::ItemMore) boardView->ShowItemInfo(*this);
}

void BlockItem::Clean() { ItemController::Remove(propType); }

}  // namespace Orvane::Game::Lumbrell::Lucky
