#include "minigames/xiehouyu/GameOverController.h"

#include "engine/format.h"

namespace Orvane::Game::Lumbrell::Xiehouyu {

COMPONENT_NAMED(GameOverController, "Xiehouyu.GameOverController");

void GameOverController::OnNext() {
    XiehouyuUser::OnPassedUpgrade(true);
    XiehouyuLevel::Reset();
    GameMaster::LoadScene(Scene);
}

std::string GameOverController::Solution() const {
    const XiehouyuLevel::Row level = XiehouyuLevel::CurrentLevel();
    return Format("{0}\n{1}", level->riddle, level->answer);
}

}  // namespace Orvane::Game::Lumbrell::Xiehouyu
