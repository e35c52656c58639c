/*
 * Strews decorations around the hero as he walks. Show turns a ground into a list of picture
 * names, and Decorate draws from it. A timer looks for cells near the hero that are not yet in the
 * set and fills them. Cells filled earlier keep their sprites when the ground changes.
 */
#include "hero/monsters/LandformController.h"

#include "engine/time.h"
#include "hero/battle/PlayerController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(LandformController, "Hero.LandformController");

namespace {

constexpr float LookSeconds = 2;
constexpr Vec2 CellSize{12, 24};
constexpr int DecorationsInCell = 3;

// What grows and lies on each ground, in the order of GroundTileType.
constexpr std::string_view Decorations[][3] = {
    {"peach", "peach", "boulder"},           {"millet", "banner", "willow"},    {"banner", "wheel", "bare_tree"},
    {"willow", "stele", "millet"},           {"boulder", "bare_tree", "wheel"}, {"lotus", "willow", "reeds"},
    {"bamboo", "bamboo", "boulder"},         {"stele", "banner", "maple"},      {"pine", "millet", "stele"},
    {"pine", "banner", "boulder"},           {"reeds", "lotus", "boulder"},     {"maple", "peach", "stele"},
    {"snow_pine", "bare_tree", "snow_pine"},
};

}  // namespace

void LandformController::FirstFrame() {
    // A ground shown before the first frame is kept; otherwise a default is needed, because
    // LookAround draws pictures at once.
    if (perfectList.empty()) Show(GroundTileType::TileMain);
    LookAround();
    Every(LookSeconds, LookSeconds, [this] { LookAround(); });
}

void LandformController::Show(GroundTileType groundTileType) {
    const size_t ground = size_t(groundTileType) < std::size(Decorations) ? size_t(groundTileType) : 0;
    perfectList.clear();
    for (const std::string_view name : Decorations[ground]) perfectList.push_back("hero_land_" + std::string(name));
}

void LandformController::LookAround() {
    const int heroColumn = int(std::round(PlayerController::GetX() / CellSize.x));
    const int heroRow = int(std::round(PlayerController::GetY() / CellSize.y));
    for (int column = heroColumn - 1; column <= heroColumn + 1; ++column)
        for (int row = heroRow - 1; row <= heroRow + 1; ++row)
            if (GridDict.emplace(column, row).second) Decorate(column, row);
}

void LandformController::Decorate(int column, int row) {
    // LookAround rounds to the nearest cell middle, so a cell reaches half its size to each side:
    // column 1 spans x from 6 to 18.
    const Vec2 corner = CellSize * Vec2{float(column), float(row)} - CellSize / 2;
    for (int third = 0; third < DecorationsInCell; ++third) {
        const Ref<Sprite> copy = Instantiate(decoration, object);
        copy->picture = Random::Pick(perfectList);
        // Across the cell the place is free, but each copy keeps to its own third of the height:
        // index 1 lands between 8 and 16 of the 24 units.
        const Vec2 share{Random::Value(), (float(third) + Random::Value()) / DecorationsInCell};
        copy->object->SetLocalPosition(corner + CellSize * share);
        copy->SetActive(true);
    }
}

}  // namespace Orvane::Game::Lumbrell::Hero
