// Holds the robber, and can show where a hero stands and how he fares.
#pragma once

#include "foundation/ui/SceneSingleton.h"
#include "minigames/catcher/BlockRobber.h"

namespace Orvane::Game::Lumbrell::Catcher {

class PlayerController : public SceneSingleton<PlayerController> {
public:
    static Ref<BlockRobber> Player() { return instance->player; }
    static void SetPlayer(const Ref<BlockRobber> &robber) { instance->player = robber; }
    // Puts the robber on a cell.
    static void PlayerMoveing(MapNode &node) { Player()->StandOn(node); }

    // ---- Place and facing; without a controller the origin, facing right
    static Ref<Object> Transform() { return instance ? instance->object : nullptr; }
    static Vec3 Position() { return instance ? instance->object->Position() : Vec3(); }
    static float GetX() { return Position().x; }
    static float GetY() { return Position().y; }
    static Vec3 PositionWeapon() { return instance && instance->tf_weapon ? instance->tf_weapon->Position() : Vec3(); }
    static bool IsToRight() { return !instance || instance->isToRight; }
    static float Angle() { return instance ? instance->angle : 0; }
    static Vec2 PlayerDirection() { return playerDirection; }
    // The side that the angle points to; the diagonals count as right.
    static DirectionType GetDirectionType();

    // ---- The hero's hit points, as a share of his full ones
    // Reads them anew; at most 1.
    static float GetHpProgressValue();
    // Reads them only while the last value is none.
    static float HpValue();
    // Shows the hero's share, or a given one, where there is a bar.
    static void DisplayProgressBar() { DisplayProgressBar(GetHpProgressValue()); }
    static void DisplayProgressBar(float value);
    // The bursts of healing and of a wound.
    static void PlayHpParticle();
    static void DisplayBlood();

    Ref<BlockRobber> player;
    Ref<ProgressBar> progressBar;
    Ref<Label> tx_info;
    Ref<Object> tf_weapon;
    Ref<Particles> particleHP, particleBlood;
    bool isToRight = true;
    // In degrees.
    float angle = 0;
    static inline float hpValue = 0;
    static inline Vec3 playerDirection;

    FIELDS(player, progressBar, tx_info, tf_weapon, particleHP, particleBlood, isToRight)
};

}  // namespace Orvane::Game::Lumbrell::Catcher
