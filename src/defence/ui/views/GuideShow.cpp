/*
 * Closing the guide first signals the scout, if there is one, and then hides the panel.
 */
#include "defence/ui/views/GuideShow.h"

#include "defence/units/BlockScouter.h"
#include "foundation/util/CallIfThere.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(GuideShow, "Defence.GuideShow");

void GuideShow::OnGuideClose() {
    CallIfThere(BlockScouter::Get(), &BlockScouter::SignalUp);
    SetActive(false);
}

}  // namespace Orvane::Game::Lumbrell::Defence
