#include "court/hall/PickItemsController.h"

#include <string_view>

#include "app/menus/MainButton.h"
#include "app/menus/Menus.h"
#include "court/SceneHooks.h"
#include "court/hall/BlockPlace.h"
#include "court/hall/actors/HallDog.h"
#include "empire/CourtHooks.h"
#include "empire/sim/GameController.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(PickItemsController, "ZurezaDeru.PickItemsController");

namespace {

// Opens the card of a seat's officer, or asks for one.
void OpenSeat(const Ref<Object> &hit) {
    const Ref<BlockPlace> seat = hit->Get<BlockPlace>();
    if (!seat || seat->sub_type == BlockOfficerType::BingShouWei) return;
    if (seat->officerBlock) screenHooks.showOfficer(seat->officerBlock);
    else dialogHooks.showEnroll(seat->sub_type);
}

// Asks for an officer for the seat on which a mark stands.
void OpenVacancy(const Ref<Object> &hit) {
    if (const Ref<BlockPlace> seat = hit->GetAbove<BlockPlace>()) dialogHooks.showEnroll(seat->sub_type);
}

// Opens the card of a dog in office.
void OpenDog(const Ref<Object> &hit) {
    if (const Ref<BlockOfficerDoger> dog = hit->Get<BlockOfficerDoger>()) screenHooks.showDoger(dog);
}

// Opens the oldest unread memorial, if there is one.
void OpenSlip(const Ref<Object> &) {
    if (const std::vector<HallNote> unread = HallNote::GetUnreadNotes(); !unread.empty())
        screenHooks.showNote(unread.front());
}

// Opens the card of a minister.
void OpenOfficer(const Ref<Object> &hit) {
    if (const Ref<BaseOfficerBlock> actor = hit->Get<BaseOfficerBlock>()) screenHooks.showOfficer(actor);
}

struct Target {
    std::string_view namePart;
    void (*open)(const Ref<Object> &hit);
};

// The first whose text is in the name acts.
constexpr Target targets[] = {
    {"block_place", OpenSeat},
    {"officer_empty", OpenVacancy},
    {"official_doger", OpenDog},
    {"__Emperor", [](const Ref<Object> &) { MenuActions::OnNationalPowerInfo(); }},
    {"Emperor", [](const Ref<Object> &) { MenuActions::OnEmpireInfo(); }},
    {"official_huang", [](const Ref<Object> &) { MenuActions::OnEmpireInfo(); }},
    {"tm_foodinfo", [](const Ref<Object> &) { Menus::Do("EmpireInfoController.ShowPeopleInfo"); }},
    {"bambooSlip", OpenSlip},
    {"officer_qing", OpenOfficer},
    {"officer_gong", OpenOfficer},
};

}  // namespace

void PickItemsController::OnPickItem2D(const Ref<Object> &hit) {
    if (BaseDialogController::IsDialogShowed() || GameController::Status() >= GameStatus::Gameover) return;
    for (const Target &target : targets)
        if (hit->name.find(target.namePart) != std::string::npos) return target.open(hit);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
