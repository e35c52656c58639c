/*
 * Finds the memorial an officer presents, and settles the cost and the gains of one that is
 * carried out. `Get` looks at the officer's action first, so a usurpation or a resignation goes
 * before the duties of his office. `_FinishedNote` charges the full cost, then splits by one
 * share, `corr`: the nation's figures lose that part of their gains, and the grand commandant's
 * bag receives that part of the gold and grain.
 */
#include "court/offices/OfficerNotesHelper.h"

#include <cmath>
#include <string_view>

#include "court/SceneHooks.h"
#include "court/events/ChatCatalogues.h"
#include "court/offices/Office.h"
#include "court/offices/Personnel.h"
#include "data/player/EmpUser.h"
#include "data/purse/BlockPropType.h"
#include "empire/records/HallHistory.h"
#include "empire/records/HallOfficerBag.h"
#include "empire/records/HallOfficerHistory.h"
#include "empire/records/OfficerTypes.h"
#include "empire/sim/LogicFinanceController.h"
#include "engine/format.h"
#include "foundation/ui/ToastEx.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::OfficerNotesHelper {

namespace {

// One of the nation's figures: its change in a memorial, where the player has it, and the words for a gain.
struct Figure {
    float HallNote::*change;
    float EmpUser::*value;
    std::string_view gained;
};

constexpr Figure figures[] = {
    {&HallNote::civil, &EmpUser::civil, "文明增加+{0:N0}%"}, {&HallNote::pow, &EmpUser::pow, "武力增加+{0:N0}%"},
    {&HallNote::ap, &EmpUser::ap, "生产力增加+{0:N0}%"},     {&HallNote::hon, &EmpUser::hon, "廉洁增加+{0:N0}%"},
    {&HallNote::biz, &EmpUser::biz, "商业增加+{0:N0}%"},     {&HallNote::st, &EmpUser::st, "科技增加+{0:N0}%"},
};

// The words for an amount; none for 0.
std::string Words(std::string_view pattern, float amount) { return amount != 0 ? Format(pattern, amount) : ""; }

// Adds a share of each of a memorial's gains, and shows it.
void AddShareOfGains(const HallNote &note, float share) {
    for (const Figure &figure : figures) {
        // Losses are skipped like zeros, so a negative change in a memorial takes nothing away
        // here.
        if (note.*figure.change <= 0) continue;
        const float gain = note.*figure.change * share;
        EmpUser::Data().*figure.value += gain;
        ToastEx::Show(Format(figure.gained, gain * 100), 2);
    }
    // Runs once after the loop, so one update covers all the changed figures; it also runs when
    // there was no gain.
    EmpUser::Update();
}

// Puts gold and grain into the grand commandant's bag.
void Embezzle(float gold, float food) {
    constexpr BlockOfficerType Thief = BlockOfficerType::GongTaiWei;
    if (food != 0) HallOfficerBag::Add(Thief, BlockPropType::MainFood, food);
    if (gold != 0) HallOfficerBag::Add(Thief, BlockPropType::MainGold, gold);
    HallOfficerHistory::Add(false, Thief, OfficerActionType::Corruption,
                            Words("贪污粮食{0:N0}", food) + Words("贪污黄金{0:N0}", gold));
}

}  // namespace

void Init() {
    OffierWorkNotesHelper::Init();
    OffierVirusNotesHelper.Init();
    OffierPeopleNotesHelper.Init();
    OffierTaxNotesHelper.Init();
    OfficerRumorHelper.Init();
}

std::optional<HallNote> Get(const HallOfficer &officer) {
    if (officer.action_type == OfficerActionType::UsurpEmperor) return OfficerUsurpEmperorNotesHelper::Get(officer);
    // An officer who is quitting but has no resignation to hand in yields nothing; he does not
    // fall back on a duty of his office.
    if (officer.action_type == OfficerActionType::QuitOffice) return OfficerQuitOfficeNotesHelper::Get(officer);
    Office *office = Office::Find(officer.officer_type);
    if (!office) return {};
    // Set from the office's own settings before its memorial is fetched. The early returns above
    // leave the status as it was.
    actorHooks.setEmperorStatus(office->settings.emperorStatus);
    return office->Get();
}

HallNote GetRumor(const HallOfficer *officer) { return OfficerRumorHelper.Get(officer); }

std::optional<HallNote> GetBodyguardNote(const std::string &key) { return OfficerBodyguardHelper::Get(key); }

BlockOfficerType GetEmptyOfficer() { return actorHooks.drawVacantOffice(); }

void _FinishedNote(const HallNote &note, float corr) {
    // The sign of the amounts does not matter: a memorial with -500 gold costs 500, just as one
    // with 500 does.
    const float gold = std::abs(note.gold), food = std::abs(note.food);
    LogicFinanceController::Pay(FinanceType::FinishedNote, BlockOfficerType::HuangDi, gold, food);
    HallHistory::Add(HistoryType::Out, BlockOfficerType::HuangDi,
                     note.info + Words("调拨粮食{0:N0}", food) + Words("调拨黄金{0:N0}", gold));
    // With `corr` 0.2 and a cost of 1000 gold, 1000 is paid, the figures get 80% of their gains
    // and the bag gets 200 gold. At 0 the bag and the corruption record stay untouched.
    AddShareOfGains(note, 1 - corr);
    if (corr > 0) Embezzle(gold * corr, food * corr);
}

void Reset() {
    for (Office &office : Office::All()) office.ForgetTasks();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::OfficerNotesHelper
