// What grows through stages and is harvested for food: the base of crops and flowers.
#pragma once

#include <string>
#include <vector>

#include "defence/board/BaseBlock.h"

namespace Orvane::Game::Lumbrell {

ENUM(CropStatus, EMPTY = 0, SEED = 1, GROW = 2, GAIN = 3, FALLOW = 4)
// Whether it came by itself or a farmer planted it.
ENUM(CropType, NATURE = 0, FARMER = 1)

class BlockPlant : public BaseBlock {
public:
    // Begins to grow.
    void FirstFrame() override;
    // Calls OnClick.
    void OnPicked() override { OnClick(); }
    // Harvests it when it is ripe, and else says why not.
    virtual void OnClick();
    // Takes a stage and its look. A fallow plant leaves: wild ones give way to land, a farmer's to nothing.
    void SetCropStatus(CropStatus value);

    CropStatus cropStatus = CropStatus::EMPTY;
    CropType cropType = CropType::NATURE;
    // The food that it brings.
    float amount = 0;
    // The pictures of the three stages.
    Ref<Sprite> seedling, growing, gaining;
    // With these pictures it is for show: it changes between them on `main` and never ripens.
    std::vector<std::string> plants;
    Ref<Sprite> main;

    MORE_FIELDS(BaseBlock, cropStatus, cropType, amount, seedling, growing, gaining, plants, main)

protected:
    // The goods that it carries when it is ripe, and the food that those are worth.
    struct Harvest {
        GoodType good;
        int food;
    };
    // Draws its harvest.
    virtual Harvest DrawHarvest() const = 0;
    // Draws how many seconds a wild plant stays in a stage.
    virtual float Seconds(CropStatus stage) const;
    // The land that follows a wild plant.
    virtual Ref<BlockLand> LandAfter() const = 0;
    // It was harvested at a point of the screen.
    virtual void OnGain(Vec3 screen);
    // Nobody has harvested it in time.
    virtual void Overripe() { SetCropStatus(CropStatus::FALLOW); }

private:
    // Goes through the stages.
    Routine Grow(GoodType good);
    // Shows the next picture of `plants`.
    void ShowNextPlant();
};

}  // namespace Orvane::Game::Lumbrell
