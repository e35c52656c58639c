/*
 * Stores messages to the player and keeps the number of unread ones in the court state. Texts and
 * notes go through Post, which adds the game date, lets the last Add overload store the row and
 * then recounts. Status -1 means unread until Readed sets it to 1.
 */
#include "empire/records/HallMessage.h"

#include "data/player/EmpUser.h"
#include "empire/Db.h"
#include "empire/records/CourtState.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

RECORD(HallMessage);

namespace {

// Dates a message, stores it and counts the badge.
void Post(HallMessage message) {
    message.day = EmpUser::Day();
    message.month = EmpUser::Month();
    HallMessage::Add(message);
    HallMessage::GetUnreadNum();
}

}  // namespace

void HallMessage::Add(const std::string &msg) { Post({.note = msg}); }

void HallMessage::Add(const HallNote &note) {
    Post({.note_type = note.type, .event_type = note.event_type, .info = note.info, .note = note.note});
}

// The caller's object is changed as well. Called directly, this sets no game date and does not
// recount; Post does both around it.
void HallMessage::Add(HallMessage &message) {
    message.created_at = TimeHelper::GetTimeStamp10();
    message.status = -1;
    Db().Insert(message);
}

std::vector<HallMessage> HallMessage::GetUnreadMessages() {
    auto messages = Db().List<HallMessage>("SELECT * FROM HallMessage WHERE status < 0 ORDER BY message_id");
    // The list holds just the unread rows, so its size serves as the count without a second query.
    // Fetching them does not mark them as read.
    Court().unreadMessageNum = int(messages.size());
    return messages;
}

int HallMessage::GetUnreadNum() {
    return Court().unreadMessageNum = int(Db().Int("SELECT count(*) FROM HallMessage WHERE status < 0"));
}

int HallMessage::UnreadNum() { return Court().unreadMessageNum; }

std::optional<HallMessage> HallMessage::GetMessage(BlockOfficerType officer) {
    return Db().First<HallMessage>("SELECT * FROM HallMessage WHERE officer = ?", officer);
}

void HallMessage::Readed(HallMessage &message) {
    message.status = 1;
    message.readed_at = TimeHelper::GetTimeStamp10();
    Db().Update(message);
    // The count reads the table, so it has to follow the update to leave this message out.
    GetUnreadNum();
}

void HallMessage::Reset() { Db().Execute("DELETE FROM HallMessage"); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
