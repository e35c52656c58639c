#include "defence/ui/views/GuideShow.h"

#include "defence/board/BoardMode.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(GuideShow, "Defence.GuideShow");

void GuideShow::OnGuideClose() {
    boardHooks.signalScout();
    SetActive(false);
}

}  // namespace Orvane::Game::Lumbrell::Defence
