// What a level asks the player to collect or to remove, and how far that has come.
#pragma once

#include <string_view>
#include <vector>

#include "lucky/rules/PropInfo.h"

namespace Orvane::Game::Lumbrell::Lucky {

ENUM(TargetType, Collect = 0, Remove = 1)

class TargetData {
public:
    TargetData() = default;
    // Reads a list such as "<3烧饼,1烤炉>".
    explicit TargetData(std::string_view targetInfo);

    // Whether the text of a task asks for removals rather than gains.
    static bool AsksForRemovals(std::string_view task);

    // Counts a prop that was gained, if the level collects.
    void Add(PropType propType) { Count(TargetType::Collect, propType); }
    // Counts a symbol that was removed, if the level asks for that.
    void Remove(PropType propType) { Count(TargetType::Remove, propType); }

    TargetType targetType = TargetType::Collect;
    std::vector<PropTypeInfo> propTypes;

private:
    // Counts one for every target of the type, if the event is what the level asks for.
    void Count(TargetType event, PropType propType);
};

}  // namespace Orvane::Game::Lumbrell::Lucky
