#include "app/platform/AntiAddictionController.h"

#include "app/platform/Platform.h"
#include "engine/game.h"
#include "foundation/net/BaseModel.h"
#include "foundation/ui/Timer.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/Settings.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(AntiAddictionController);

namespace {

// The player leaves, may not play now, or has played enough today.
void OnStatus(int code, const std::string &) {
    if (code == 1030 || code == 1050 || code == 9002) QuitGame();
}

}  // namespace

Ref<AntiAddictionController> AntiAddictionController::Get() {
    if (!instance) instance = Make<AntiAddictionController>("AntiAddictionController");
    return instance;
}

void AntiAddictionController::InitTap() {
    if (!AppConfig::IsDebug()) OnAntiAddiction();
}

void AntiAddictionController::OnAntiAddiction() {
    Platform::BeginPlayTimeGuard({Settings::Text("play_time_client"), false, OnStatus});
    Timer::Schedule(0.5f, [] { Platform::StartPlayTimeGuard(BaseModel::Getdno(), false); });
}

}  // namespace Orvane::Game::Lumbrell
