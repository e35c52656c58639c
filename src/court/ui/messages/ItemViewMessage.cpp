/*
 * Fills a list with unread messages and opens the one that is tapped; LoadData keeps the record
 * that OnClick hands on.
 */
#include "court/ui/messages/ItemViewMessage.h"

#include "court/ui/kit/Stats.h"
#include "court/ui/messages/MessageInfoController.h"
#include "empire/records/ZurezaDeruHelper.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(ItemViewMessage, "ZurezaDeru.ItemViewMessage");

int ItemViewMessage::ListUnread(const Ref<ListView> &list) {
    // A status below 0 marks a message as unread. Rows go by status first, and by number within
    // the same status.
    list->Query<ItemViewMessage, HallMessage>("HallMessage WHERE status < 0", "status, message_id");
    return HallMessage::GetUnreadNum();
}

void ItemViewMessage::LoadData(const HallMessage &message) {
    constexpr int ShownCharacters = 26;
    note = message;
    tx_name->text = ZurezaDeruHelper::GetMessageType(note.type);
    // Cut to 26 characters, while note keeps the full text.
    tx_info->text = Stats::Shortened(note.note, ShownCharacters);
    tx_time->text = TimeHelper::ToDateTime(note.created_at);
    tx_num->text = Stats::Number(note.message_id);
}

void ItemViewMessage::OnClick() { MessageInfoController::Get()->Show(note); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
