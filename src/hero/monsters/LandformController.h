// Scatters decorations over the cells of the field as the hero comes near them.
#pragma once

#include <set>
#include <string>
#include <vector>

#include "engine/draw.h"
#include "foundation/ui/SceneSingleton.h"
#include "hero/data/LevelTypes.h"

namespace Orvane::Game::Lumbrell::Hero {

class LandformController : public SceneSingleton<LandformController> {
public:
    // Looks around the hero now, and every two seconds.
    void FirstFrame() override;
    // Takes the decorations that belong to a ground, for the cells still to come.
    void Show(GroundTileType groundTileType);

    // The inactive sprite that is copied, and the pictures from which each copy draws one.
    Ref<Sprite> decoration;
    std::vector<std::string> perfectList;
    // The cells that are decorated, as column and row.
    std::set<std::pair<int, int>> GridDict;

    FIELDS(decoration)

private:
    // Decorates the hero's cell and its eight neighbours, each only once.
    void LookAround();
    // Puts one decoration into each third of a cell.
    void Decorate(int column, int row);
};

}  // namespace Orvane::Game::Lumbrell::Hero
