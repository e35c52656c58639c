// An event of a level: a message, a reward, or the terms of a revive.
#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "lucky/rules/PropData.h"

namespace Orvane::Game::Lumbrell::Lucky {

ENUM(RandomType, Empty = 0, Message = 1, Reward = 2, Revive = 3)

class RandomData {
public:
    // The `index` of an event that belongs to no rent period.
    static constexpr int Extra = -1;

    // Reads a level's events: "id=2#type=奖励#title=…#info=…<1重掷代币>&id=…".
    static std::vector<RandomData> ReadEvents(int lv, std::string_view text);
    // An event with the rewards that a text names.
    static RandomData ParseRandomData(std::string_view info);

    // Whether the event dialog shows it.
    bool IsShown() const { return randomType == RandomType::Message || randomType == RandomType::Reward; }

    int lv = 0;
    // The rent period in which it is shown.
    int index = 0;
    std::string title;
    RandomType randomType{};
    // What a revive gives; 0 and -1 stand for the rent.
    int gold = 0;
    std::vector<std::shared_ptr<PropData>> propDatas;
    std::string info;

private:
    // Takes one "key=value" piece.
    void Take(std::string_view key, std::string_view value);
};

}  // namespace Orvane::Game::Lumbrell::Lucky
