// The registry of the officers, messengers and guards in the hall. It also lets officers in, one at a time.
#pragma once

#include <deque>
#include <vector>

#include "court/hall/actors/BaseOfficerBlock.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// Who is destroyed leaves it by himself. Without a hall it is empty.
class OfficersController : public SceneSingleton<OfficersController> {
public:
    using Actor = Ref<BaseOfficerBlock>;
    using Actors = std::vector<Actor>;

    // Opens the door.
    void FirstFrame() override;
    // Lets an officer wait outside for his turn to walk in.
    static void PushEntering(const Actor &actor);
    // Registers an actor.
    static void Add(const Actor &actor);
    // Strikes him off.
    static void Remove(const Actor &actor);
    // Alias of Remove.
    static void Clean(const Actor &actor) { Remove(actor); }
    // Removes an actor for good: an officer's seat becomes vacant, and without the emperor the reign ends.
    static void Kill(const Actor &actor);
    // Sends all but one out of the hall.
    static void Danger(const Actor &from);

    // The actor of an office, or nothing.
    static Actor GetOfficer(BlockOfficerType office);
    // The nearest other actor that is closer than a distance.
    static Actor GetClosest(const Actor &actor, float distance);
    // The bodyguards, but for one.
    static Actors GetBodyguarders(const Actor &except);
    // The ministers.
    static Actors GetOfficers();
    // Counts the soldiers.
    static int GetGuarderNum();
    // Counts all.
    static int OfficerNum() { return int(Living().size()); }

private:
    // Those who still exist, in the order in which they were registered.
    static const Actors &Living();
    // Lets the officer in who has waited longest.
    void AdmitNext();

    Actors listOfficers;
    std::deque<Actor> queueEnterOfficers;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
