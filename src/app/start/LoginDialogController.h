// Two ways to sign in.
#pragma once

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell {

class LoginDialogController : public Dialog<LoginDialogController> {
public:
    static constexpr std::string_view Template = "LoginDialogController";

    // Nothing stands still behind it.
    void Show() override { SetActive(true); }
    void FirstFrame() override {}
    // As a guest of the server; the dialog goes whatever the server says.
    void OnGuest();
    // Without asking the server.
    void OnWx() { Enter(); }
    // Closes the dialog.
    void OnProgress() { OnClose(); }
    // Goes to the court.
    void OnPlay();
    void Display(int) {}

    Ref<Text> tx_title, tx_info;
    Ref<Object> content;

    MORE_FIELDS(BaseDialogController, tx_title, tx_info, content)
    MORE_METHODS(BaseDialogController, OnGuest, OnWx, OnProgress, OnPlay)

private:
    // Notes the play day and closes.
    void Enter();
};

}  // namespace Orvane::Game::Lumbrell
