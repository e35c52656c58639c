// The messages that the emperor has not read.
#pragma once

#include "court/ui/kit/CourtDialog.h"
#include "court/ui/kit/ListView.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class MessagesController : public CourtDialog<MessagesController> {
public:
    static constexpr std::string_view Template = "MessagesController";

    // Opens the list.
    void Show() override;
    // Fills the list anew and gives its length.
    int GetMessagesData();
    // Fills the list anew, and lets the dialog be seen without pausing the game.
    int ShowMessages();

    Ref<ListView> list;

    MORE_FIELDS(BaseDialogController, list)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
