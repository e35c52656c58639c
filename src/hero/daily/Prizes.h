// Rewards as the prize dialogs show them.
#pragma once

#include <algorithm>
#include <vector>

#include "hero/battle/DroppedValue.h"
#include "hero/daily/HeroReward.h"

namespace Orvane::Game::Lumbrell::Hero {

// A cell for each item.
inline std::vector<DroppedValue> PrizesOf(const std::vector<RewardExtra> &items) {
    std::vector<DroppedValue> prizes;
    for (const RewardExtra &item : items)
        if (item.prop_num > 0) prizes.push_back({item.prop_type, item.prop_num});
    return prizes;
}

// A cell for each thing in a box.
inline std::vector<DroppedValue> PrizesOf(const std::vector<HeroReward> &rewards) {
    std::vector<RewardExtra> items;
    for (const HeroReward &reward : rewards) std::ranges::copy(reward.Contents(), std::back_inserter(items));
    return PrizesOf(items);
}

// Whether a box holds a piece of equipment, which no video multiplies.
inline bool HoldsPiece(const std::vector<HeroReward> &rewards) {
    return std::ranges::any_of(rewards, HeroReward::IsPiece, &HeroReward::prop_type);
}

}  // namespace Orvane::Game::Lumbrell::Hero
