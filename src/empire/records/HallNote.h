// Memorials: a text with up to four answers, and what is at stake.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "data/modes/CourtTypes.h"
#include "empire/records/RecordTypes.h"
#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class HallNote {
public:
    // The desk lists no more than this; newer ones wait their turn.
    static constexpr int ListLength = 30;

    // A memorial that nobody has signed yet.
    HallNote() = default;
    // A memorial of an office.
    explicit HallNote(BlockOfficerType officer) : officer_type(officer), duration(0) {}

    int64_t id = 0;
    // The key of the duty that an answer counts.
    std::string keys;
    int note_id = 0;
    NoteType type{};
    TaskType task_type{};
    OfficerTaskType officer_task_type{};
    EventType event_type{};
    FromType from_type{};
    // Who hands it in, and whom it is about.
    BlockOfficerType officer_type{}, officer_target{};
    IncomeType income{};
    int task_num = 0, day = 0;
    float rate = 0;
    std::string title, sub_title;
    float duration = 3;
    std::string place;
    int level = 0;
    // The states involved, separated by commas.
    std::string countrys;
    float mood = 0, able = 0, hp = 0;
    // What is at stake.
    float land = 0, gold = 0, food = 0;
    int popul = 0, book = 0, arrow = 0, treasure = 0, girl = 0, soldier = 0, guarder = 0;
    // Changes of the nation's figures when it is carried out.
    float civil = 0, pow = 0, biz = 0, hon = 0, st = 0, ap = 0;
    // The answers; one without a label is not offered.
    std::string opt1, opt2, opt3, opt4;
    OptionType opt1_type{}, opt2_type{}, opt3_type{}, opt4_type{};
    float opt1_rt = 0, opt2_rt = 0, opt3_rt = 0, opt4_rt = 0;
    // The matter's short name, the body, the closing advice, and a further text.
    std::string name, note, idea, info;
    int receipt = 0, play_at = 0, play_d = 0, flag = 0;
    // -1 unread, 1 answered.
    int status = -1;
    std::string data;
    int created_at = 0, updated_at = 0, readed_at = 0;

    // No column: a memorial that is read back has joined the pile.
    NoteShowType show_type{};

    FIELDS(id, keys, note_id, type, task_type, officer_task_type, event_type, from_type, officer_type, officer_target,
           income, task_num, day, rate, title, sub_title, duration, place, level, countrys, mood, able, hp, land, popul,
           gold, food, book, arrow, treasure, girl, soldier, guarder, civil, pow, biz, hon, st, ap, opt1, opt2, opt3,
           opt4, opt1_type, opt2_type, opt3_type, opt4_type, opt1_rt, opt2_rt, opt3_rt, opt4_rt, name, note, idea, info,
           receipt, play_at, play_d, flag, status, data, created_at, updated_at, readed_at)
    KEY(note_id)
    INDEXED(status)

    // Counts the unread memorials that the desk lists.
    static void Init() { GetUnreadNotes(); }
    // The oldest unread memorials; their number becomes the badge.
    static std::vector<HallNote> GetUnreadNotes();
    // The oldest answered memorials.
    static std::vector<HallNote> GetReadedNotes();
    // Counts all unread memorials; that number becomes the badge.
    static int GetUnreadNum();
    // The badge as it was last counted.
    static int UnreadNoteNum();
    // The first memorial of an office.
    static std::optional<HallNote> GetNote(BlockOfficerType officer_type);
    // Counts the impeachments of the emperor.
    static int GetImpeachNoteNum();
    // The unread recommendations.
    static std::vector<HallNote> GetAppointedOfficerNotes();
    // An office's unread recommendations; for no office, every unread memorial.
    static std::vector<HallNote> GetUnreadOfficerNotes(BlockOfficerType officerType);
    // Alias of GetUnreadOfficerNotes.
    static std::vector<HallNote> GetUnreadAppointedOfficerNotes(BlockOfficerType officerType) {
        return GetUnreadOfficerNotes(officerType);
    }

    // Stores a memorial as a new unread row, whose key it gets.
    static void Add(HallNote &note);
    // Stores a memorial that is only a text.
    static void Add(NoteType type, BlockOfficerType officer_type, BlockOfficerType target, const std::string &note);
    // Marks a memorial as answered, without counting the badge.
    static void Readed(HallNote &note);
    // Takes the resignations off the desk whose writers have left their office: an answer would hit the successor.
    static void WithdrawResignations();
    // Deletes every memorial.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
