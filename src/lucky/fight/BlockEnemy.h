// An enemy. It walks at the avatar, strikes once, backs off and waits for the next spin.
#pragma once

#include "foundation/ui/ProgressBar.h"
#include "lucky/fight/Fighter.h"

namespace Orvane::Game::Lumbrell::Lucky {

class BlockEnemy : public Fighter {
public:
    // Takes its full health, its size and a depth.
    void FirstFrame() override;
    // Joins the avatar's enemies; from then on it backs off, walks or stands.
    void PhysicsStep() override;
    // Also shows what is left on a bar.
    float Damage(float value) override;
    // Dies when the hit takes its last health.
    bool GetHurt(float value, float atkTime, HurtType hurtType) override;
    // Goes with a burst.
    void Clean(bool isExp) override;
    // Shows it alive, walking to the right.
    void Display();
    // The avatar's place, moved by the place at which this enemy started.
    Vec2 PlayerPosition() const;
    // Runs a timer that begins anew every two seconds.
    void ResetPosition(float distance);

    // Whether it walks at the avatar.
    bool IsAttack() const { return isAttack; }
    // Sends it at the avatar, or makes it back off and stand.
    void SetIsAttack(bool value);

    Ref<ProgressBar> progressBar;
    // The seconds of backing off that are left.
    float attackTime = 0;

private:
    // Whether the avatar is to its right; level with it, the side that it faces.
    bool IsAvatarToRight() const;
    // Walks with its face to the avatar.
    void TurnToAvatar();
    // One physics step toward the target; away from it at a negative pace.
    void Walk(float pace);

    bool isAttack = false;
    Vec2 v3posOffset;
    float deltaTime = 0;
};

using BaseLuckyEnemy = BlockEnemy;

}  // namespace Orvane::Game::Lumbrell::Lucky
