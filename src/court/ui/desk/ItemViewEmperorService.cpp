/*
 * Fills a list cell from one court message and keeps that message, so that a click can open it in
 * full in the message dialog.
 */
#include "court/ui/desk/ItemViewEmperorService.h"

#include "court/ui/kit/Stats.h"
#include "court/ui/messages/MessageInfoController.h"
#include "empire/records/ZurezaDeruHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(ItemViewEmperorService, "ZurezaDeru.ItemViewEmperorService");

void ItemViewEmperorService::LoadData(const HallMessage &message) {
    note = message;
    ShowSlip(ZurezaDeruHelper::GetMessageType(note.type), Stats::Shortened(note.note, LineLength), note.created_at);
    // The number on the cell is the message's id, not its place in the list.
    tx_num->text = Stats::Number(note.message_id);
}

void ItemViewEmperorService::OnClick() { MessageInfoController::Get()->Show(note); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
