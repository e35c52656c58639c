// The panel of land games on the level map.
#pragma once

#include <string>
#include <vector>

#include "engine/object.h"

namespace Orvane::Game::Lumbrell {

class LandGame : public Component {
public:
    // Made at first need under the scene's canvas; without one there is none.
    static Ref<LandGame> Get();
    void Show() {}
    void OnGame(int /*dappid*/) {}
    void OnLucky() {}
    void OnClose();

    static inline bool Showed = false;
    std::vector<std::string> games{"2048BricksMain", "2048Main",       "Get11Main", "MergeGameMain",
                                   "PopHome",        "SixHexagonMain", "SnakeMain"};

    FIELDS(games)
    METHODS(OnGame, OnLucky, OnClose)

private:
    static inline Ref<LandGame> instance;
};

}  // namespace Orvane::Game::Lumbrell
