/*
 * Keeps the owned items as one list of cells and shows them in two rows. An added item gets its
 * cell from Own, which files it in the list, and Display then works out both rows afresh from the
 * list's order, so a change to the list has to be followed by Display. The steps of a spin pass
 * over the same list through ForEachItem. Records reduces the list to plain values, and Restore
 * builds it again through Own.
 */
#include "lucky/board/ItemController.h"

#include "lucky/board/BoardView.h"
#include "lucky/records/Amounts.h"
#include "lucky/records/LuckyLevel.h"
#include "lucky/records/LuckyUser.h"
#include "lucky/rules/PropItemOrderParser.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(ItemController, "Lucky.ItemController");

namespace {

// Each room is one place short of full lines: 8 of 9 above, 17 of 18 below. The last place, index
// 8 or 17, is kept for the cell for "more".
constexpr int CellsInLine = 9, TopRoom = 8, BottomRoom = 17;

// Runs a step of every item that is still owned when its turn comes.
template <class Step> void ForEachItem(const Step &step) {
    // The loop runs over a copy of the list, since a step may add or remove items and would break
    // a loop over the list itself. An item gained during a pass misses that pass.
    for (const Ref<BlockItem> &item : ItemController::Items(ItemController::BlockItems()))
        if (item) std::invoke(step, *item);
}

}  // namespace

const ItemController::Items &ItemController::BlockItems() {
    static const Items none;
    return instance ? instance->blockItems : none;
}

void ItemController::AddItem(PropType propType, int num) {
    // A count of zero or less still gives one.
    if (IsToken(propType)) LuckyUser::AddTokens(propType, std::max(num, 1));
    else Get()->AddPropItem(propType, std::max(num, 1));
}

void ItemController::AddPropItem(PropType propType, int num) {
    const Ref<BlockItem> owned = QueryItem(propType);
    // A stacking item that is owned only grows in number; it returns before GetProp and keeps its
    // cell and place.
    if (owned && owned->Stacks()) return owned->AddItemNum(num);
    LuckyLevel::GetProp(propType);
    const Ref<BlockItem> cell = owned ? Ref<BlockItem>() : Own(propType);
    if (!cell) return;
    cell->AddItemNum(num);
    Display();
}

Ref<BlockItem> ItemController::Own(PropType propType) {
    const auto item = PropItemOrderParserHelper::ParsePropItemData(propType);
    const bool isItem = item->type > PropType::ItemEmpty && item->type != PropType::SymbolEmpty;
    // The check uses the type of the parsed definition, not the one asked for, so two requests
    // that lead to one definition cannot make two cells.
    if (!isItem || QueryItem(item->type)) return {};
    // The turn passes only when a cell is made: the first item goes above, the second below, the
    // third above. A refused item does not use it up.
    const Ref<BlockItem> cell = MakeCell(item->type, std::exchange(isTop, !isTop));
    cell->propItem = item;
    blockItems.push_back(cell);
    return cell;
}

// Row and index are left out. The order of the list is kept, and the layout follows from it.
std::vector<ItemRecord> ItemController::Records() {
    std::vector<ItemRecord> records;
    for (const Ref<BlockItem> &cell : BlockItems()) {
        const LuckyPropItem &item = *cell->propItem;
        records.push_back(
            {cell->propType, cell->itemNum, item.spinCount, item.storeValue, item.extraNum, item.extra_gold});
    }
    return records;
}

void ItemController::Restore(const std::vector<ItemRecord> &records) {
    // This has to come first, because Own refuses a type that is still owned.
    Reset();
    for (const ItemRecord &record : records) {
        const Ref<BlockItem> cell = Get()->Own(record.type);
        // A record that gets no cell is logged and passed over; the rest are still restored.
        if (!cell) {
            Log::Error("数据错误！propType=" + EnumName(record.type));
            continue;
        }
        // The counters are set directly on the fresh definition, over its starting values.
        cell->itemNum = record.itemNum;
        cell->propItem->spinCount = record.spinCount;
        cell->propItem->storeValue = record.storeValue;
        cell->propItem->extraNum = record.extraNum;
        cell->propItem->extra_gold = record.extra_gold;
    }
    Display();
}

Ref<BlockItem> ItemController::MakeCell(PropType propType, bool isTopRow) const {
    Ref<BlockItem> cell = boardView->MakeItemCell(propType);
    if (!cell) cell = NewObject("item")->Add<BlockItem>();
    cell->object->SetParent(isTopRow ? tf_contentTop : tf_contentBottom, false);
    cell->propType = propType;
    cell->isTop = isTopRow;
    return cell;
}

Ref<BlockItem> ItemController::QueryItem(PropType propType) {
    for (const Ref<BlockItem> &item : BlockItems())
        if (item->propType == propType) return item;
    return {};
}

ItemController::Items ItemController::GetStoreItems() {
    Items stores = BlockItems();
    std::erase_if(stores, [](const Ref<BlockItem> &item) { return !item->StoreOrder(); });
    return stores;
}

std::vector<PropType> ItemController::GetIgnores() {
    std::vector<PropType> types;
    for (const Ref<BlockItem> &item : BlockItems()) types.push_back(item->propType);
    return types;
}

void ItemController::Remove(PropType propType) {
    const Ref<BlockItem> item = QueryItem(propType);
    if (!item) return;
    // The cell leaves the list before its object is destroyed, so that Display does not place a
    // dead cell.
    std::erase(Get()->blockItems, item);
    Destroy(item->object);
    Display();
}

void ItemController::Reset() { ForEachItem(&BlockItem::Clean); }

void ItemController::Display() {
    Get()->LayOut(true, TopRoom, Get()->itemMoreTop);
    Get()->LayOut(false, BottomRoom, Get()->itemMoreBottom);
}

void ItemController::LayOut(bool isTopRow, int room, Ref<BlockItem> &more) {
    int index = 0;
    for (const Ref<BlockItem> &item : blockItems) {
        if (item->isTop != isTopRow) continue;
        // Cells beyond the room get scale zero. With ten items above, indexes 0 to 7 show, while 8
        // and 9 are hidden at place 8.
        item->object->SetLocalScale(index < room ? Vec3(1, 1, 1) : Vec3());
        Place(*item, std::min(index, room));
        // Place has just stored the capped index; this puts the true one back, so the tenth item
        // ends with 9 rather than 8.
        item->index = index++;
    }
    if (index <= room) return;
    if (!more) more = MakeCell(PropType::ItemMore, isTopRow);
    Place(*more, room);
}

void ItemController::Place(BlockItem &cell, int index) const {
    cell.index = index;
    // Index 4 is the middle of a line. Index 8 gives x = 4 pitches on the first line, index 9
    // gives x = -4 pitches one line lower.
    cell.object->SetLocalPosition(
        {float(index % CellsInLine - CellsInLine / 2) * pitch, -float(index / CellsInLine) * pitch});
    cell.Display();
}

void ItemController::OnSpinStart() { ForEachItem(&BlockItem::PreProccess); }

void ItemController::OnCheckEffect() { ForEachItem(&BlockItem::OnCheckEffect); }

void ItemController::OnCheckEarning() { ForEachItem(&BlockItem::OnCheckEarning); }

void ItemController::OnGoldEarning(float totalMultiple) {
    ForEachItem([totalMultiple](BlockItem &item) {
        // Each threshold that is reached pays, not just the highest: a sum of 12 pays orders for 5
        // and for 10.
        for (const auto &order : item.propItem->goldDatas)
            if (totalMultiple >= float(order->num)) item.DisplayGold(ToInt(order->rewardValue));
    });
}

void ItemController::PayLateBonuses() {
    ForEachItem([](BlockItem &item) { item.DisplayGold(item.TakeBonuses(0)); });
}

}  // namespace Orvane::Game::Lumbrell::Lucky
