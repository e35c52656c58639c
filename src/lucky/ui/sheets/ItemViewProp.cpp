/*
 * Draws a cell either for owned records or for something deleted, and handles its taps. Display
 * keeps the records so that OnDelete can give up the first of them, while DisplayDeleted keeps the
 * killer's type so that OnClick can name it. A deletion that succeeds redraws whichever lists are
 * open.
 */
#include "lucky/ui/sheets/ItemViewProp.h"

#include "foundation/ui/Toast.h"
#include "foundation/util/CallIfThere.h"
#include "lucky/board/Belongings.h"
#include "lucky/records/LuckyLevelDataHelper.h"
#include "lucky/records/LuckyUser.h"
#include "lucky/ui/sheets/ItemSymbolSubView.h"
#include "lucky/ui/sheets/ItemsInfoController.h"
#include "lucky/ui/sheets/PropsInfoExController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(ItemViewProp, "Lucky.ItemViewProp");

void ItemViewProp::Display(Records records, int flagNum) {
    lists = std::move(records);
    // The records must not be empty: the first is read without a check and stands for the whole
    // kind.
    const BaseProp &first = *lists.front();
    DrawProp(first.type, first.quality_type);
    numObj->SetActive(true);
    tx_num->text = std::to_string(lists.size());
    // Needs a remove token in hand, and records of Main quality cannot be deleted even then.
    deleteObj->SetActive(LuckyUser::Remove() > 0 && first.quality_type != PropQualityType::Main);
    flagObj->SetActive(flagNum > 0);
    tx_flagValue->text = std::to_string(flagNum);
}

void ItemViewProp::DisplayDeleted(PropType type, PropType killer) {
    DrawProp(type);
    killerType = killer;
}

void ItemViewProp::OnClick() {
    ItemSymbolSubView::Create()->Show(propType);
    // The details open in either case; the toast needs a type from SymbolUnify up and a killer
    // above it.
    if (propType < PropType::SymbolUnify || killerType <= PropType::SymbolUnify) return;
    // When the killer has the cell's own type, the type alone cannot tell whether the symbol
    // removed itself or another of its kind did, so the text names both.
    if (const auto killer = LuckyLevelDataHelper::GetPropSymbol(killerType))
        Toast::Show((killerType == propType ? "【自我删除】或被【" : "被【") + killer->name + "】消除！", 2);
}

void ItemViewProp::OnDelete() {
    if (!Belongings::Delete(lists.empty() ? nullptr : lists.front())) return;
    CallIfThere(PropsInfoExController::Current(), &PropsInfoExController::Display);
    CallIfThere(ItemsInfoController::Current(), &ItemsInfoController::Display);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
