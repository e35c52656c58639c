// Feeds what the player gains to the assets, and keeps their panel up to date. Assets pay nothing.
#pragma once

#include <vector>

#include "foundation/ui/SceneSingleton.h"
#include "lucky/rules/LuckyAsset.h"

namespace Orvane::Game::Lumbrell::Lucky {

class AssetController : public SceneSingleton<AssetController> {
public:
    // Reads the assets and shows their panel.
    void FirstFrame() override { LoadData(); }
    // Books gained gold or a gained prop for the asset that grows by it.
    static void AddAsset(PropType propType, int num);
    // Shows the panel anew.
    static void OnCheckEarning();
    // Shows what the assets yield in a spin, and gives that.
    int CheckEarning() const;

    std::vector<LuckyAsset> assets;

private:
    // Reads the assets anew and shows them.
    void LoadData();
};

}  // namespace Orvane::Game::Lumbrell::Lucky
