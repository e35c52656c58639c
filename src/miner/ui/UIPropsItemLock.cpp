/*
 * Switches the lock image on or off, and does nothing when none is set.
 */
#include "miner/ui/UIPropsItemLock.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(UIPropsItemLock, "Miner.UIPropsItemLock");

void UIPropsItemLock::showLock(bool isLock) {
    if (lockin) lockin->SetActive(isLock);
}

}  // namespace Orvane::Game::Lumbrell::Miner
