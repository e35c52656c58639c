// Coins that fly across a dialog.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell::Hero {

// Sends eight coins from one place of the canvas to another, one after the other. Run it on the dialog.
Routine PlayGold(Vec3 from, Vec3 endpoint, Ref<Object> dialog);

}  // namespace Orvane::Game::Lumbrell::Hero
