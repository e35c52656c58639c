/*
 * Hands each tap to the matching toggle of MinerUser and keeps no state of its own.
 */
#include "miner/widgets/UISetting.h"

#include "miner/player/MinerUser.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(UISetting, "Miner.UISetting");

void UISetting::onClickMusic() { MinerUser::ToggleMusic(); }

void UISetting::onClickSound() { MinerUser::ToggleSound(); }

}  // namespace Orvane::Game::Lumbrell::Miner
