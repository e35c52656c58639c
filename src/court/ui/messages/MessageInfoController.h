// One message, to be read.
#pragma once

#include "court/ui/kit/CourtDialog.h"
#include "empire/records/HallMessage.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class MessageInfoController : public CourtDialog<MessageInfoController> {
public:
    static constexpr std::string_view Template = "MessageInfoController";

    // Shows a message, which counts as read from now on.
    void Show(const HallMessage &message);
    // Goes back to the list, or to the hall after the last message. Both buttons do the same.
    void Onopt(int index);
    // Closes it; a list below no longer shows the message.
    void OnClose() override;
    // Alias of OnClose.
    void OnProgress() { OnClose(); }

    Ref<Text> tx_officer, tx_note, tx_opt1, tx_opt2;
    Ref<Object> btn_opt1, btn_opt2, closeObj;
    HallMessage note;

    MORE_FIELDS(BaseDialogController, tx_officer, tx_note, tx_opt1, tx_opt2, btn_opt1, btn_opt2, closeObj)
    METHODS(OnClose, Onopt, OnProgress)

private:
    using BaseDialogController::Show;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
