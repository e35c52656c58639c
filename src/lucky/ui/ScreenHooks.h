// What the screens want of the fight and of the money theme. Until they fill these in, nothing of theirs is shown.
#pragma once

#include <string>

#include "engine/hook.h"
#include "lucky/rules/PropType.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace ScreenHooks {
// The avatar's health, from 0 to 1.
inline Hook<float()> avatarHealth{[] { return 1.f; }};
// The owned weapons as a rule text.
inline Hook<std::string()> weapons;
// The rule text of a weapon at a level; empty when it has no row.
inline Hook<std::string(PropType, int)> weaponNote;
}  // namespace ScreenHooks

}  // namespace Orvane::Game::Lumbrell::Lucky
