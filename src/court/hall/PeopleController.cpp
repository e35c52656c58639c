/*
 * Holds a crowd first as plain numbers and turns these into people one by one. The public
 * SendHunger adds to the static counters, and the routine of the same name works them off through
 * Admit, which lists each person and starts his errand. Whoever leaves is struck off, and a hungry
 * person can be parked in a queue from which GetNormalPeople takes him again. The counters outlive
 * a hall; the list and the queue belong to the instance.
 */
#include "court/hall/PeopleController.h"

#include <algorithm>
#include <cmath>

#include "court/hall/actors/BaseOfficerAction.h"
#include "empire/sim/GameController.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(PeopleController, "ZurezaDeru.PeopleController");

namespace {

constexpr int LastIndex = 600;
constexpr float GuardsSight = 5;
// How far apart two names have to be.
constexpr Vec2 NameRoom{1.7f, 1};

// The seconds between two who come in.
float Gap() { return Random::Range(0.1f, 0.3f); }

}  // namespace

void PeopleController::FirstFrame() {
    constexpr float NamingSeconds = 0.2f;
    Run(SendHunger());
    Every(NamingSeconds, NamingSeconds, [this] { ShowNames(); });
}

void PeopleController::ShowNames() const {
    // Earlier people in the list win: a name is tested only against those already shown, and a
    // hidden one takes no room.
    std::vector<Vec2> taken;
    for (const Actor &person : listPeoples) {
        const Vec2 place = person->info->Position();
        const bool isFree =
            place.y < BaseOfficerAction::ExitY && std::ranges::none_of(taken, [place](Vec2 other) {
                // Names clash only if they are too near in both directions. At the same height,
                // 1.5 apart hides the later one, while a height difference of 1 shows both.
                return std::abs(other.x - place.x) < NameRoom.x && std::abs(other.y - place.y) < NameRoom.y;
            });
        person->info->SetActive(isFree);
        if (isFree) taken.push_back(place);
    }
}

void PeopleController::SendHunger(int hunger, int murder, int guarder) {
    hungerNum += hunger;
    murderNum += murder;
    guarderNum += guarder;
}

void PeopleController::Forget() {
    hungerNum = murderNum = guarderNum = 0;
    reason.clear();
}

int PeopleController::TotalMobNum() { return instance ? int(instance->listPeoples.size()) + hungerNum + murderNum : 0; }

Routine PeopleController::SendHunger() {
    co_await 1;
    for (;;) {
        co_await Gap();
        // Tested once a round and only above the limit, so a round that begins with 300 can still
        // admit one of each kind and end with 302. The gap before it keeps this loop from
        // spinning.
        if (listPeoples.size() > Capacity || GameController::Status() == GameStatus::Gameover) continue;
        if (guarderNum > 0) {
            --guarderNum;
            GetBlockSoldier();
        }
        // With nobody due, the round rests a second longer. The counters are read again
        // afterwards, so people sent during the rest come in now.
        if (hungerNum + murderNum <= 0) co_await 1;
        // The hungry come to steal, the robbers don't.
        if (hungerNum > 0) Admit(hungerNum, GetNormalPeople(), true, reason);
        if (murderNum > 0) Admit(murderNum, GetRobberPeople(), false, reason);
    }
}

Routine PeopleController::SendGuarder() {
    co_await 1;
    for (;;) {
        co_await Gap();
        if (listPeoples.size() > Capacity || hungerNum <= 0) co_await 1;
        else Admit(hungerNum, GetNormalPeople(), false, "");
    }
}

void PeopleController::Admit(int &pending, const Ref<BlockNormalPeople> &person, bool steals, const std::string &why) {
    // The counter is the caller's own, and it falls even if no person could be made, so a failed
    // one isn't tried for ever.
    --pending;
    // Runs up to 600 and then starts again at 0; the very first person gets 1.
    lineIndex = lineIndex < LastIndex ? lineIndex + 1 : 0;
    if (!person) return;
    // Index, reason and list entry are in place before he is activated and sent off, so both calls
    // find him complete.
    person->SetIndex(lineIndex);
    person->reason = why;
    listPeoples.push_back(person);
    person->SetActive(true);
    person->OnSteal(steals, targetObj, endObj);
}

PeopleController::Actor PeopleController::GetClosest(Vec2 point, float distance) {
    return instance ? NearestActor(instance->listPeoples, point, distance) : Actor();
}

PeopleController::Actor PeopleController::GetClosest(const Actor &actor, float distance) {
    return instance ? NearestActor(instance->listPeoples, actor->Position(), distance, actor) : Actor();
}

PeopleController::Actor PeopleController::Spot(Vec2 point) {
    const Actor nearest = GetClosest(point, GuardsSight);
    // The distance is kept on the person, not on the guard, so the next guard who spots him
    // overwrites it.
    if (nearest) nearest->distince = nearest->DistanceTo(point);
    return nearest;
}

void PeopleController::RemovePeople(const Actor &person) {
    if (instance) std::erase(instance->listPeoples, person);
}

void PeopleController::SetPeopleBack(const Ref<BlockNormalPeople> &person) {
    // A robber stays listed and isn't parked, since GetNormalPeople would hand him out as a hungry
    // person.
    if (person->sub_type == BlockOfficerType::MinRobber) return;
    // Admit lists him again when he returns, so without this he would be listed twice.
    RemovePeople(person);
    Get()->queuePeoples.push_back(person);
    person->SetPosition(BlockNormalPeople::Outside);
    person->SetActive(false);
}

void PeopleController::Danger(const Actor &from) {
    for (const Actor &person : Get()->listPeoples)
        if (person != from) person->OnGoHome();
}

Ref<BlockNormalPeople> PeopleController::GetNormalPeople() {
    auto &waiting = Get()->queuePeoples;
    std::erase_if(waiting, [](const Ref<BlockNormalPeople> &person) { return !person; });
    if (waiting.empty()) return Make<BlockNormalPeople>(Get()->blockNormalPeopleObj);
    const Ref<BlockNormalPeople> oldest = waiting.front();
    waiting.pop_front();
    return oldest;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
