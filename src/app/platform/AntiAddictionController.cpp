#include "app/platform/AntiAddictionController.h"

#include <algorithm>

#include "app/platform/Platform.h"
#include "engine/game.h"
#include "foundation/net/BaseModel.h"
#include "foundation/ui/Timer.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/Settings.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(AntiAddictionController);

namespace {

// The guard's codes for a player who leaves, may not play now, or has played enough today.
constexpr int EndingCodes[] = {1030, 1050, 9002};

// Ends the game when the guard says so.
void OnStatus(int code, const std::string &) {
    if (std::ranges::count(EndingCodes, code) > 0) QuitGame();
}

}  // namespace

void AntiAddictionController::InitTap() {
    if (!AppConfig::IsDebug()) OnAntiAddiction();
}

void AntiAddictionController::OnAntiAddiction() {
    Platform::BeginPlayTimeGuard({Settings::Text("play_time_client"), false, OnStatus});
    Timer::Schedule(0.5f, [] { Platform::StartPlayTimeGuard(BaseModel::Getdno(), false); });
}

}  // namespace Orvane::Game::Lumbrell
