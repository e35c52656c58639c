// The server's copy of the player's assets.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "foundation/net/BaseModel.h"
#include "lucky/rules/LuckyAsset.h"

namespace Orvane::Game::Lumbrell::Lucky {

class LuckyAssetHelper : public BaseModel {
public:
    // Fetches the assets and keeps the larger of each count; calls back only on success.
    static void GetLuckyAssets(std::function<void(const LuckyAssetHelper &)> callback);
    // Reports how far an asset has grown.
    static void LuckyAssetsStore(PropType type, const std::string &name, int num, int mat_num);

    std::vector<LuckyAsset> lists;

    MORE_FIELDS(BaseModel, lists)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
