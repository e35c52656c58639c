/*
 * Fills one section of a list from the owned symbols, the owned items or the records of deletions.
 * Each of the three hides the section when its source is empty, then gives Begin the title and the
 * number of cells and adds the cells one by one. Hint words the foot of the list by the removals
 * left.
 */
#include "lucky/ui/sheets/TableViewProp.h"

#include "engine/format.h"
#include "lucky/board/ItemController.h"
#include "lucky/board/SymbolController.h"
#include "lucky/records/LuckyPropDeleted.h"
#include "lucky/records/LuckyUser.h"
#include "lucky/ui/sheets/ItemViewProp.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(TableViewProp, "Lucky.TableViewProp");

void TableViewProp::ShowSymbols() {
    const SymbolController::Symbols &owned = SymbolController::originalSelectedProps;
    std::map<std::pair<PropType, int>, ItemViewProp::Records> groups;
    for (const auto &symbol : owned) groups[{symbol->type, symbol->GetFlagNum()}].push_back(symbol);
    SetActive(!owned.empty());
    // The title counts symbols but the grid counts groups: three copies of a type, two with badge
    // 0 and one with badge 4, give 3 in the title and two cells.
    Begin(Format("符号({0})", int(owned.size())), groups.size());
    for (const auto &[key, records] : groups) Add<ItemViewProp>()->Display(records, key.second);
}

void TableViewProp::ShowItems() {
    const ItemController::Items &items = ItemController::BlockItems();
    SetActive(!items.empty());
    Begin(Format("物品({0})", int(items.size())), items.size());
    for (const Ref<BlockItem> &item : items) Add<ItemViewProp>()->Display({item->propItem}, 0);
}

void TableViewProp::ShowDeleteds() {
    const std::vector<LuckyPropDeleted> rows = LuckyPropDeleted::GetProps();
    SetActive(!rows.empty());
    Begin(Format("已删除({0})", int(rows.size())), rows.size());
    for (const LuckyPropDeleted &row : rows) Add<ItemViewProp>()->DisplayDeleted(row.prop_type, row.killer_type);
}

std::string TableViewProp::Hint(std::string_view note) {
    if (LuckyUser::Remove() < 1) return Format("点一下，看它的规则{0}", note);
    return Format("点红叉删去一个，还能删{0}次{1}\n这样删去的，没有“被消除后”的奖励", LuckyUser::Remove(), note);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
