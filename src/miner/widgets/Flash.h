// A picture that makes room for the next scene.
#pragma once

#include <string>

#include "engine/object.h"

namespace Orvane::Game::Lumbrell::Miner {

class Flash : public Component {
public:
    // Goes on to the scene "Home" after 3 seconds.
    void FirstFrame() override;
    // Remembers a scene's name and enters "MainScene".
    static void LoadLevel(const std::string &nextSceneName);

    static inline std::string nextSceneName;
};

}  // namespace Orvane::Game::Lumbrell::Miner
