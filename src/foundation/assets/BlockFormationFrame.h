// Obstacles that close in the hero.
#pragma once

#include <map>
#include <string>

#include "engine/draw.h"

namespace Orvane::Game::Lumbrell {

namespace Hero {
// The frames among the formations of monsters.
ENUM(BlockFormationType, RailStart = 800, RailFitMiddle0 = 800, RailFitMiddle1, RailFitMiddle2, RailFitMiddle3,
     RailFitMiddle4, RailFitMiddle5, RailFitMiddle6, RailFitTop0 = 810, RailFitTop1, RailFitTop2, RailFitTop3,
     RailFitTop4, RailFitTop5, RailFitTop6, RailFitBottom0 = 820, RailFitBottom1, RailFitBottom2, RailFitBottom3,
     RailFitBottom4, RailFitBottom5, RailFitBottom6, RailFitCircle8 = 830, RailFitCircle10 = 831, RailFitCircle12 = 832,
     RailEnd = 899)
ENUM(BlockFormationMaterialType, Empty = -1, Stone1 = 1, Stone2, Stone3, Stone4, Stone5, Wood1 = 11, Wood2, Wood3,
     Iron1 = 21, Iron2, Iron3)
}  // namespace Hero

// One obstacle: a burst first, solid after 2 seconds. It flashes when the hero touches it.
class BlockFrame : public Component {
public:
    void FirstFrame() override;
    // The flash of a hit.
    void Display();
    // The damage that it deals, if above 0.
    void Display(float atk);
    // How far all effects of its look have faded in.
    void SetFade(float amount);
    void UpdateFade() { SetFade(1); }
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
    void CresteRailSquare(Type formation_type, Material materialType, float formation_atk);
    void CreateRailFitCircle(Type formation_type, Material materialType, float formation_atk);
    // With a flash, and other pieces 2 seconds later.
    void Show(Type formation_type, Material formation_mat);
    void Hide() { Destroy(object); }
    // A new block of a material.
    static Ref<BlockFrame> GetFrameMat(Material materialType);

    // How far the rectangle grows beyond the screen, and its shift.
    int zoom = 0, offset = 0;
    float interval = 1.5f, fillnum = 0;

    FIELDS(zoom, offset, interval, fillnum)

private:
    void AddBlock(Material material, Vec3 place, float damage);
    Ref<Object> AddPiece(Material material, bool vertical);
    Routine BorderPiece(Material material, bool vertical, int i, int j, int width, int height);
    Routine CirclePieces(Type type, Material material);
};

}  // namespace Orvane::Game::Lumbrell
