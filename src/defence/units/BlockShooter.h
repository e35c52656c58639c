// An archer of the camp. He shoots at the king; one with a shield outlasts the camp and shoots at the towers.
#pragma once

#include "defence/units/BaseEnemy.h"

namespace Orvane::Game::Lumbrell::Defence {

class BlockShooter : public BaseEnemy {
public:
    // Takes up his shield, if he has one, and begins to aim.
    void FirstFrame() override;
    // Draws the bow once, in a direction.
    void PlayBowAnim(DirectionType towards) { animator->Fire(TakePose(Facing::Action::Bow, towards)); }
    // The bow's clip lets go.
    void OnShooting() { Shooting(); }
    // Sends an arrow off.
    void Shooting();

    bool isShield = false;
    Ref<Object> shieldObj;

    MORE_FIELDS(BaseEnemy, isShield, shieldObj)
    MORE_METHODS(BaseEnemy, OnShooting)

protected:
    // On a road he would walk through gates.
    bool MeetsGate(const Path &, const Ref<BaseBlock> &) override { return false; }

private:
    // Draws the bow every few seconds.
    Routine SearchKing();
};

}  // namespace Orvane::Game::Lumbrell::Defence
