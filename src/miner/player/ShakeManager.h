// A layer that trembles sideways with everything on it.
#pragma once

#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Miner {

class ShakeManager : public LazySingleton<ShakeManager> {
public:
    static constexpr std::string_view ObjectName = "ShakeManager";

    // Moves a step, and turns at either edge.
    void Frame() override;

    bool isLeft = true;
    float offset = 0.02f;
    FIELDS(offset)
};

}  // namespace Orvane::Game::Lumbrell::Miner
