#include "app/menus/LandGame.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(LandGame);

Ref<LandGame> LandGame::Get() {
    const Ref<Object> canvas = instance ? Ref<Object>() : Find("Canvas");
    if (canvas) instance = Make<LandGame>("_Prefabs/_Map/LandGame", canvas);
    return instance;
}

void LandGame::OnClose() {
    instance = {};
    Destroy(object);
}

}  // namespace Orvane::Game::Lumbrell
