/*
 * Registers a component that holds two positions and does nothing itself.
 */
#include "miner/ui/UIPopMessage.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(UIPopMessage, "Miner.UIPopMessage");

}  // namespace Orvane::Game::Lumbrell::Miner
