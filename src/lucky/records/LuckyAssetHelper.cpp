/*
 * Exchanges asset counts with the server: one call fetches them and merges them into the local
 * LuckyAsset table, the other reports a single asset.
 */
#include "lucky/records/LuckyAssetHelper.h"

#include "foundation/util/CallIfThere.h"
#include "lucky/records/LuckyServer.h"
#include "lucky/rules/RuleTables.h"

namespace Orvane::Game::Lumbrell::Lucky {

void LuckyAssetHelper::GetLuckyAssets(std::function<void(const LuckyAssetHelper &)> callback) {
    const auto store = [callback](const ServerAnswer<LuckyAssetHelper> &answer) {
        // A refused answer changes nothing and the callback is not run.
        if (!answer.IsAccepted()) return;
        // Taking the larger value keeps an older server copy from lowering a count: 5 here and 3
        // there stays 5. Assets without a local row are not added.
        for (const LuckyAsset &asset : answer.reply.lists)
            GameDatabase().Execute(
                "UPDATE LuckyAsset SET num = max(num, ?), mat_num = max(mat_num, ?) WHERE lk_asset_id = ?", asset.num,
                asset.mat_num, asset.lk_asset_id);
        // Runs after the table is updated, but receives the server's figures, not the merged ones.
        CallIfThere(callback, answer.reply);
    };
    LuckyServer::Request<LuckyAssetHelper>("lucky_assets/get", {LuckyServer::Theme()}, store,
                                           "GetLuckyAssets/get接口错误");
}

void LuckyAssetHelper::LuckyAssetsStore(PropType type, const std::string &name, int num, int mat_num) {
    const HttpFields fields = {{"type", std::to_string(int(type))},
                               {"name", name},
                               {"num", std::to_string(num)},
                               {"mat_num", std::to_string(mat_num)}};
    LuckyServer::Tell("lucky_assets/store", fields);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
