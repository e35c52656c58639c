// A farmer, who walks up and down his row and plants wherever there is room.
#pragma once

#include "defence/board/people/BlockWorker.h"

namespace Orvane::Game::Lumbrell {

class BlockFarmer : public BlockWorker {
public:
    static constexpr int HighestLevel = 3;

    // Joins the workers and begins to plant, unless he is only for show.
    void FirstFrame() override;
    // Begins his round from where he stands.
    void StartPlanting();
    // Opens his dialog.
    void OnPicked() override;
    // His level lasts only for this battle.
    int OnUpgrade() override;

    // He only stands on a map; he may change his row when he turns.
    bool isMap = false, multiRow = false;

    MORE_FIELDS(BaseBlock, isMap, multiRow)

protected:
    // Also tells the enemies.
    void Strike() override;

private:
    // Plants and walks without end.
    Routine Work();
    // Clears his cell if he may plant there, and says whether he may.
    bool ClearGround();
    // Puts a crop of his on his cell.
    void Plant();
    // The cell to go to next; he turns at the edge and at tiles.
    BoardCell NextCell();
};

}  // namespace Orvane::Game::Lumbrell
