#include "lucky/board/Belongings.h"

#include "foundation/ui/Toast.h"
#include "lucky/board/GameController.h"
#include "lucky/board/ItemController.h"
#include "lucky/board/Offer.h"
#include "lucky/board/SymbolController.h"
#include "lucky/board/SymbolMapHelper.h"
#include "lucky/effects/ItemHelper.h"
#include "lucky/records/LuckyLevelHelper.h"
#include "lucky/records/LuckyPropDeleted.h"
#include "lucky/records/LuckyUser.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

// Says why something cannot be done.
bool Refuse(const std::string &reason) {
    Toast::Show(reason, 2);
    return false;
}

// The owned symbol that a record is, or nothing.
SymbolController::Symbol OwnedSymbol(const std::shared_ptr<BaseProp> &prop) {
    for (const auto &symbol : SymbolController::originalSelectedProps)
        if (symbol == prop && symbol->quality_type != PropQualityType::Main) return symbol;
    return nullptr;
}

// Deletes an owned symbol. The items' rules on removals are silent: they answer the token instead.
void DeleteSymbol(const SymbolController::Symbol &symbol) {
    const Cell cell = SymbolMapHelper::CellOf(symbol);
    if (!cell) return SymbolController::Remove(symbol->newGuid);
    ItemHelper::isPlayerDeleting = true;
    SymbolMapHelper::Remove(symbol);
    ItemHelper::isPlayerDeleting = false;
    cell->Removing();
}

}  // namespace

bool Belongings::Delete(const std::shared_ptr<BaseProp> &prop) {
    if (LuckyUser::Remove() < 1) return Refuse("没有消除次数！");
    // A list that was open stays so until the panel of a defeat covers it.
    if (GameController::IsSpinning() || GameController::IsOver()) return Refuse("请稍后");
    const auto symbol = OwnedSymbol(prop);
    if (!symbol && !(prop && ItemController::QueryItem(prop->type))) return Refuse("数据错误！");
    LuckyUser::AddTokens(PropType::ItemTokenRemove, -1);
    if (symbol) DeleteSymbol(symbol);
    else ItemController::Remove(prop->type);
    Toast::Show("已删除" + prop->name + "！", 2);
    ItemHelper::OnRemove();
    return true;
}

bool Belongings::UseItem(PropType propType) {
    if (LuckyLevelHelper::SpinsLeft() < 1) return Refuse("等待游戏进程,暂时不能消除此物品!");
    if (Offer::queueSkips > 0) return Refuse("您中了空虚签,暂时不能消除此物品!");
    const Ref<BlockItem> item = ItemController::QueryItem(propType);
    if (!item || !item->CanBeUsed()) return false;
    ItemHelper::OnRemove(*item);
    LuckyPropDeleted::Insert(propType, 1, propType);
    return true;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
