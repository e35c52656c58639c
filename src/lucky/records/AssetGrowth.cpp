// How the two assets grow that play feeds: the gold ingot and the golden oven.
#include "lucky/records/Amounts.h"
#include "lucky/records/LuckyAssetHelper.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

constexpr int FirstOvenLevel = 3, LastOvenLevel = 127;

}  // namespace

int LuckyAsset::GetAssetNum(PropType type) {
    auto asset = GetAsset(type);
    // Without a plain oven, the golden one answers for it; an asset that is not there counts as 0.
    if (!asset && type == PropType::KaoLu) asset = GetAsset(PropType::AsssetJinKaoLu);
    return asset ? asset->num : 0;
}

bool LuckyAsset::AddMoney(int amount) {
    const auto ingot = GetAsset(PropType::AsssetJinYuanBao);
    if (!ingot) return false;
    const int before = ingot->num;
    ingot->mat_num = Sum(ingot->mat_num, amount);
    // The number never falls, even if the total gives fewer ingots than are already held. The
    // caller hears true only when this amount completed a new one.
    ingot->num = std::max(before, ingot->mat_num / GoldPerIngot);
    Update(*ingot);
    return ingot->num > before;
}

void LuckyAsset::AddOven(PropType propType) {
    const auto oven = propType == PropType::KaoLu ? GetAsset(PropType::AsssetJinKaoLu) : nullptr;
    if (!oven) return;
    oven->mat_num = Sum(oven->mat_num, 1);
    // A level needs its square in uses: 9 for level 3, 16 for level 4, so 20 uses give level 4.
    // Below 9 the stored level stays as it is.
    for (int level = FirstOvenLevel; level <= LastOvenLevel && oven->mat_num >= level * level; ++level)
        oven->num = level;
    Update(*oven);
    LuckyAssetHelper::LuckyAssetsStore(oven->type, oven->name, oven->num, oven->mat_num);
}

int LuckyAsset::GetOvenMatNum() { return GetAssetNum(PropType::AsssetJinKaoLu) < 1 ? 1 : FirstOvenLevel; }

}  // namespace Orvane::Game::Lumbrell::Lucky
