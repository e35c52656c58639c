/*
 * Shows the version and leads to the Login scene by one of three ways: after the first frame, at
 * the end of a splash ad, or after a fixed wait.
 */
#include "app/start/SplashController.h"

#include "data/player/EmpUser.h"
#include "engine/format.h"
#include "engine/resources.h"
#include "foundation/ui/Loading.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(SplashController);

void SplashController::FirstFrame() {
    // In debug mode the label keeps its text and the database is not opened early.
    if (!AppConfig::IsDebug()) {
        txt_version->text = Format("版本号{0}", AppConstant::AppVersion());
        // Opens the database before the start screen needs it.
        EmpUser::IsAgreePolicyInfo();
    }
    After(0, [] { Scenes::Load("Login"); });
}

void SplashController::HideSplash() {
    Loading::Hide();
    Scenes::Load("Login");
}

Routine SplashController::WaittingForLoadScene() {
    co_await 8;
    Scenes::Load("Login");
}

}  // namespace Orvane::Game::Lumbrell
