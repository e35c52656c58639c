/*
 * Places soldiers on the board, remembers them under their idiom's id and later releases them by
 * that id.
 */
#include "defence/units/SoliderController.h"

#include "defence/board/chain/Character.h"
#include "defence/board/people/PeoplesController.h"
#include "defence/units/BlockSoldier.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(SoliderController, "Defence.SoliderController");

void SoliderController::SoliderCreate(int idiom_id, int num, Vec3 end) {
    // Without an instance no soldier is fetched, as there would be no list to keep it.
    for (int i = 0; i < num && instance; ++i) {
        const Ref<BlockSoldier> soldier = PeoplesController::GetSoldier()->Get<BlockSoldier>();
        soldier->PutAt(BoardCell::Truncated(end), BlockSoldier::_z);
        soldier->idiom_id = idiom_id;
        instance->solidersList.push_back(soldier);
        soldier->OnEnter(end);
    }
}

void SoliderController::SoliderCreate(const Ref<BaseBlock> &character, int num) {
    SoliderCreate(character->Get<Character>()->idiom_id, num, character->Cell().Place());
}

void SoliderController::SoliderReturn(int idiom_id) {
    // Destroys the component, not its object. Entries stay in the list, so dead ones must be
    // skipped.
    for (const Ref<BlockSoldier> &soldier : instance->solidersList)
        if (soldier && soldier->idiom_id == idiom_id) Destroy(Ref<Component>(soldier));
}

// The counters step before they give a value: the first after this are -5 for both near depths, 2
// for the layer and 32 for the index.
void SoliderController::Reset() {
    _sortingZclose_enemy = 0;
    _sortingZclose = 0;
    _soliderSortingLayerIndex = 1;
    _index = 0;
}

}  // namespace Orvane::Game::Lumbrell::Defence
