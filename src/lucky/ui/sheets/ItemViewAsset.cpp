/*
 * Draws an asset as a cell whose badge and mask exclude each other, and opens its details on a
 * click.
 */
#include "lucky/ui/sheets/ItemViewAsset.h"

#include "engine/format.h"
#include "lucky/ui/sheets/AssetInfoView.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(ItemViewAsset, "Lucky.ItemViewAsset");

void ItemViewAsset::Display(const LuckyAsset &asset) {
    DrawProp(asset.type);
    tx_name->text = Format("{0}({1})", asset.name, asset.num);
    flagObj->SetActive(asset.num > 0);
    maskObj->SetActive(asset.num < 1);
    // Widened before the multiplication, so that a large product does not overflow int; 3 units at
    // 50 each show 150.
    tx_flagValue->text = std::to_string(int64_t(asset.num) * asset.each_spin_gold);
    // The remainder is taken first, then turned into percent. If GoldPerIngot were 1000, a mat_num
    // of 2250 would leave 250 and show 25.
    const float percent = float(asset.mat_num % LuckyAsset::GoldPerIngot * 100) / LuckyAsset::GoldPerIngot;
    tx_progressInfo->text = asset.type == PropType::AsssetJinYuanBao ? Format("进度{0}%", percent) : "";
}

void ItemViewAsset::OnClick() const { AssetInfoView::Create()->Show(propType); }

}  // namespace Orvane::Game::Lumbrell::Lucky
