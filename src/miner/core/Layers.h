// The physics layers of the mine. Templates give them by number.
#pragma once

namespace Orvane::Game::Lumbrell::Miner::Layers {

// What the miner stands on and digs through.
constexpr int Blocks = 8;
// The miner and his sensors.
constexpr int Player = 9;
// Crystals and treasures: they carry blocks, but not the miner.
constexpr int Finds = 10;
// What only the pickaxe meets.
constexpr int Breakables = 12;

}  // namespace Orvane::Game::Lumbrell::Miner::Layers
