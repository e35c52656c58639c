#include "lucky/ui/sheets/ItemSymbolSubView.h"

#include "lucky/records/LuckyLevelDataHelper.h"
#include "lucky/rules/LuckyAsset.h"
#include "lucky/ui/ResController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(ItemSymbolSubView, "Lucky.ItemSymbolSubView");

namespace {

// The record of a type, or nothing.
std::shared_ptr<BaseProp> RecordOf(PropType type) {
    if (type > PropType::AsssetStart) return LuckyAsset::GetAsset(type);
    // Asking for a type that stands for any item or symbol would draw a random one.
    if (!LuckyLevelDataHelper::IsExist(type)) return nullptr;
    if (const auto symbol = LuckyLevelDataHelper::GetPropSymbol(type)) return symbol;
    return LuckyLevelDataHelper::GetPropItem(type);
}

}  // namespace

void ItemSymbolSubView::Show(PropType propType) {
    const std::shared_ptr<BaseProp> record = RecordOf(propType);
    if (!record) return Destroy(object);
    Show();
    tx_title->text = record->name;
    symbol->Display(ResController::InfoOf(*record), ItemViewTextStyle::Black,
                    propType > PropType::AsssetStart ? "永久" : "");
}

}  // namespace Orvane::Game::Lumbrell::Lucky
