// The physics layers and the drawing order of the board. Templates write these numbers in `layer` and `order`.
#pragma once

#include "engine/physics.h"

namespace Orvane::Game::Lumbrell {

namespace BoardLayer {
// Explorer cells, and all that no ray looks for.
constexpr int Default = 0;
// Solved tiles, land, gates and other walls: they enclose territory.
constexpr int Block = 6;
// What only takes taps: camp, king, placement spots, people.
constexpr int Taps = 7;
// Attackers, and nothing else.
constexpr int Attacker = 13;

constexpr uint32_t BlockMask = Physics::Mask({Block}), AttackerMask = Physics::Mask({Attacker});
}  // namespace BoardLayer

// Orders within the sorting layer "Default". A tap goes to the topmost.
namespace BoardOrder {
constexpr int Scenery = -50, Spot = -40, Land = -30, Sign = -20, Tile = -10, Building = 20, People = 1000;
}  // namespace BoardOrder

// The depth of everything on the board but land, which lies at 0.
constexpr float BlockDepth = -12;

}  // namespace Orvane::Game::Lumbrell
