/*
 * Turns a kind of cell into new scene objects. TemplatesOf picks a pair of template paths, from
 * which GetBlockHexagon makes a whole cell and GetSubBlockHexagon a bare look.
 */
#include "minigames/catcher/CatcherResController.h"

namespace Orvane::Game::Lumbrell::Catcher {

COMPONENT_NAMED(CatcherResController, "Catcher.CatcherResController");

Ref<BlockHexagon> CatcherResController::GetBlockHexagon(HexagonType hexagonType) {
    return Make<BlockHexagon>(Get()->TemplatesOf(hexagonType).cell);
}

Ref<Object> CatcherResController::GetSubBlockHexagon(HexagonType hexagonType) {
    return Instantiate(Get()->TemplatesOf(hexagonType).look);
}

// The pair is the cell first and the look second; both are strings, so a swapped pair would still
// compile.
CatcherResController::Templates CatcherResController::TemplatesOf(HexagonType hexagonType) const {
    switch (hexagonType) {
    case HexagonType::Stone: return {blockHexagonStoneObj, subHexagonStoneObj};
    case HexagonType::Fire: return {blockHexagonFireObj, subHexagonFireObj};
    case HexagonType::Empty: return {blockHexagonEmptyObj, subHexagonEmptyObj};
    default: return {blockHexagonNormalObj, subHexagonNormalObj};
    }
}

}  // namespace Orvane::Game::Lumbrell::Catcher
