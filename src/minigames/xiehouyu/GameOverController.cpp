/*
 * Joins riddle and answer of the played level, not the current one, since a win moves the player
 * on.
 */
#include "minigames/xiehouyu/GameOverController.h"

#include "engine/format.h"

namespace Orvane::Game::Lumbrell::Xiehouyu {

COMPONENT_NAMED(GameOverController, "Xiehouyu.GameOverController");

std::string GameOverController::Solution() const {
    const XiehouyuLevel::Row level = GameController::PlayedLevel();
    return Format("{0}\n{1}", level->riddle, level->answer);
}

}  // namespace Orvane::Game::Lumbrell::Xiehouyu
