/*
 * Signs a player in as a guest or directly; both ways end in Enter, which notes the play day and
 * closes.
 */
#include "app/start/LoginDialogController.h"

#include "app/GameMaster.h"
#include "app/start/LoginController.h"
#include "data/player/EmpUser.h"
#include "foundation/net/HttpHelper.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(LoginDialogController);

void LoginDialogController::OnGuest() {
    HttpUserHelper::UserRegisterOrLogin([self = Ref(this)](bool, const std::string &) {
        // The dialog may be gone when the server answers, hence the test.
        if (self) self->Enter();
    });
}

void LoginDialogController::Enter() {
    EmpUser::Data().play_d = TimeHelper::PlayDay();
    EmpUser::Update();
    LoginController::Show();
    OnClose();
}

void LoginDialogController::OnPlay() { GameMaster::ToGoldHall(); }

}  // namespace Orvane::Game::Lumbrell
