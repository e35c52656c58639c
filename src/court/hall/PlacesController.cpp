/*
 * Links the seats of the hall with the stored offices. On the first frame each seat is asked in
 * turn to bring its officer, and SeatOfficer does the same for somebody newly appointed. For
 * recommendations it works out the vacant offices from the records, leaves out those already named
 * in a note, and draws from the rest.
 */
#include "court/hall/PlacesController.h"

#include <algorithm>

#include "court/hall/actors/BaseOfficerBlock.h"
#include "empire/records/HallNote.h"
#include "engine/time.h"
#include "foundation/ui/AudioController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(PlacesController, "ZurezaDeru.PlacesController");

Routine PlacesController::OnEnter() {
    // Only a seat that reports an officer causes a pause, so vacant ones don't delay the others.
    for (const Ref<BlockPlace> &place : places)
        if (place->InitOfficer()) co_await Random::Range(0.1f, 0.3f);
}

void PlacesController::OnStart() {
    AudioController::Get()->Play("court_gong");
    for (const Ref<BlockPlace> &place : places) place->OnStart();
}

Ref<BlockPlace> PlacesController::GetBlockPlace(BlockOfficerType office) {
    if (!instance) return {};
    for (const Ref<BlockPlace> &place : instance->places)
        if (place->sub_type == office) return place;
    return {};
}

void PlacesController::SeatOfficer(HallPlace &seat, const OfficerRef &officer) {
    const Ref<BlockPlace> place = GetBlockPlace(seat.officer_type);
    // Leaves before anything is changed or saved if no seat has this office.
    if (!place) return;
    const Ref<BaseOfficerBlock> actor = place->CreateOfficer();
    actor->abilityType = OfficerAbilityType::WeakAbility;
    actor->officer = officer;
    seat.place_index = place->index;
    // The look is known only once the actor exists, so the record is saved after this and before
    // he walks in.
    officer->prefab_id = actor->prefabId;
    HallOfficer::Update(*officer);
    actor->OnStartEnter();
}

void PlacesController::CheckEmptyOfficer() {
    emptyBlockOfficers.clear();
    for (const HallPlace &seat : HallPlace::GetEmptyPlaces()) emptyBlockOfficers.push_back(seat.officer_type);
    for (const HallNote &note : HallNote::GetAppointedOfficerNotes())
        std::erase(emptyBlockOfficers, note.officer_target);
}

BlockOfficerType PlacesController::GetEmptyOfficer() {
    CheckEmptyOfficer();
    if (emptyBlockOfficers.empty()) return BlockOfficerType::Empty;
    const BlockOfficerType drawn = Random::Pick(emptyBlockOfficers);
    // Of three vacancies two remain for GetEmptyOfficerNum. The next draw builds the list anew, so
    // the same office can come up again until a note names it.
    std::erase(emptyBlockOfficers, drawn);
    return drawn;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
