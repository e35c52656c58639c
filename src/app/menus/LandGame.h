// The panel of land games on the level map.
#pragma once

#include <string>
#include <vector>

#include "engine/object.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

class LandGame : public LazySingleton<LandGame> {
public:
    static constexpr std::string_view Template = "_Prefabs/_Map/LandGame", ParentName = "Canvas";

    // The panel's buttons, which do nothing.
    void Show() {}
    void OnGame(int /*dappid*/) {}
    void OnLucky() {}
    // Destroys the panel.
    void OnClose();

    static inline bool Showed = false;
    std::vector<std::string> games{"2048BricksMain", "2048Main",       "Get11Main", "MergeGameMain",
                                   "PopHome",        "SixHexagonMain", "SnakeMain"};

    FIELDS(games)
    METHODS(OnGame, OnLucky, OnClose)
};

}  // namespace Orvane::Game::Lumbrell
