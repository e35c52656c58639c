// A level's event with what it gives. The event dialog shows it; scripted players take it too.
#pragma once

#include <optional>
#include <utility>
#include <vector>

#include "lucky/board/PopDialogType.h"
#include "lucky/records/RandomData.h"

namespace Orvane::Game::Lumbrell::Lucky {

class EventReward {
public:
    // The event of this period for SpinInfos, an extra one for SpinInfosExtra; nothing when there is none with a text.
    static std::optional<EventReward> Open(PopDialogType dialogType);
    // Gives the rewards, after a video 2 to 5 times as many. False when they were given before.
    bool Take(bool isAfterVideo = false);

    RandomData event;
    // Each type once, with its number.
    std::vector<std::pair<PropType, int>> dictReward;
    bool isTaken = false;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
