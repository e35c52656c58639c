// Notices that need no answer: loans, pay, fallen cities, the outcome of wars.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "data/modes/CourtTypes.h"
#include "empire/records/HallNote.h"
#include "empire/records/RecordTypes.h"
#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class HallMessage {
public:
    int64_t id = 0;
    int message_id = 0;
    MessageType type{};
    NoteType note_type{};
    EventType event_type{};
    BlockOfficerType officer{};
    TaskType task_type{};
    // The heading and the text.
    std::string info, note;
    int day = 0, play_d = 0, month = 0, play_m = 0;
    std::string opt1, opt2;
    OptionType opt1_type{}, opt2_type{};
    // -1 unread, 1 read.
    int status = -1;
    int readed_at = 0, created_at = 0, updated_at = 0;

    // No column.
    NoteShowType show_type{};

    FIELDS(id, message_id, type, note_type, event_type, officer, task_type, info, note, day, play_d, month, play_m,
           opt1, opt2, opt1_type, opt2_type, status, readed_at, created_at, updated_at)
    KEY(message_id)
    INDEXED(status)

    // Counts the badge.
    static void Init() { GetUnreadNum(); }
    // Stores a text as a message of this month.
    static void Add(const std::string &msg);
    // Stores a memorial's texts as a message of this month.
    static void Add(const HallNote &note);
    // Stores a ready message, without counting the badge.
    static void Add(HallMessage &message);
    // All unread messages, oldest first; their number becomes the badge.
    static std::vector<HallMessage> GetUnreadMessages();
    // Counts the unread messages.
    static int GetUnreadNum();
    // The cached result of the last GetUnreadNum.
    static int UnreadNum();
    // The first message about an office.
    static std::optional<HallMessage> GetMessage(BlockOfficerType officer);
    // Marks a message as read.
    static void Readed(HallMessage &message);
    // Deletes every message.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
