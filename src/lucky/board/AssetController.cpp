/*
 * Adds assets to the records and totals what they earn per spin. A change reaches the records even
 * without a controller; an existing one then reloads its copy and shows the new total.
 */
#include "lucky/board/AssetController.h"

#include "foundation/util/CallIfThere.h"
#include "lucky/board/BoardView.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(AssetController, "Lucky.AssetController");

void AssetController::AddAsset(PropType propType, int num) {
    // An oven ignores the number, and types other than oven and coin change nothing.
    if (propType == PropType::KaoLu) LuckyAsset::AddOven(propType);
    else if (propType != PropType::MoneyCoin || !LuckyAsset::AddMoney(num)) return;
    CallIfThere(Get(), &AssetController::LoadData);
}

void AssetController::OnCheckEarning() { CallIfThere(Get(), &AssetController::CheckEarning); }

int AssetController::CheckEarning() const {
    double gold = 0;
    // Three assets at 2 gold and one at 5 make 11.
    for (const LuckyAsset &asset : assets) gold += double(asset.each_spin_gold) * asset.num;
    boardView->ShowAssetGold(ToInt(gold));
    return ToInt(gold);
}

void AssetController::LoadData() {
    assets = LuckyAsset::GetAssets();
    CheckEarning();
}

}  // namespace Orvane::Game::Lumbrell::Lucky
