/*
 * Lists the stored assets in two grids. One function fills both and splits the assets by a single
 * type test, so each asset lands in exactly one grid.
 */
#include "lucky/ui/sheets/AssetsInfoController.h"

#include "engine/format.h"
#include "lucky/ui/sheets/ItemViewAsset.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(AssetsInfoController, "Lucky.AssetsInfoController");

namespace {

// Fills a section with the houses, or with all other assets.
void Fill(CellGrid &section, std::string_view title, bool isHouses) {
    std::vector<LuckyAsset> assets = LuckyAsset::GetAssets();
    // Erases what does not belong: with isHouses true a house compares true with true and stays,
    // and with false it goes while the others stay.
    std::erase_if(assets, [isHouses](const auto &asset) { return (asset.type == PropType::AsssetFangzi) != isHouses; });
    // Counts the entries left after the erasing, not the units owned in asset.num.
    section.Begin(Format(title, int(assets.size())), assets.size());
    for (const LuckyAsset &asset : assets) section.Add<ItemViewAsset>()->Display(asset);
}

}  // namespace

void AssetsInfoController::Show() {
    LuckyDialog::Show();
    Fill(*houses, "房产({0})", true);
    Fill(*others, "其它({0})", false);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
