/*
 * Supplies the mode that the board talks to, with one shared default object where the scene has
 * none, and the default ways to remove a block and admit taps.
 */
#include "defence/board/BoardMode.h"

#include "defence/board/AreasController.h"
#include "defence/board/guides/Guide.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(BoardMode, "Defence.BoardMode");

BoardMode &BoardMode::Current() {
    static BoardMode defaults;
    return instance ? *instance : defaults;
}

void BoardMode::Remove(const Ref<BaseBlock> &block) {
    block->StopAll();
    // The board lets go before the object is destroyed.
    AreasController::Pull(block, false);
    Destroy(block->object);
}

bool BoardMode::TapsAllowed() { return !BaseDialogController::IsDialogShowed() || Guide::IsAnyShown(); }

}  // namespace Orvane::Game::Lumbrell
