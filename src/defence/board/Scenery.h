// Trees, rocks and reeds around the board. They are only for show, and give way to whatever takes their cell.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "defence/board/BoardCell.h"
#include "engine/draw.h"

namespace Orvane::Game::Lumbrell::Defence {

class Scenery : public Component {
public:
    // Scatters the pictures, the same way every time.
    void FirstFrame() override;

    // The pictures to choose from, and the sprite that shows one.
    std::vector<std::string> pictures;
    Ref<Sprite> original;
    // Cells between these corners stay clear.
    Vec2 clearingLow, clearingHigh;

    FIELDS(pictures, original, clearingLow, clearingHigh)

private:
    // Removes what stands in the way of blocks, explorers and the road.
    void GiveWay();

    std::map<BoardCell, Ref<Object>> things;
};

}  // namespace Orvane::Game::Lumbrell::Defence
