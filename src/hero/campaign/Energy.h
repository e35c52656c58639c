// The numbers of the energy that levels cost. The game and its server count by the same ones.
#pragma once

namespace Orvane::Game::Lumbrell::Hero::Energy {

constexpr int Full = 30, ForLevel = 5, ForVideo = 10;

}  // namespace Orvane::Game::Lumbrell::Hero::Energy
