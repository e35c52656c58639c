// What scripts aim at: objects by name or text, and whether a player can see and tap them.
#pragma once

#include <string>
#include <vector>

#include "engine/object.h"

namespace Targets {
// The objects that a target names: "name", "Canvas/name", "name#2" or "text:…".
std::vector<Object *> Named(std::string target);
// The names from the root down to an object.
std::string PathOf(const Object &object);
// What an object covers of the screen.
Area AreaOf(const Object &object);
// Why a player cannot see an object, or nothing. What lies below others still counts as seen.
std::string Unseen(const Object &object);
// Finds a point at which a tap reaches the object; else says what is in the way.
std::string FindPoint(const Object &object, Vec2 &point);
}  // namespace Targets
