/*
 * Shows one message and marks it as read, then leads back to the list or closes that too when
 * nothing unread is left.
 */
#include "court/ui/messages/MessageInfoController.h"

#include "court/ui/messages/MessagesController.h"
#include "empire/records/RecordTypes.h"
#include "empire/records/ZurezaDeruHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(MessageInfoController, "ZurezaDeru.MessageInfoController");

void MessageInfoController::Show(const HallMessage &message) {
    note = message;
    Show();
    // Marked on opening, so that the refills in Onopt and OnClose already leave it out.
    HallMessage::Readed(note);
    closeObj->SetActive(note.show_type != NoteShowType::Immediately);
    tx_officer->text = ZurezaDeruHelper::GetMessageTypeInfo(note.type);
    tx_note->text = note.note + "\n" + note.info;
    // A message without answers gets one button, so there is something to press.
    if (note.opt1.empty() && note.opt2.empty()) {
        note.opt1 = "朕知道了";
        note.opt1_type = OptionType::Empty;
    }
    tx_opt1->text = note.opt1;
    tx_opt2->text = note.opt2;
    btn_opt1->SetActive(!note.opt1.empty());
    btn_opt2->SetActive(!note.opt2.empty());
}

void MessageInfoController::Onopt(int) {
    const Ref<MessagesController> messages = MessagesController::Get();
    // ShowMessages refills the list and gives the count that decides whether it stays.
    if (messages->ShowMessages() == 0) messages->OnClose();
    OnClose();
}

void MessageInfoController::OnClose() {
    // Without an open list there is nothing to refill.
    if (const Ref<MessagesController> messages = MessagesController::Current()) messages->GetMessagesData();
    CourtDialog::OnClose();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
