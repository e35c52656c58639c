// The commands with which play scripts stage the court. Offices, duties and events go by name or by number.
//
//     send_office GongYuShiDafu 5002     an officer presents a duty; QuitOffice is his resignation
//     raise_event NaturalFloods          a messenger brings an event
//     set_month 12
//     set_soldiers 3000
//     set_hunger 40                      per cent; above 0 it empties the people's store and sets the grain tax to fit
#include <algorithm>
#include <optional>
#include <stdexcept>
#include <string>
#include <vector>

#include "court/SceneHooks.h"
#include "court/events/EventKind.h"
#include "court/script/StagedMemorials.h"
#include "data/modes/CourtTypes.h"
#include "data/player/EmpUser.h"
#include "data/purse/BlockPropType.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/records/HallOfficer.h"
#include "empire/records/OfficerHelper.h"
#include "empire/records/RecordTypes.h"
#include "empire/sim/LogicFinanceController.h"
#include "engine/fields.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/parse.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

using Words = std::vector<std::string>;

// The value of a word, which must have one.
template <class T> T Required(const std::optional<T> &value, const std::string &complaint) {
    if (!value) throw std::runtime_error(complaint);
    return *value;
}

// The member of an enum that a word names.
template <class T> T Member(const Words &words, size_t index) {
    if (index >= words.size()) throw std::runtime_error("a word is missing");
    return Required(EnumValue<T>(words[index]), "unknown name " + words[index]);
}

// The number that is a command's only word.
int Number(const Words &words) { return Required(ParseNumber<int>(Join(words, " ")), "a whole number is expected"); }

// Lets an officer present a duty.
void SendOffice(const Words &words) {
    const auto office = Member<BlockOfficerType>(words, 0);
    const auto note = StagedMemorials::OfDuty(office, Member<OfficerTaskType>(words, 1));
    if (!HallOfficer::GetOfficer(office)) OfficerHelper::AutoCreateOfficer(office);
    actorHooks.sendOfficer(office, Required(note, "this office has no such duty"));
}

// Sends a messenger with an event.
void RaiseEvent(const Words &words) {
    const EventKind *kind = EventKind::Find(Member<EventType>(words, 0));
    if (!kind) throw std::runtime_error("this event has no memorial");
    actorHooks.sendMessenger(Required(StagedMemorials::OfEvent(*kind), "this event needs a city that is not held"));
}

// Sets the month counter.
void SetMonth(const Words &words) {
    EmpUser::SetMonth(Number(words));
    EmpUser::Update();
}

// Sets the size of the army.
void SetSoldiers(const Words &words) {
    EmpResource soldiers = EmpResource::Get(BlockPropType::PeopleSoldier).value();
    soldiers.num = float(Number(words));
    EmpResource::Update(soldiers);
}

// Sets the hunger that is shown. A taxed people grows only its tax, so the tax decides how much of its need is met.
void SetHunger(const Words &words) {
    constexpr float FullStore = 1'000'000, LeastTax = 0.001f;
    const float share = float(Number(words)) / 100;
    LogicFinanceController::AddFoodStore((share > 0 ? 0 : FullStore) - LogicFinanceController::FoodStore());
    if (share <= 0) return;
    const float eaten = EmpResourceHelper::PopulValue() * AppConfig::FoodConsumption();
    LogicFinanceController::TaxFoodGrowReset(std::max(eaten * (1 - share) / share, LeastTax));
}

const ScriptCommandEntry commands[] = {
    {"send_office", SendOffice},   {"raise_event", RaiseEvent}, {"set_month", SetMonth},
    {"set_soldiers", SetSoldiers}, {"set_hunger", SetHunger},
};

}  // namespace

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
