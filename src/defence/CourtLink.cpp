#include "defence/CourtLink.h"

#include "app/GameMaster.h"
#include "data/player/EmpUser.h"
#include "engine/resources.h"

namespace Orvane::Game::Lumbrell::Defence {

void GoHome() {
    if (EmpUser::IsStart() && Resources::SceneExists("ZurezaDeruNew")) GameMaster::ToGoldHallNew();
    else GameMaster::ToLogin();
}

}  // namespace Orvane::Game::Lumbrell::Defence
