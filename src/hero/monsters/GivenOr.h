// Level rows leave a number out by writing 0.
#pragma once

namespace Orvane::Game::Lumbrell::Hero {

// A row's number if it is above 0, else the one that stands in for it.
constexpr float GivenOr(float given, float otherwise) { return given > 0 ? given : otherwise; }

}  // namespace Orvane::Game::Lumbrell::Hero
