// One table for how people face: the pose of each action in each direction, and the clip that shows it.
#pragma once

#include <string_view>

#include "data/modes/BoardTypes.h"
#include "data/modes/PeopleStatus.h"

namespace Orvane::Game::Lumbrell::Facing {

enum class Action { Idle, Walk, Bow, Sword };

struct Pose {
    PeopleStatus status;
    Action action;
    DirectionType direction;
    std::string_view trigger;
};

// The row of a status; nothing for those that face no way.
const Pose *PoseOf(PeopleStatus status);
// The status of an action in a direction; downwards for any but the four straight ones.
PeopleStatus StatusOf(Action action, DirectionType direction);
// The other way round; anything but the four straight directions stays as it is.
DirectionType Opposite(DirectionType direction);
// The straight direction nearest to an angle from 0 to 360, counter-clockwise from the right.
DirectionType DirectionOf(float angle);

}  // namespace Orvane::Game::Lumbrell::Facing
