// The registry of the robber's scene: new cells and looks from the templates that the scene names.
#pragma once

#include <string>

#include "foundation/assets/BlockFormationFrame.h"
#include "foundation/ui/SceneSingleton.h"
#include "minigames/catcher/BlockHexagon.h"

namespace Orvane::Game::Lumbrell::Catcher {

class CatcherResController : public SceneSingleton<CatcherResController> {
public:
    // A cell of a kind; an edge is a normal cell.
    static Ref<BlockHexagon> GetBlockHexagon(HexagonType hexagonType);
    // The look of a kind, to be laid on a cell.
    static Ref<Object> GetSubBlockHexagon(HexagonType hexagonType);
    static Ref<Object> GetHexagonStone() { return GetSubBlockHexagon(HexagonType::Stone); }
    static Ref<BlockFormationFrame> GetFrame() { return Make<BlockFormationFrame>(Get()->subHexagonStoneObj); }
    // A soldier.
    static Ref<Object> GetSoldier() { return Instantiate(Get()->blockHexagonSoldierObj); }
    // Nothing drops in this puzzle.
    static std::string GetDroppedSprite() { return {}; }

    // Template paths, and a picture.
    std::string blockHexagonNormalObj, blockHexagonStoneObj, blockHexagonEmptyObj, blockHexagonFireObj,
        blockHexagonSoldierObj;
    std::string subHexagonStoneObj, subHexagonEmptyObj, subHexagonFireObj, subHexagonNormalObj, sp_gold;

    FIELDS(blockHexagonNormalObj, blockHexagonStoneObj, blockHexagonEmptyObj, blockHexagonFireObj,
           blockHexagonSoldierObj, subHexagonStoneObj, subHexagonEmptyObj, subHexagonFireObj, subHexagonNormalObj,
           sp_gold)

private:
    struct Templates {
        std::string cell, look;
    };
    // What a kind is made from.
    Templates TemplatesOf(HexagonType hexagonType) const;
};

}  // namespace Orvane::Game::Lumbrell::Catcher
