// Crops and flowers.
#pragma once

#include "defence/board/land/BlockPlant.h"

namespace Orvane::Game::Lumbrell {

// On farmland it grows within seconds. It gathers itself in the end, and can be trampled.
class BlockCrop : public BlockPlant {
public:
    // Harvests it, or offers to build on it where one can build.
    void OnClick() override;
    // True when the hit was deadly.
    bool GetHurt(float value, BlockPropType subType) override;

protected:
    Harvest DrawHarvest() const override;
    float Seconds(CropStatus stage) const override;
    Ref<BlockLand> LandAfter() const override;
    void OnGain(Vec3 screen) override;
    void Overripe() override { OnGain(Camera::WorldToScreen(Position())); }
};

// It brings a tenth of a crop, and withers when it is left.
class BlockFlower : public BlockPlant {
protected:
    Harvest DrawHarvest() const override;
    Ref<BlockLand> LandAfter() const override;
};

}  // namespace Orvane::Game::Lumbrell
