/*
 * Builds the cells of the priced targets and carries out a purchase from one. Each cell keeps the
 * target it was drawn with in info, and a purchase that succeeds refreshes the board's level info
 * and then the target lists of the rent dialog.
 */
#include "lucky/ui/offers/ItemViewPropInfo.h"

#include "engine/format.h"
#include "foundation/util/Utils.h"
#include "lucky/board/Bill.h"
#include "lucky/board/BoardView.h"
#include "lucky/ui/Sounds.h"
#include "lucky/ui/offers/PayInfoController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(ItemViewPropInfo, "Lucky.ItemViewPropInfo");

void ItemViewPropInfo::Fill(const Ref<Object> &list, bool isOnlyMissing) {
    Utils::DestoryChilds(list);
    for (const PropTypeInfo &target : Bill::PricedTargets())
        Make<ItemViewPropInfo>("LuckyTargetCell", list)->Display(target, isOnlyMissing);
}

void ItemViewPropInfo::Display(const PropTypeInfo &target, bool isOnlyMissing) {
    info = target;
    DrawProp(target.propType);
    const int missing = target.targetNum - target.finishedNum;
    // With 3 of 5 finished the label ends in (2); at 5 of 5 or more, missing is below 1 and the
    // label says that it is done.
    tx_propInfo->text = target.name + " (" + (missing < 1 ? "已完成" : std::to_string(missing)) + ")";
    tx_price->text = Format("单价：{0}", target.price);
    // In the full list a met target keeps its button as long as it can be afforded.
    buyObj->SetActive(Bill::CanAfford(target) && (missing > 0 || !isOnlyMissing));
}

void ItemViewPropInfo::OnClick() {
    if (!Bill::Buy(info)) return;
    Sounds::Play("lucky_pay");
    boardView->LevelInfo();
    // Stays last, because it can replace the very cell that was clicked.
    PayInfoController::Get()->OnRefreshTaxesView();
}

}  // namespace Orvane::Game::Lumbrell::Lucky
