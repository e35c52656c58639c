/*
 * Builds a list of named factories for memorials; no memorial is made until its make function is
 * called, so each call reads the loans and duty rows of that moment. All() gathers them from the
 * event kinds, then from every office's templates, and last from the notes signed by the
 * chancellor. OfDuty and OfEvent can also be called alone, and the list uses them for its
 * resignations and events.
 */
#include "court/script/StagedMemorials.h"

#include <string_view>

#include "court/events/Answering.h"
#include "court/events/CourtTexts.h"
#include "court/offices/Office.h"
#include "court/offices/OfficerNotesHelper.h"
#include "court/offices/Personnel.h"
#include "empire/CourtHooks.h"
#include "empire/records/HallDebit.h"
#include "empire/records/HallDebitHistory.h"
#include "empire/records/HallOfficer.h"
#include "empire/records/HallOfficerTask.h"
#include "empire/records/OfficerTypes.h"
#include "empire/records/RecordTypes.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::StagedMemorials {

namespace {

constexpr BlockOfficerType Chancellor = BlockOfficerType::GongChengXiang;

// A memorial as an office presents it.
std::optional<HallNote> Signed(std::optional<HallNote> note, BlockOfficerType office) {
    // An empty note passes through unchanged, so callers need not test for one first.
    if (note) note->officer_type = office;
    return note;
}

// An officer who has nothing but an office and a trait.
HallOfficer Holder(BlockOfficerType office, OfficerAbilityType trait = {}) {
    return {.officer_type = office, .ability_type = trait};
}

// A loan to be asked for.
HallDebitHistory AnyLoan() {
    // A loan that is really due wins. Otherwise one is made up from the terms of the FoodGold
    // offer, and value() throws if that offer does not exist.
    const std::vector<HallDebitHistory> due = HallDebitHistory::GetDueDebits();
    if (!due.empty()) return due.front();
    const HallDebit offer = HallDebit::GetDebit(DebitType::FoodGold).value();
    HallDebitHistory loan;
    loan.country = offer.country;
    loan.debt_info = offer.debt_info;
    loan.gold = offer.gold;
    loan.food = offer.food;
    return loan;
}

// One of an office's templates, with the key of its duty's row.
HallNote OfTemplate(Office &office, size_t index) {
    // This is a copy, so setting its keys leaves the office's own template alone. at() throws when
    // the index is past the end.
    HallNote note = office.Notes().at(index);
    const auto row = HallOfficerTask::GetTask(office.settings.type, note.officer_task_type);
    // A duty without a row gets the key "0".
    note.keys = std::to_string(row ? row->officer_task_id : 0);
    return note;
}

// Adds an office's templates, its resignation and its charge against the emperor.
void AddOffice(Office &office, std::vector<StagedMemorial> &all) {
    const BlockOfficerType type = office.settings.type;
    const std::string_view name = office.settings.catalogue;
    // The index runs from 0 but the name counts from 1, so index 0 of an office becomes
    // "<catalogue> 1". The number of texts sets the range, so Notes() must hold at least as many
    // entries. The lambda keeps a reference to the office, which must outlive the list.
    for (size_t index = 0; index < CourtTexts::Texts(name).size(); ++index)
        all.push_back({Format("{0} {1}", name, index + 1), [&office, index] { return OfTemplate(office, index); }});
    all.push_back({Format("{0} resigns", name), [type] { return OfDuty(type, OfficerTaskType::QuitOffice); }});
    all.push_back({Format("{0} impeaches", name), [type] { return OffierToImpeachNotesHelper::Get(Holder(type)); }});
}

// Adds what only the chancellor presents, and the usurpations.
void AddChancellor(std::vector<StagedMemorial> &all) {
    const auto add = [&all](const std::string &name, const std::function<HallNote()> &make) {
        // The function is copied into the lambda, since the reference may point to a temporary
        // that is gone once add returns.
        all.push_back({name, [make] { return Signed(make(), Chancellor); }});
    };
    // The helper is asked on behalf of QingTaiPu, but Signed then replaces the presenter with the
    // chancellor.
    add("a relative", [] { return OfficerJobNotesHelper::Get(BlockOfficerType::QingTaiPu); });
    add("a talent", [] { return OfficerJobTalentNotesHelper::Get(BlockOfficerType::QingTaiPu); });
    add("an applicant", [] { return OfficerJobSelfNotesHelper::Get(BlockOfficerType::QingTaiPu); });
    add("a rich usurper", [] { return OfficerUsurpEmperorNotesHelper::Get(Holder(Chancellor)); });
    add("a faction's usurper", OfficerUsurpEmperorNotesHelper::GetAllyNote);
    for (const std::string_view list : {OffierTaxNotesHelper.list, OffierPopulationNotesHelper.list})
        for (const HallNote &note : CourtTexts::Notes(list)) add(note.note, [note] { return note; });
}

}  // namespace

std::optional<HallNote> OfDuty(BlockOfficerType office, OfficerTaskType duty) {
    // This test comes before the resignation too, so an office that is not found yields an empty
    // result for any duty.
    if (!Office::Find(office)) return {};
    // A duty that has no row of its own falls back to UnlistedDuty, so it can still be presented.
    if (duty != OfficerTaskType::QuitOffice)
        return Office::Find(office)->GetNote(HallOfficerTask::GetTask(office, duty).value_or(UnlistedDuty(duty)));
    // The trait is drawn on each call, so two resignations of the same office can differ.
    const OfficerAbilityType trait = Chance(50) ? OfficerAbilityType::HpIllness : OfficerAbilityType::MoodDepressive;
    return Signed(OfficerQuitOfficeNotesHelper::Get(Holder(office, trait)), office);
}

std::optional<HallNote> OfEvent(const EventKind &kind) {
    // A repayment needs a loan to speak of, so it goes through the hook with AnyLoan(); other
    // kinds make their own note.
    return kind.type == EventType::DebitPayBack ? memorialHooks.createDebtNote(AnyLoan()) : kind.CreateNote();
}

std::vector<StagedMemorial> All() {
    std::vector<StagedMemorial> all;
    // Each factory refers to its kind instead of copying it, so the kinds must live as long as the
    // list.
    for (const EventKind &kind : EventKind::All()) all.push_back({kind.name, [&kind] { return OfEvent(kind); }});
    for (Office &office : Office::All()) AddOffice(office, all);
    AddChancellor(all);
    return all;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::StagedMemorials
