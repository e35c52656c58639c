// How the tree answers the hero's records and the campaign.
#include "hero/campaign/BagHooks.h"
#include "hero/data/DataHooks.h"
#include "hero/growth/HeroDevelopment.h"

namespace Orvane::Game::Lumbrell::Hero {

FILL(DevelopmentHooks::syncIndexData, [](int main, int master) { HeroDevelopment::SyncIndexData(main, master); });
FILL(BagHooks::highestStep, [] {
    return BagHooks::Step{HeroDevelopment::MainBestIndex, HeroDevelopment::MasterBestIndex};
});
FILL(BagHooks::developmentStatus, HeroDevelopment::CheckEquipmentsStatus);

}  // namespace Orvane::Game::Lumbrell::Hero
