/*
 * Builds the memorials with which officers recommend candidates, resign, take the throne or
 * impeach, and carries out the answers to recommendations. A memorial starts from a random
 * template of a named list, whose placeholders are filled with drawn names. The three kinds of
 * recommendation share one builder, which stores the vacant office, the ability and the origin in
 * the note. `OnReply` later seats the candidate from just these fields, so they must stay
 * unchanged until the answer. The note's `officer_type`, which names the recommender, is not set
 * by the builder and must be filled in before the reply.
 */
#include "court/offices/Personnel.h"

#include <string>
#include <string_view>
#include <vector>

#include "court/events/CourtTexts.h"
#include "empire/records/HallOfficerHistory.h"
#include "empire/records/OfficerHelper.h"
#include "empire/records/OfficerTypes.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/util/CallIfThere.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

// Where a candidate comes from, as a memorial's `flag` and an officer's store it.
constexpr int Relative = 1, Talent = 2, Applicant = 3;
constexpr int GiftedPercent = 20;

// Builds the templates of a list, with their random regions.
std::vector<HallNote> Templates(std::string_view list) {
    std::vector<HallNote> notes = CourtTexts::Notes(list, BlockOfficerType::BingShouWei);
    // Names are drawn anew for each template. The recommendations keep their list in a static, so
    // their regions are drawn once per run of the program; resignations and usurpations call this
    // each time and get new ones.
    for (HallNote &note : notes) note.note = CourtTexts::Fill(note.note, CourtTexts::RandomNames());
    return notes;
}

// A new memorial with the buttons and the duration of a template, and its text filled.
HallNote FromTemplate(const HallNote &source, const Names &names) {
    // Starts from an empty note, so other fields of the template, such as its gains or its title,
    // do not carry over. Callers set what they need afterwards.
    HallNote note;
    note.note = CourtTexts::Fill(source.note, names);
    note.duration = source.duration;
    for (int index = 0; index < OptionCount; ++index)
        SetOption(note, index, OptionLabel(source, index), OptionOf(source, index));
    return note;
}

// The recommendation of a candidate with a random ability.
HallNote Recommendation(const std::vector<HallNote> &templates, BlockOfficerType vacant, Names names, int flag) {
    // `names` is taken by value because the title of the vacant office is added to it here; the
    // text and the subtitle then use the same title.
    names["$officer"] = OfficerHelper::GetOfficerFullName(vacant);
    HallNote note = FromTemplate(Random::Pick(templates), names);
    note.sub_title = Format("{0}缺位", names["$officer"]);
    note.type = NoteType::AppointedOfficer;
    note.officer_target = vacant;
    // The ability falls into one of two bands: one candidate in five is drawn from 60 to 99, the
    // others from 0 to 59.
    note.able = float(Chance(GiftedPercent) ? Between(60, 99) : Between(0, 59));
    note.flag = flag;
    return note;
}

// Seats the candidate of a recommendation; false when the seat is held by now.
bool Appoint(const HallNote &note) {
    const std::string line = Format("任命{0}介绍的狗蛋为{1}", OfficerHelper::GetOfficerFullName(note.officer_type),
                                    OfficerHelper::GetOfficerFullName(note.officer_target));
    bool isSeated = false;
    // The result arrives through the callback, which writes to a local variable by reference. It
    // must therefore run before `OnCreateOfficer` returns; if it does not run at all, the
    // candidate counts as not seated.
    OfficerHelper::OnCreateOfficer(PlaceOfficerSourceType::Introduce, note.officer_target, note.able, note.flag,
                                   note.officer_type, line, [&isSeated](bool isDone) { isSeated = isDone; });
    return isSeated;
}

// Accepts one recommendation.
void Accept(const HallNote &note) {
    const bool isSeated = Appoint(note);
    Announce(isSeated ? "已完成！" : "当前职位已安排！");
    if (isSeated) HallOfficer::AddChild(note.officer_type, 1);
    // The agreement is recorded even when the seat was already taken; only the recommender's count
    // of children depends on success.
    HallOfficerHistory::Add(true, note.officer_type, OfficerActionType::ReportNoteAgree);
}

}  // namespace

HallNote OfficerJobNotesHelper::Get(BlockOfficerType officerType) {
    static const std::vector<HallNote> notes = Templates("relatives");
    // Drawn once and used twice, so that the name in the memorial's text matches the one in
    // `info`.
    const std::string name = OfficerHelper::PopulName(), near = OfficerHelper::Relative1();
    const std::string relative = Format("{0}的{1}{2}", near, OfficerHelper::Relative2(), name);
    const Names names = {{"$ability", OfficerHelper::PopulAbility()}, {"$relative", relative}, {"$name", name}};
    HallNote note = Recommendation(notes, officerType, names, Relative);
    note.info = relative;
    return note;
}

void OfficerJobNotesHelper::OnReply(BlockOfficerType officerType, OptionType optionType, HallNote &note,
                                    const Answered &callback) {
    if (optionType == OptionType::Agree) Accept(note);
    // Only the single answers mark the note here; the collective ones mark each waiting note
    // themselves.
    if (optionType == OptionType::Agree || optionType == OptionType::Disagree) HallNote::Readed(note);
    if (optionType == OptionType::AllAgree || optionType == OptionType::AllDisagree)
        AppointedOfficerAllAgree(officerType, note, optionType == OptionType::AllAgree);
    // The callback gets true for every answer, also when the candidate found the seat taken.
    CallIfThere(callback, true);
}

void OfficerJobNotesHelper::AppointedOfficerAllAgree(BlockOfficerType officerType, const HallNote &note, bool isAgree) {
    int count = 0;
    for (HallNote &waiting : HallNote::GetUnreadOfficerNotes(officerType)) {
        // Two waiting notes may name the same vacancy, and then the first one takes it. With three
        // notes, two of them for one office that is still free, agreeing can count 2 at most,
        // while refusing counts all 3.
        if (!isAgree || Appoint(waiting)) ++count;
        // Marked as read even if the candidate was not seated, so that no recommendation for a
        // filled seat stays in the queue.
        HallNote::Readed(waiting);
    }
    if (isAgree) HallOfficer::AddChild(note.officer_type, count);
    const OfficerActionType action =
        isAgree ? OfficerActionType::AppointedOfficerAgree : OfficerActionType::AppointedOfficerDisagree;
    HallOfficerHistory::Add(true, note.officer_type, action, "", count);
}

HallNote OfficerJobTalentNotesHelper::Get(BlockOfficerType officerType) {
    static const std::vector<HallNote> notes = Templates("talents");
    return Recommendation(notes, officerType, {{"$name", CourtTexts::Pick("talents.names")}}, Talent);
}

HallNote OfficerJobSelfNotesHelper::Get(BlockOfficerType officerType) {
    static const std::vector<HallNote> notes = Templates("applicants");
    return Recommendation(notes, officerType, {{"$name", CourtTexts::Pick("applicants.names")}}, Applicant);
}

std::optional<HallNote> OfficerQuitOfficeNotesHelper::Get(const HallOfficer &officer) {
    if (officer.ability_type == OfficerAbilityType::MoodDepressive)
        return GetNote(Random::Pick(Templates("moodNotes")));
    if (officer.ability_type == OfficerAbilityType::HpIllness) return GetNote(Random::Pick(Templates("hpNotes")));
    return {};
}

HallNote OfficerQuitOfficeNotesHelper::GetNote(const HallNote &note) {
    // Both placeholders are supplied whichever list the template comes from, so one function
    // serves gloom and illness alike.
    HallNote made = FromTemplate(note, {{"$mood", CourtTexts::Pick("moods")}, {"$hp", CourtTexts::Pick("hps")}});
    made.sub_title = "辞职报告";
    made.show_type = NoteShowType::Immediately;
    made.officer_task_type = OfficerTaskType::QuitOffice;
    return made;
}

HallNote OfficerUsurpEmperorNotesHelper::Get(const HallOfficer &officer) {
    if (officer.ability_type == OfficerAbilityType::AllyFormCliques) return GetAllyNote();
    return Random::Pick(Templates("resourcesNotes"));
}

// The first entry is used without a draw, so the list must not be empty. The note is returned by
// value, which copies it before the temporary list is gone.
HallNote OfficerUsurpEmperorNotesHelper::GetAllyNote() { return Templates("allyNote").front(); }

HallNote OffierToImpeachNotesHelper::Get(const HallOfficer &officer) {
    // Asks for the list under the officer's own office, not the fixed one that `Templates` uses,
    // and fills no regions.
    return Random::Pick(CourtTexts::Notes("impeachment", officer.officer_type));
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
