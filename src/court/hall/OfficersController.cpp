/*
 * Keeps two separate lists: the actors who count as being in the hall, and a queue of those still
 * waiting outside. A repeating timer takes one waiting actor at a time and tells him to enter,
 * while Add is what puts somebody in the hall's list. The queries read that list through Living,
 * which first drops references that have become empty, so their filters can use every entry
 * without a test. Kill ties this registry to the seats, the report lists and the game status.
 */
#include "court/hall/OfficersController.h"

#include <algorithm>

#include "court/hall/BasePlaceBlock.h"
#include "court/hall/OfficersReportController.h"
#include "court/hall/PlacesController.h"
#include "empire/sim/GameController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(OfficersController, "ZurezaDeru.OfficersController");

void OfficersController::FirstFrame() {
    constexpr float FirstAfter = 1.5f, Interval = 0.5f;
    Every(FirstAfter, Interval, [this] { AdmitNext(); });
}

void OfficersController::PushEntering(const Actor &actor) {
    constexpr float OutsideY = 10;
    // The length before the push is his place in the line: with three already waiting he gets
    // index 3 and depth 60.
    const int place = int(Get()->queueEnterOfficers.size());
    actor->SetIndex(place);
    actor->SetPosition({0, OutsideY, float(20 * place)});
    Get()->queueEnterOfficers.push_back(actor);
}

void OfficersController::AdmitNext() {
    if (queueEnterOfficers.empty()) return;
    // Copied, because pop_front destroys the entry itself. An officer who has vanished meanwhile
    // still uses up this turn.
    const Actor next = queueEnterOfficers.front();
    queueEnterOfficers.pop_front();
    if (next) next->OnStartEnter();
}

void OfficersController::Add(const Actor &actor) {
    if (instance) instance->listOfficers.push_back(actor);
}

void OfficersController::Remove(const Actor &actor) {
    if (instance) std::erase(instance->listOfficers, actor);
}

// Strikes the actor off the report lists and this one before his seat is emptied, and calls
// OnDeath last, when nothing here lists him any more. An actor whose office has no row skips the
// seat part.
void OfficersController::Kill(const Actor &actor) {
    OfficersReportController::Clean(actor);
    Clean(actor);
    // His copy of the row is as old as he is.
    if (auto seat = HallPlace::GetPlace(actor->sub_type)) {
        HallPlace::PlaceClean(*seat);
        HallOfficer::Delete(actor->sub_type);
        if (actor->basePlace) actor->basePlace->Reset();
    }
    if (actor->type == BlockType::OfficerHuangDi) GameController::SetStatus(GameStatus::Gameover);
    actor->OnDeath();
}

void OfficersController::Danger(const Actor &from) {
    // Loops over a copy, so that an actor who leaves the list during OnGoHome can't invalidate the
    // loop.
    for (const Actor &actor : Actors(Living()))
        if (actor != from && actor->basePlace) actor->OnGoHome();
}

const OfficersController::Actors &OfficersController::Living() {
    // Must be static, since the caller gets a reference to it.
    static const Actors nobody;
    if (!instance) return nobody;
    // The result refers to the live list, so whoever adds or removes actors while looping over it
    // needs a copy.
    std::erase_if(instance->listOfficers, [](const Actor &actor) { return !actor; });
    return instance->listOfficers;
}

OfficersController::Actor OfficersController::GetOfficer(BlockOfficerType office) {
    for (const Actor &actor : Living())
        if (actor->sub_type == office) return actor;
    // A new officer registers only in his first frame.
    const Ref<BlockPlace> seat = PlacesController::GetBlockPlace(office);
    return seat && seat->officerBlock && !seat->officerBlock->IsOutOfPlay() ? seat->officerBlock : Actor();
}

OfficersController::Actor OfficersController::GetClosest(const Actor &actor, float distance) {
    return NearestActor(Living(), actor->Position(), distance, actor);
}

OfficersController::Actors OfficersController::GetBodyguarders(const Actor &except) {
    Actors guards = Living();
    // An empty exception spares nobody, because Living holds no empty references.
    std::erase_if(guards,
                  [&](const Actor &actor) { return actor->type != BlockType::OfficerBodyguard || actor == except; });
    return guards;
}

OfficersController::Actors OfficersController::GetOfficers() {
    Actors ministers = Living();
    std::erase_if(ministers, [](const Actor &actor) {
        return actor->type != BlockType::OfficerGong && actor->type != BlockType::OfficerQing;
    });
    return ministers;
}

int OfficersController::GetGuarderNum() {
    return int(std::ranges::count_if(Living(), [](const Actor &actor) { return actor->type == BlockType::Soldier; }));
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
