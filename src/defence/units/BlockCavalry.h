// A rider. He gallops in a lane of his own, slows down near the king, and hews at every guard in reach.
#pragma once

#include "defence/units/BaseEnemy.h"

namespace Orvane::Game::Lumbrell::Defence {

class BlockCavalry : public BaseEnemy {
public:
    // Takes a rider's pace and reach.
    void FirstFrame() override;
    // Strikes his guard, or one that is near.
    void OnSword() override;
    // Strikes his guard.
    void Swordplay() { StrikeGuard(); }
    // Fights one guard after the other, with quick blows.
    Routine WaittinForFightingGuarder(DirectionType towards) override;

    MORE_METHODS(BaseEnemy, Swordplay)

protected:
    void TakeRoad(const std::vector<Path> &paths) override;
    bool MeetsGuard() override;
    float Sway(DirectionType towards) const override;
    void PlayWalk(DirectionType towards) override { PlayRunAnim(towards); }

private:
    // His lane on upright and on level stretches.
    float offset_x = 0, offset_y = 0;
};

}  // namespace Orvane::Game::Lumbrell::Defence
