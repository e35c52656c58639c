// The two guards who drag an officer, or the emperor, out of the hall.
#pragma once

#include <deque>

#include "court/hall/actors/BaseOfficerBlock.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class CatcherController : public SceneSingleton<CatcherController> {
public:
    using Actor = Ref<BaseOfficerBlock>;

    // Has the holder of an office dragged out; nothing happens when he is not in the hall.
    static void Dragaway(BlockOfficerType officerType);
    // Sends the pair for an actor, after those whom it has yet to fetch.
    void Capture(const Actor &officer);

    // Both guards hang on it, and their captive too.
    Ref<Object> main;
    Actor catcherLeft, catcherRight;

    FIELDS(main, catcherLeft, catcherRight)

private:
    // Walks down to the first captive.
    void Fetch();
    // Takes hold of him and walks out.
    void Dragaway(const Actor &officer);
    // Is done with the first captive.
    void Finish();
    // Poses both guards.
    void Pose(PeopleStatus pose);

    std::deque<Actor> captives;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
