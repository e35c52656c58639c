// The crowds that break into the hall, and the soldiers who are sent against them.
#pragma once

#include <deque>
#include <string>
#include <vector>

#include "court/hall/actors/BlockNormalPeople.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class PeopleController : public SceneSingleton<PeopleController> {
public:
    using Actor = Ref<BaseOfficerBlock>;
    // With more people than this in the hall the others wait outside.
    static constexpr size_t Capacity = 300;

    // Begins to let in those who are on their way, and to show their names.
    void FirstFrame() override;
    // Puts so many hungry people, robbers and soldiers on their way. They come also after a change of scene.
    static void SendHunger(int hunger, int murder, int guarder);
    // Forgets those who are on their way.
    static void Forget();
    // Counts the people in the hall and on their way.
    static int TotalMobNum();
    // Lets the hungry in as fighters, in place of the usual way.
    Routine SendGuarder();

    // ---- Those in the hall
    // The nearest to a point that is closer than a distance.
    static Actor GetClosest(Vec2 point, float distance);
    // The nearest to an actor that is closer than a distance; he himself doesn't count.
    static Actor GetClosest(const Actor &actor, float distance);
    // The nearest that a guard can see from a point; he keeps the distance.
    static Actor Spot(Vec2 point);
    // Whether a person is alive and has not left.
    static bool IsInHall(const Actor &person) { return person && person->object->IsActive(); }
    // Lists a person.
    static void Add(const Actor &person) { Get()->listPeoples.push_back(person); }
    // Strikes him off.
    static void RemovePeople(const Actor &person);
    // Lets a thief who is out of the door wait to come again.
    static void SetPeopleBack(const Ref<BlockNormalPeople> &person);
    // Sends all but one home.
    static void Danger(const Actor &from);

    // ---- Actors and waypoints
    // The hungry person who has waited longest, or a new one.
    static Ref<BlockNormalPeople> GetNormalPeople();
    // A new robber.
    static Ref<BlockNormalPeople> GetRobberPeople() { return Make<BlockNormalPeople>(Get()->blockNormalRobberObj); }
    // A new soldier.
    static Actor GetBlockSoldier() { return Make<BaseOfficerBlock>(Get()->blockSoldierObj); }
    // The way from the stores to the door.
    static const std::vector<Actor> &GetBackBlocks() { return Get()->backBlockObjs; }
    // The point that thieves pass on their way to the stores.
    Actor GetBagTargetObj() const { return targetObj; }

    // Why the latest crowd has come.
    static inline std::string reason;

    // Template names.
    std::string blockNormalPeopleObj, blockNormalRobberObj, blockSoldierObj;
    Actor targetObj, endObj;
    std::vector<Actor> backBlockObjs;

    FIELDS(blockNormalPeopleObj, blockNormalRobberObj, blockSoldierObj, targetObj, endObj, backBlockObjs)

private:
    // Lets in one of each kind at a time, for ever.
    Routine SendHunger();
    // Shows as many names as can be read: none that would touch an earlier one, and none outside the door.
    void ShowNames() const;
    // Counts a person of a kind off and lets him in.
    void Admit(int &pending, const Ref<BlockNormalPeople> &person, bool steals, const std::string &why);

    std::vector<Actor> listPeoples;
    std::deque<Ref<BlockNormalPeople>> queuePeoples;
    static inline int hungerNum = 0, murderNum = 0, guarderNum = 0, lineIndex = 0;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
