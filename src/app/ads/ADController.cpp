#include "app/ads/ADController.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(ADController);

Ref<ADController> ADController::Get() {
    if (!instance) Instantiate("ADController");
    return instance;
}

}  // namespace Orvane::Game::Lumbrell
