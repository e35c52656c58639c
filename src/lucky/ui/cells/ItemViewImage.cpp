/*
 * Draws a type as a picture inside a rule text and answers taps on it. Display stores in
 * removeStroe whether the picture is an item to cash in, and OnClick later chooses by that flag
 * between paying and showing details. Append widens the element so that a text token travels with
 * it.
 */
#include "lucky/ui/cells/ItemViewImage.h"

#include "foundation/ui/Toast.h"
#include "lucky/board/Bill.h"
#include "lucky/board/GameController.h"
#include "lucky/records/Amounts.h"
#include "lucky/rules/RuleHooks.h"
#include "lucky/ui/offers/PayInfoController.h"
#include "lucky/ui/sheets/ItemSymbolSubView.h"
#include "lucky/ui/sheets/MainRoleInfoController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(ItemViewImage, "Lucky.ItemViewImage");

void ItemViewImage::Display(PropType type, bool isStoreItem) {
    constexpr float StoreScale = 2, LabelOutline = 2;
    removeStroe = isStoreItem;
    DrawProp(type);
    // The picture of an empty cell is only a faint outline.
    if (type == PropType::SymbolEmpty) {
        tx_value->text = "空";
        tx_value->outline = LabelOutline;
    }
    // Of the two lines on a bag or a slip there is room for the first.
    if (const size_t lineEnd = tx_value->text.find('\n'); lineEnd != std::string::npos) {
        // Cuts from the line break onward, so "A\nB" leaves "A".
        tx_value->text.erase(lineEnd);
        tx_value->outline = LabelOutline;
    }
    if (!removeStroe) return;
    GetRect()->SetSize(GetRect()->Size() * StoreScale);
    im_icon->SetSize(im_icon->Size() * StoreScale);
}

void ItemViewImage::AddGround() {
    // Coins and the types of the WordPu to WordShiShi range go without a ground.
    groundObj->SetActive(propType != PropType::MoneyCoin &&
                         !IsWithin(propType, PropType::WordPu, PropType::WordShiShi));
}

void ItemViewImage::Append(const Ref<Rect> &token) {
    token->object->SetParent(object, false);
    // Uses the width from before the token: at 60 wide, a token of 40 is placed at x 30 and the
    // width then becomes 100.
    token->at = {GetRect()->Width() / 2, 0};
    GetRect()->SetWidth(GetRect()->Width() + token->Width());
}

void ItemViewImage::OnClick() {
    const bool isAny =
        propType == PropType::ItemUnify || propType == PropType::ItemNormal || propType == PropType::SymbolUnify;
    // These types stand for a whole group, so there are no single details to open; this is tested
    // before the cash-in flag.
    if (isAny) return Toast::Show("普通符号或物品", 2);
    if (!removeStroe) return ShowDetails();
    // The dialog closes only when CashIn returns true; otherwise it stays open and its rent view
    // is drawn again.
    if (Bill::CashIn(propType)) PayInfoController::Close();
    else PayInfoController::Get()->payRentAndTaxesView->Display();
}

void ItemViewImage::ShowDetails() const {
    if (IsMoneyTheme()) {
        // In the money theme a type without an entry ends in a message, and one of Main quality
        // opens the role sheet. Other entries go on to the common sheet below.
        const auto entry = ruleHooks.GetMoneyPropInfo(propType);
        if (!entry) return Toast::Show("数据错误！", 2);
        if (entry->qualityType == PropQualityType::Main) return MainRoleInfoController::Get()->Show(*entry);
    }
    ItemSymbolSubView::Create()->Show(propType);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
