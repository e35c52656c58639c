/*
 * Translates between a status and its action, direction and clip, all by searching one table, and
 * also turns directions round and derives them from angles. Because both lookups read the same
 * rows, a new pose needs only a new row.
 */
#include "defence/board/Facing.h"

#include <algorithm>

namespace Orvane::Game::Lumbrell::Facing {

namespace {

using enum PeopleStatus;
using Way = DirectionType;

// Left and right share a side clip, so the trigger alone does not tell them apart.
constexpr Pose Poses[] = {
    {IdleUp, Action::Idle, Way::Top, "idle_up"},
    {IdleDown, Action::Idle, Way::Bottom, "idle_down"},
    {IdleLeft, Action::Idle, Way::Left, "idle_side"},
    {IdleRight, Action::Idle, Way::Right, "idle_side"},
    {WalkUp, Action::Walk, Way::Top, "walk_up"},
    {WalkDown, Action::Walk, Way::Bottom, "walk_down"},
    {WalkLeft, Action::Walk, Way::Left, "walk_side"},
    {WalkRight, Action::Walk, Way::Right, "walk_side"},
    {BowUp, Action::Bow, Way::Top, "bow_up"},
    {BowDown, Action::Bow, Way::Bottom, "bow_down"},
    {BowLeft, Action::Bow, Way::Left, "bow_side"},
    {BowRight, Action::Bow, Way::Right, "bow_side"},
    {SwordUp, Action::Sword, Way::Top, "sword_up"},
    {SwordDown, Action::Sword, Way::Bottom, "sword_down"},
    {SwordLeft, Action::Sword, Way::Left, "sword_side"},
    {SwordRight, Action::Sword, Way::Right, "sword_side"},
};

}  // namespace

// The row lives in a constant table, so the pointer stays valid, but callers must expect null.
const Pose *PoseOf(PeopleStatus status) {
    const auto found = std::ranges::find(Poses, status, &Pose::status);
    return found == std::end(Poses) ? nullptr : found;
}

PeopleStatus StatusOf(Action action, DirectionType direction) {
    for (const Pose &pose : Poses)
        if (pose.action == action && pose.direction == direction) return pose.status;
    // This ends after one more call, since each action has a row for Bottom; an action added
    // without one would recurse forever.
    return StatusOf(action, Way::Bottom);
}

DirectionType Opposite(DirectionType direction) {
    switch (direction) {
    case Way::Top: return Way::Bottom;
    case Way::Bottom: return Way::Top;
    case Way::Left: return Way::Right;
    case Way::Right: return Way::Left;
    default: return direction;
    }
}

DirectionType DirectionOf(float angle) {
    // Right spans the wrap at 360. Each upper bound belongs to its own quarter: 45 is Right, 135
    // Top, 225 Left and 315 Bottom.
    if (angle <= 45 || angle > 315) return Way::Right;
    if (angle <= 135) return Way::Top;
    return angle <= 225 ? Way::Left : Way::Bottom;
}

}  // namespace Orvane::Game::Lumbrell::Facing
