// A lasting possession that earns gold on every spin, and how far it has grown.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "lucky/rules/BaseProp.h"
#include "lucky/rules/PropItemData.h"

namespace Orvane::Game::Lumbrell::Lucky {

class AsssetOrderParser;

class LuckyAsset : public BaseProp {
public:
    LuckyAsset() = default;
    // A row with a quality and its gold for a spin.
    LuckyAsset(PropQualityType qualityType, int spinGold);

    // The row of an asset, or nothing.
    static std::shared_ptr<LuckyAsset> GetAsset(PropType type);
    // All rows: the highest first, and of equals the one that earns least.
    static std::vector<LuckyAsset> GetAssets();
    // Writes a row back.
    static void Update(const LuckyAsset &row);
    // Stores a new row; a failure is logged.
    static void Add(LuckyAsset &row);

    // ---- Growth; written in records/AssetGrowth.cpp.
    static constexpr int GoldPerIngot = 10000;
    // The level of an asset; the oven symbol stands for the golden oven.
    static int GetAssetNum(PropType type);
    // Feeds earned gold to the ingot; true when its level rose.
    static bool AddMoney(int amount);
    // Feeds a gained oven to the golden oven, and tells the server.
    static void AddOven(PropType propType);
    // The ovens that the golden oven's next level takes.
    static int GetOvenMatNum();

    // Only notes that the rule text was read: assets act by their numbers.
    void Push(const AsssetOrderParser &) { isPush = true; }
    // Does nothing: an asset has no state of a run.
    void Reset() {}

    int lk_asset_id = 0;
    int lv = 0;
    int num = 0;
    int mat_num = 0;
    std::string note;

    std::vector<std::shared_ptr<PropItemData>> spinDatas, goldDatas, oneTimeDatas;
    bool isPush = false;

    MORE_FIELDS(BaseProp, lk_asset_id, lv, num, mat_num, note)
    GIVEN_KEY(lk_asset_id)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
