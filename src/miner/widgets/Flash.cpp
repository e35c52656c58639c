/*
 * Leaves for "Home" by a timer started in the first frame; LoadLevel keeps its name in a static
 * field that outlasts the scene.
 */
#include "miner/widgets/Flash.h"

#include "app/GameMaster.h"

namespace Orvane::Game::Lumbrell::Miner {

COMPONENT_NAMED(Flash, "Miner.Flash");

void Flash::FirstFrame() {
    After(3, [] { GameMaster::LoadScene("Home"); });
}

void Flash::LoadLevel(const std::string &name) {
    nextSceneName = name;
    GameMaster::LoadScene("MainScene");
}

}  // namespace Orvane::Game::Lumbrell::Miner
