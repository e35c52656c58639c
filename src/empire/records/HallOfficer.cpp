/*
 * Holds the officers as shared live records in the court's state, loaded from the table on first
 * use. Lookups filter that list and hand out the records themselves, so a change made through one
 * reference is seen by all. Changes alter the live record first and then write its row. Removal
 * goes the other way: the row is deleted, the record detached, and only then is it dropped from
 * the list.
 */
#include "empire/records/HallOfficer.h"

#include <functional>

#include "data/player/EmpUser.h"
#include "data/purse/BlockPropType.h"
#include "empire/Db.h"
#include "empire/records/CourtState.h"
#include "empire/records/HallNote.h"
#include "empire/records/HallOfficerBag.h"
#include "empire/records/HallOfficerHistory.h"
#include "empire/records/HallPlace.h"
#include "empire/records/OfficerHelper.h"
#include "empire/sim/LogicFinanceController.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/util/TimeHelper.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

RECORD(HallOfficer);

namespace {

using Condition = std::function<bool(const HallOfficer &)>;

// The live records of all rows.
std::vector<OfficerRef> &Live() {
    // An unset list means not loaded yet. An empty but set list means a table without rows and is
    // not read again.
    auto &officers = Court().officers;
    if (!officers) {
        officers.emplace();
        for (const HallOfficer &row : Db().All<HallOfficer>()) officers->push_back(std::make_shared<HallOfficer>(row));
    }
    return *officers;
}

// The officers who meet a condition.
std::vector<OfficerRef> Select(const Condition &condition) {
    // Copies the references and not the officers, so filtering leaves the live list whole and
    // callers may change that list while they walk the result.
    std::vector<OfficerRef> found = Live();
    std::erase_if(found, [&](const OfficerRef &officer) { return !condition(*officer); });
    return found;
}

// The first of some officers, or nothing.
OfficerRef First(const std::vector<OfficerRef> &officers) { return officers.empty() ? nullptr : officers.front(); }

// Changes and saves whoever holds an office.
void Edit(BlockOfficerType officer_type, const std::function<void(HallOfficer &)> &change) {
    // Changes every holder of the office, and does nothing for an empty seat.
    for (const OfficerRef &officer : HallOfficer::GetOfficers(officer_type)) {
        change(*officer);
        HallOfficer::Update(*officer);
    }
}

// Deletes the officers who meet a condition.
void Remove(const Condition &condition) {
    for (const OfficerRef &officer : Select(condition)) {
        // The row has to go before Detach, which sets the key to 0. Someone who still holds the
        // reference can then call Update without bringing old figures back.
        Db().Delete(*officer);
        officer->Detach();
        std::erase(Live(), officer);
    }
}

}  // namespace

OfficerRef HallOfficer::Add(const HallPlace &place, BlockOfficerType master, float able, int flag,
                            const std::string &note) {
    // Loads the list before the insert. If the first load came after it, the new row would be read
    // from the table and then pushed a second time.
    std::vector<OfficerRef> &live = Live();
    const auto officer = std::make_shared<HallOfficer>();
    officer->officer_type = place.officer_type;
    officer->gen = place.gen;
    officer->place_id = place.place_index;
    officer->food = place.food;
    officer->gold = place.gold;
    officer->master = master;
    officer->able = able;
    officer->flag = flag;
    officer->note = note;
    // The upper end is left out: health falls between 30 and 89, mood and loyalty between 60 and
    // 99.
    officer->hp = float(Random::Range(30, 90));
    officer->mood = float(Random::Range(60, 100));
    officer->loyalty = float(Random::Range(60, 100));
    officer->job_at = officer->created_at = TimeHelper::GetTimeStamp10();
    officer->job_d = TimeHelper::PlayMonth();
    Db().Insert(*officer);
    live.push_back(officer);
    return officer;
}

OfficerRef HallOfficer::GetOfficer(BlockOfficerType officer_type) { return First(GetOfficers(officer_type)); }

// Unlike the list for a spot, this takes no notice of the status, so it also finds a newly added
// officer, whose status is still 0.
OfficerRef HallOfficer::GetOfficer(int place_id) {
    return First(Select([=](const HallOfficer &officer) { return officer.place_id == place_id; }));
}

std::vector<OfficerRef> HallOfficer::GetOfficers(BlockOfficerType officer_type) {
    return Select([=](const HallOfficer &officer) { return officer.officer_type == officer_type; });
}

std::vector<OfficerRef> HallOfficer::GetOfficers(int place_id) {
    return Select([=](const HallOfficer &officer) { return officer.place_id == place_id && officer.status > 0; });
}

// Rests on the order of the offices in the enum: a minister lies strictly between Gong and
// QingEnd, and both ends are left out.
std::vector<OfficerRef> HallOfficer::GetMainOfficers() {
    return Select([](const HallOfficer &officer) {
        return officer.officer_type > BlockOfficerType::Gong && officer.officer_type < BlockOfficerType::QingEnd;
    });
}

void HallOfficer::Update(const HallOfficer &officer) { Db().Update(officer); }

// Expects the live record and not a copy. The history line at the end changes mood and loyalty on
// the live record, and a copy written back later would undo that.
float HallOfficer::OfficerSalary(HallOfficer &officer) {
    // A salary of 10 石 comes to 1200 units of grain.
    const float amount = officer.food * GrainPerShi;
    const BlockOfficerType office = officer.officer_type;
    officer.play_d = TimeHelper::PlayDay();
    officer.salary_m = officer.play_m = EmpUser::Month();
    officer.salary_status = SalaryStatus::Normal;
    officer.food_salary += amount;
    officer.food_owe = 0;
    Update(officer);
    HallOfficerBag::Add(office, BlockPropType::MainFood, amount);
    const std::string note =
        Format("已支付{0}粮食俸禄{1}！", OfficerHelper::GetOfficerFullName(office), Utils::FamatNumber0(amount));
    // The record and the bag are already written here. The outcome only picks the history line,
    // and with it whether mood and loyalty rise or fall.
    const bool paid = LogicFinanceController::PayFood(FinanceType::OfficerSalary, office, amount, note, true, false);
    HallOfficerHistory::Add(true, office,
                            paid ? OfficerActionType::PaySalarySuccessed : OfficerActionType::PaySalaryfailed);
    return amount;
}

void HallOfficer::AddChild(BlockOfficerType officer_type, int num) {
    Edit(officer_type, [num](HallOfficer &officer) { officer.child += num; });
}

// The figures are changes and not new values: a loyalty of 70 with -10 becomes 60.
// HallOfficerHistory applies its draws through here.
void HallOfficer::UpdateLoyaltyHpAbleMood(BlockOfficerType officer_type, float loyalty, float hp, float able,
                                          float mood) {
    Edit(officer_type, [=](HallOfficer &officer) {
        officer.loyalty += loyalty;
        officer.hp += hp;
        officer.able += able;
        officer.mood += mood;
    });
}

void HallOfficer::UpdateReportDay(BlockOfficerType officer_type) {
    Edit(officer_type, [](HallOfficer &officer) {
        officer.report_d = EmpUser::Day();
        officer.report_m = EmpUser::Month();
    });
}

void HallOfficer::UpdateImpeach(BlockOfficerType officer_type) {
    Edit(officer_type, [](HallOfficer &officer) { ++officer.impeach; });
}

void HallOfficer::UpdateNoteId(HallOfficer &officer) {
    ++officer.note_id;
    Update(officer);
}

// The officer's row must be gone before the resignations are checked, because that query looks for
// a holder in the table. In the other order his own resignation would still find him and stay on
// the desk.
void HallOfficer::Delete(BlockOfficerType officer_type) {
    Remove([=](const HallOfficer &officer) { return officer.officer_type == officer_type; });
    HallNote::WithdrawResignations();
}

// Goes through Remove instead of clearing the table, so that the live list and references held
// elsewhere follow. The memorials are left as they are.
void HallOfficer::Reset() {
    Remove([](const HallOfficer &officer) { return officer.officer_type != BlockOfficerType::HuangDi; });
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
