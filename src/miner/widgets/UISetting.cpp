#include "miner/widgets/UISetting.h"

#include "miner/player/MinerUser.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(UISetting, "Miner.UISetting");

void UISetting::onClickMusic() {
    if (MinerUser::HasData()) MinerUser::Data().music = MinerUser::Data().music == 1 ? 0.f : 1.f;
}

void UISetting::onClickSound() {
    if (MinerUser::HasData()) MinerUser::Data().sound = MinerUser::Data().sound == 1 ? 0.f : 1.f;
}

}  // namespace Orvane::Game::Lumbrell::Miner
