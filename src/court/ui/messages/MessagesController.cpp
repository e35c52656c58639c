/*
 * Opens the list of unread messages and refills it on each opening. ItemViewMessage does the
 * query, and its count is passed on to callers that decide by it.
 */
#include "court/ui/messages/MessagesController.h"

#include "court/ui/messages/ItemViewMessage.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(MessagesController, "ZurezaDeru.MessagesController");

void MessagesController::Show() {
    BaseDialogController::Show();
    GetMessagesData();
}

int MessagesController::GetMessagesData() { return ItemViewMessage::ListUnread(list); }

int MessagesController::ShowMessages() {
    SetActive(true);
    return GetMessagesData();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
