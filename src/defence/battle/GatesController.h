// Closes the gaps beside a solved idiom with gates, and knows which cells they cover.
#pragma once

#include <map>

#include "defence/board/BaseBlock.h"
#include "empire/army/DefenceGate.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Defence {

class BlockGate;

class GatesController : public SceneSingleton<GatesController> {
public:
    using SceneSingleton::Get;
    // Registers a gate for a cell, unless one stands there.
    static void Add(BoardCell key, const Ref<BlockGate> &gate);
    // The gate on a cell, or nothing.
    static Ref<BlockGate> Get(BoardCell key);
    // Builds the player's best gate on each side of an idiom's last tile that has a tile three cells away.
    static void GetGate(const Ref<BaseBlock> &dragon);

private:
    // Builds one across two cells, and takes it from the stock.
    static void CreateGate(DefenceGate &record, DirectionType direction, BoardCell first, BoardCell second);
    // Turns a cell into the land under a gate.
    static Ref<BaseBlock> LayGround(BoardCell cell, const Ref<BlockGate> &gate);

    std::map<BoardCell, Ref<BlockGate>> items;
};

}  // namespace Orvane::Game::Lumbrell::Defence
