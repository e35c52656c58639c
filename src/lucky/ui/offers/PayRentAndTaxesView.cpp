/*
 * Draws the bill by the state that Bill reports and passes the pay button on to Bill. Display is
 * the way in: it leaves early on a lost bill, and otherwise sets the buttons, then fills the
 * targets and the stores, and in the Respin state the item that buys a spin. A payment that fails
 * comes back to Display, which reads the state again.
 */
#include "lucky/ui/offers/PayRentAndTaxesView.h"

#include "app/menus/MainButton.h"
#include "engine/format.h"
#include "lucky/board/Bill.h"
#include "lucky/board/GameController.h"
#include "lucky/board/ItemController.h"
#include "lucky/board/LuckyConstant.h"
#include "lucky/board/Outcome.h"
#include "lucky/effects/ItemHelper.h"
#include "lucky/records/LuckyLevelHelper.h"
#include "lucky/rules/ParseHelper.h"
#include "lucky/ui/ResController.h"
#include "lucky/ui/Sounds.h"
#include "lucky/ui/offers/ItemViewPropInfo.h"
#include "lucky/ui/offers/PayInfoController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(PayRentAndTaxesView, "Lucky.PayRentAndTaxesView");

void PayRentAndTaxesView::Display() {
    const Bill::State state = Bill::GetState();
    if (state == Bill::State::Lost) {
        GameController::OnCheckForPay();
        return PayInfoController::Close();
    }
    ParseHelper::Display(Format("你的账单到期了，需要支付{0}<金币>", LuckyLevelHelper::CurrentPayMoney()), tf_content);
    onPayObj->SetActive(state != Bill::State::CashIn);
    // A purchase does not bring this button: the success view has it, and opens when the bill has closed.
    onSelectLevelsObj->SetActive(Outcome::IsComplete());
    ShowTargetInfo();
    ShowStores();
    // Comes after ShowStores, since both write to tf_contentStore and the respin item is the one
    // that has to remain.
    if (state == Bill::State::Respin) ShowRespinInfo();
}

void PayRentAndTaxesView::ShowTargetInfo() {
    targetObj->SetActive(Bill::AreTargetsForSale() && !LuckyLevel::TargetInfoData().empty());
    // Passing true takes the button from targets that are met, unlike the list in BuyPropView. No
    // cells are made while the section is hidden.
    if (targetObj->IsActiveSelf()) ItemViewPropInfo::Fill(tf_contentProps, true);
}

void PayRentAndTaxesView::ShowStores() {
    std::string text;
    for (const Ref<BlockItem> &item : ItemController::GetStoreItems()) {
        // Items of this order type also show their gold: an item A that holds 30 gives <A>(30) and
        // the money sign, any other just <A>. StoreOrder is read without a check, so each store
        // item must have one.
        const bool isSure = item->StoreOrder()->orderType == PropItemOrderType::CanRemoveThisItemThenMultiGetStoreGold;
        text += Format(isSure ? "<{0}>({1}){2}" : "<{0}>", item->propItem->name, Bill::StoredGold(*item),
                       LuckyConstant::Money);
    }
    // Each item adds at least its brackets, so the text is empty only when there are no store
    // items.
    storeObj->SetActive(!text.empty());
    tf_contentStore->SetActive(!text.empty());
    ParseHelper::Display(text, tf_contentStore, ItemViewTextStyle::Black, ParseHelper::LineLength, true);
}

// Call it only in the Respin state, since the item is used without a null check.
void PayRentAndTaxesView::ShowRespinInfo() {
    const Ref<BlockItem> item = ItemHelper::IsCanAddSpin();
    tx_payButtonValue->text = "确认消除";
    ParseHelper::Display("<" + item->propItem->name + ">" + item->propItem->info, tf_contentStore);
    im_propIcon->picture = ResController::GetPropSprite(item->propType);
}

void PayRentAndTaxesView::OnPay() {
    // The item that was to buy a spin may have been deleted from the list meanwhile.
    if (!Bill::OnPay()) return Display();
    Sounds::Play("lucky_pay");
    PayInfoController::Close();
}

void PayRentAndTaxesView::OnSelectLevels() { MainButton::OnGameLucky(); }

}  // namespace Orvane::Game::Lumbrell::Lucky
