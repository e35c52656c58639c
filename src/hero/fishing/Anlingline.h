// The fishing line: it swings until it is cast, goes down, and comes up again with the first fish that it meets.
#pragma once

#include "engine/animator.h"
#include "engine/draw.h"
#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Hero {

class Anlingline : public SceneSingleton<Anlingline> {
public:
    // Holds the reel still, and listens to the button.
    void FirstFrame() override;
    // Notes where the clip has turned it.
    void LateFrame() override { angle = object->LocalAngle(); }
    // Casts, unless a cast is under way.
    void OnStart();
    // Waits until the line is in, and then frees the hook for another fish.
    Routine FishOffset();
    // The hook has met a fish.
    void ContactEnter(const Contact &contact) override;

    Ref<Sprite> line, fishobj;
    Ref<Animator> swing, handrotate;
    // The dotted way that a cast would take shows only while the line swings.
    Ref<Object> hook, aim;
    Ref<Particles> splash;
    Ref<Text> goldtext;
    Ref<Button> castButton;
    bool haveFish = false;
    // Caught since the scene began; it is not kept.
    int fishnum = 0;
    // Degrees from straight down.
    float angle = 0;

    FIELDS(line, fishobj, swing, handrotate, hook, aim, splash, goldtext, castButton, haveFish, fishnum, angle)
    METHODS(OnStart)

private:
    // One cast, from the line's length at rest.
    Routine LineDown(float length);
    // Shows the line so long, with the hook at its end.
    void SetLength(float length);
    // Takes a fish off the hook.
    void Land();
};

}  // namespace Orvane::Game::Lumbrell::Hero
