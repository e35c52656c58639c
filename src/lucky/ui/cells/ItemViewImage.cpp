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
    constexpr float StoreScale = 2, WordFont = 32;
    removeStroe = isStoreItem;
    DrawProp(type);
    if (IsWithin(type, PropType::WordPu, PropType::WordShiShi)) tx_value->font = WordFont;
    if (removeStroe) GetRect()->SetSize(GetRect()->Size() * StoreScale);
}

void ItemViewImage::OnClick() {
    const bool isAny =
        propType == PropType::ItemUnify || propType == PropType::ItemNormal || propType == PropType::SymbolUnify;
    if (isAny) return Toast::Show("普通符号或物品", 2);
    if (!removeStroe) return ShowDetails();
    Bill::CashIn(propType);
    PayInfoController::Close();
}

void ItemViewImage::ShowDetails() const {
    if (IsMoneyTheme()) {
        const auto entry = ruleHooks.GetMoneyPropInfo(propType);
        if (!entry) return Toast::Show("数据错误！", 2);
        if (entry->qualityType == PropQualityType::Main) return MainRoleInfoController::Get()->Show(*entry);
    }
    ItemSymbolSubView::Create()->Show(propType);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
