// Obstacles that close in the hero.
#pragma once

#include <map>
#include <string>

#include "engine/draw.h"
#include "foundation/assets/BlockFormationType.h"

namespace Orvane::Game::Lumbrell {

// One obstacle: a burst first, solid after 2 seconds. It flashes when the hero touches it.
class BlockFrame : public Component {
public:
    // Bursts, and turns solid later.
    void FirstFrame() override;
    // The flash of a hit.
    void Display();
    // The damage that it deals, if above 0.
    void Display(float atk);
    // How far all effects of its look have faded in.
    void SetFade(float amount);
    // Fades them in fully.
    void UpdateFade() { SetFade(1); }
    // Changes a setting of its look.
    void SetProperty(const std::string &name, float value);

    Ref<Object> particleObj, stroneObj;
    float atk = 0;
    Ref<Sprite> sr_stone;
    // What the flash drives.
    std::string propertyName = "_AddColorFade";
    float amount = 0;
    bool isFade = false;
    // The settings of its look.
    std::map<std::string, float> material{{"_AddColorFade", 0}, {"_Hue", 0},        {"_Brightness", 1},
                                          {"_Contrast", 1},     {"_Saturation", 1}, {"_EnableAddColorFade", 1}};

    FIELDS(particleObj, stroneObj, atk, sr_stone, propertyName, amount, isFade)
};

// A rectangle around what the screen shows, or a circle.
class BlockFormationFrame : public Component {
public:
    using Type = Hero::BlockFormationType;
    using Material = Hero::BlockFormationMaterialType;

    // At once.
    void Display(Type formation_type, Material formation_mat, float formation_atk);
    // A rectangle of blocks.
    void CresteRailSquare(Type formation_type, Material materialType, float formation_atk);
    // A circle of blocks around the hero.
    void CreateRailFitCircle(Type formation_type, Material materialType, float formation_atk);
    // With a flash, and other pieces 2 seconds later.
    void Show(Type formation_type, Material formation_mat);
    // Whether a place of the world lies inside the line of blocks that Display has laid.
    bool Encloses(Vec2 place) const;
    // Takes the fence away.
    void Hide() { Destroy(object); }
    // A new block of a material.
    static Ref<BlockFrame> GetFrameMat(Material materialType);

    // How far the rectangle grows beyond the screen, and its shift.
    int zoom = 0, offset = 0;
    float interval = 1.5f, fillnum = 0;

    FIELDS(zoom, offset, interval, fillnum)

private:
    // Announces a circle around the hero and lets its pieces come.
    void ShowCircle(Type type, Material material);
    // Announces a rectangle around the view and lets its pieces come.
    void ShowRectangle(Type type, Material material);
    // Stands a block at a place of the fence.
    void AddBlock(Material material, Vec3 place, float damage);
    // A new piece of a material.
    Ref<Object> AddPiece(Material material, bool vertical);
    // Lets one piece of a rectangle come after the warning.
    Routine BorderPiece(Material material, bool vertical, int i, int j, int width, int height);
    // Lets the pieces of a circle come after the warning.
    Routine CirclePieces(Type type, Material material);

    // Half the width and height of a rectangle of blocks, and the radius of a circle of them; the other stays 0.
    Vec2 halfSize;
    float circleRadius = 0;
};

}  // namespace Orvane::Game::Lumbrell
