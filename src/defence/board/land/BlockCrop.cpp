/*
 * Sets how crops and flowers differ from other plants: their harvest, their speed and the land
 * they leave behind. `BlockPlant` runs the growth and calls these overrides.
 */
#include "defence/board/land/BlockCrop.h"

#include "defence/board/BoardMode.h"
#include "defence/board/land/LandsResourcesController.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(BlockCrop, "Defence.BlockCrop");
COMPONENT_NAMED(BlockFlower, "Defence.BlockFlower");

void BlockCrop::OnClick() {
    // Read before the base handles the tap, which may change the status; otherwise one tap could
    // both harvest and offer a weapon.
    const bool isRipe = cropStatus == CropStatus::GAIN;
    BlockPlant::OnClick();
    if (!isRipe && !BoardMode::Current().IsFarmland()) boardHooks.pickWeapon(Position(), sub_type);
}

bool BlockCrop::GetHurt(float value, BlockPropType) {
    if (!DiesOf(value)) return false;
    // The hit counts as deadly even if the block is already destroyed, but then it is not cleaned
    // again.
    if (!IsDestroyed()) Clean();
    return true;
}

BlockPlant::Harvest BlockCrop::DrawHarvest() const { return {GoodType::CROP, Random::Range(100, 300)}; }

float BlockCrop::Seconds(CropStatus stage) const {
    if (!BoardMode::Current().IsFarmland()) return BlockPlant::Seconds(stage);
    // On farmland growing takes a tenth of the usual time, and each other stage one to two
    // seconds.
    return stage == CropStatus::GROW ? BlockPlant::Seconds(stage) / 10 : Random::Range(1.f, 2.f);
}

Ref<BlockLand> BlockCrop::LandAfter() const { return LandsResourcesController::GetBlockLand(); }

void BlockCrop::OnGain(Vec3 screen) {
    // The mode is told the amount before the base handles the gain.
    BoardMode::Current().CropGathered(amount);
    BlockPlant::OnGain(screen);
}

BlockPlant::Harvest BlockFlower::DrawHarvest() const { return {GoodType::FLOWER, Random::Range(10, 30)}; }

Ref<BlockLand> BlockFlower::LandAfter() const { return LandsResourcesController::GetLandEmpty(); }

}  // namespace Orvane::Game::Lumbrell
