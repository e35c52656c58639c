// Where the fight takes place: who touches whom, and when all stands still.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell::Lucky {

// A scene without it has no fight. Its template holds the frame, the registry of weapons and the source of enemies.
class Arena : public Component {
public:
    static constexpr int AvatarLayer = 20, EnemyLayer = 21, ShotLayer = 22, FrameLayer = 23;
    static constexpr std::string_view EnemyTag = "Enemy";

    // Lets shots meet enemies and the frame, enemies the avatar, and none of them anything else.
    void Created() override;
    // Whether a dialog or the end of the run holds the fight.
    static bool IsFrozen();
};

}  // namespace Orvane::Game::Lumbrell::Lucky
