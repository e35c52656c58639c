// The scout of the level map. He rides down to the viewer with his news, and back up or off to the side.
#pragma once

#include <deque>
#include <vector>

#include "defence/units/BaseEnemy.h"
#include "engine/sound.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Defence {

class BlockScouter : public SceneSingleton<BlockScouter, BaseEnemy> {
public:
    // Is silent at first.
    void Created() override;
    // Shows his name.
    void FirstFrame() override;

    // Rides down the way-points, growing and getting louder, and reports at the last.
    void RunDownStep();
    // Rides back up, shrinking, and is gone.
    void RunUpStep();
    // Rides off to the right, and is gone.
    void RunSide();
    // Gallops on the spot, away from the viewer.
    void RunUpTask();
    // Rides down the way-points at one pace.
    void RunDown();
    // Stands still and shows his introduction.
    void SignalStop();
    // Rides up the way-points in a curve, and is gone for good.
    void SignalUp();

    // ---- What his clips call
    // Raises dust.
    void OnRunEffects() { KickUpDust(); }
    // Strikes a guard that fights him.
    void Swordplay() { StrikeGuard(); }

    // The sound of the hooves.
    Ref<AudioSource> source;
    // The way-points from the top down; there has to be one.
    std::vector<Ref<Object>> path;
    Ref<Object> introshowobj;

    MORE_FIELDS(BaseEnemy, source, path, introshowobj)
    MORE_METHODS(BaseEnemy, OnRunEffects, Swordplay)

private:
    // Shows up at a gallop, with the hooves so loud.
    void SetOff(DirectionType towards, float volume);
    // Rides to the next way-point, down or up.
    void Ride(bool isDown, bool isFirst);
    // He is at the last way-point on his way down.
    void Report();
    // Hides, and lets the map show its guide again.
    void Leave();
    // The places of the way-points.
    std::vector<Vec3> Places() const;

    std::deque<Ref<Object>> pathsQueue;
};

}  // namespace Orvane::Game::Lumbrell::Defence
