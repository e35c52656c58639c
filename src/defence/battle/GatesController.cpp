/*
 * Fills two-cell gaps between a solved idiom's last tile and the tiles beside it with gates from
 * the player's stock. GetGate looks for the gaps, CreateGate sets a gate up, and LayGround turns
 * both cells into its land and registers them in items, where later lookups by cell find it.
 */
#include "defence/battle/GatesController.h"

#include "defence/board/AreasController.h"
#include "defence/board/land/BlockLand.h"
#include "defence/board/land/LandsResourcesController.h"
#include "defence/units/BlockGate.h"
#include "defence/units/WeaponsController.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(GatesController, "Defence.GatesController");

void GatesController::Add(BoardCell key, const Ref<BlockGate> &gate) {
    // The handle of a destroyed gate tests as empty, so its cell can be taken again although the
    // entry is still there.
    if (!Get(key)) instance->items[key] = gate;
}

Ref<BlockGate> GatesController::Get(BoardCell key) {
    return instance && instance->items.contains(key) ? instance->items.at(key) : nullptr;
}

void GatesController::GetGate(const Ref<BaseBlock> &dragon) {
    using enum DirectionType;
    std::optional<DefenceGate> record = DefenceGate::GetGate();
    if (!instance || !record) return;
    const bool isUpright = dragon->direction == Top || dragon->direction == Bottom;
    const BoardCell tail = dragon->Cell();
    // Looks across the idiom's direction. With the last tile of an upright idiom at (4, 6), a tile
    // at (7, 6) puts a gate on (5, 6) and (6, 6).
    for (const DirectionType side : {isUpright ? Left : Bottom, isUpright ? Right : Top})
        if (AreasController::IsCharacters(tail.Towards(side, 3)))
            CreateGate(*record, dragon->direction, tail.Towards(side), tail.Towards(side, 2));
}

void GatesController::CreateGate(DefenceGate &record, DirectionType direction, BoardCell first, BoardCell second) {
    const Ref<BlockGate> gate = WeaponsController::GetGate(record.lv);
    // Returns before UpdateGate, so the stock is not written when no gate could be made.
    if (!gate) return;
    const Vec3 centre = (first.Place() + second.Place()) / 2;
    gate->Door(record, direction, centre.x, centre.y);
    gate->object->name = Format("左右的门-x-{0}-y-{1}-hp-{2}", first.x, first.y, gate->hp);
    gate->block1 = LayGround(first, gate);
    gate->block1->sub_type = BlockPropType::Empty;
    gate->block2 = LayGround(second, gate);
    DefenceGate::UpdateGate(record);
}

Ref<BaseBlock> GatesController::LayGround(BoardCell cell, const Ref<BlockGate> &gate) {
    // Land that is already on the cell is reused; only a cell without it gets a new block.
    Ref<BlockLand> land = BaseBlock::ResetLand(AreasController::At(cell));
    if (!land) {
        land = LandsResourcesController::GetBlockLand();
        AreasController::Settle(land, cell);
    }
    land->type = BlockType::Gate;
    land->parent = gate;
    Add(cell, gate);
    return land;
}

}  // namespace Orvane::Game::Lumbrell::Defence
