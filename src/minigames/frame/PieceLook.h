// What phrase blocks, answer tiles and hexagons share in how they look.
#pragma once

#include <string_view>

#include "engine/object.h"

namespace Orvane::Game::Lumbrell::Puzzles {

constexpr float PlateHeight = 0.8f;

// The width of the plate under a text, in units of the world.
float PlateWidth(std::string_view text);
// Lets a piece appear with a jump, a tenth of a second after the piece with the number before it.
void PopIn(const Ref<Object> &piece, int index);
// A puff of dust at a place of the world.
void PlayDust(Vec3 place);

}  // namespace Orvane::Game::Lumbrell::Puzzles
