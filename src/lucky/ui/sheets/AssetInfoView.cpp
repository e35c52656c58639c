/*
 * Looks the asset up before it opens the sheet, so a missing one leaves nothing half drawn. The
 * details carry a fixed label that marks the asset as permanent.
 */
#include "lucky/ui/sheets/AssetInfoView.h"

#include "lucky/rules/LuckyAsset.h"
#include "lucky/ui/ResController.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(AssetInfoView, "Lucky.AssetInfoView");

void AssetInfoView::Show(PropType propType) {
    const std::shared_ptr<LuckyAsset> asset = LuckyAsset::GetAsset(propType);
    if (!asset) return Destroy(object);
    Show();
    tx_title->text = asset->name;
    assetInfo->Display(ResController::InfoOf(*asset), ItemViewTextStyle::Black, "永久");
}

}  // namespace Orvane::Game::Lumbrell::Lucky
