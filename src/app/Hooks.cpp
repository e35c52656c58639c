// How the application answers the folders below it, and the menu actions that belong to no mode.
#include "app/ads/Ad.h"
#include "app/menus/MainButton.h"
#include "app/menus/Menus.h"
#include "app/menus/MinerInfoController.h"
#include "app/menus/MoreGamesController.h"
#include "app/menus/TrainInfoController.h"
#include "app/platform/AppVersionManager.h"
#include "app/platform/LocalServer.h"
#include "app/platform/Platform.h"
#include "app/start/LoginController.h"
#include "app/start/LoginHelper.h"
#include "engine/pages.h"
#include "foundation/net/HttpHelper.h"
#include "foundation/ui/EmpResourceInfoController.h"
#include "foundation/ui/ToastEx.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell {

FILL(AppConfig::checkVersion, AppVersionManager::CheckAppVersion);
FILL(BaseHttpHelper::unanswered, LocalServer::Revive);
FILL(onPageNotOpened, [](const std::string &address) {
    // The player has to read the address and type it in by hand, so this stays for 8 seconds where
    // the toasts about ads take 2.
    constexpr float SecondsToRead = 8;
    ToastEx::Show("<size=28>无法打开浏览器，请自行访问：\n" + address + "</size>", SecondsToRead);
});
FILL(Utils::sdkLevelSource, Platform::SystemLevel);
FILL(HttpUserHelper::invitationCode, [] {
    // GetInvCode returns nothing that is used here; its result is read from inv_code, so it has to
    // run first.
    LoginHelper::GetInvCode();
    return LoginHelper::inv_code;
});
// A failed fetch leaves this false, because CheckAd sets the flag only when the list has arrived.
FILL(StartSteps::adCodesDone, [] { return AdCode::isCheckAd; });
// CheckAd answers with true or false, so the start step hears of a failed fetch too.
FILL(StartSteps::getAdCodes, [](StartStep::Answered answered) { AdCode::CheckAd(std::move(answered)); });

// The lambda calls Get() when the action runs, not when it is registered. The name is plain text
// and has to match what the menus ask for.
MENU_ACTION("EmpResourceInfoController", [] { EmpResourceInfoController::Get()->Show(); });
MENU_ACTION("EmpResourceInfoController.ShowInfo", [] { EmpResourceInfoController::Get()->ShowInfo(); });
MENU_ACTION("MinerInfoController", [] { MinerInfoController::Get()->Show(); });
MENU_ACTION("MoreGamesController", [] { MoreGamesController::Get()->Show(); });
MENU_ACTION("OnGameFishing", MenuActions::OnGameFishing);
// The LoginController handlers are static, so they are registered directly and need no controller
// to be looked up first.
MENU_ACTION("OnGameLuckyModern", LoginController::OnGameLuckyModern);
MENU_ACTION("OnGameLuckyMoney", LoginController::OnGameLuckyMoney);
MENU_ACTION("OnGameSentence", LoginController::OnGameSentence);
MENU_ACTION("OnGameSheep", LoginController::OnGameSheep);
MENU_ACTION("OnGameXieHouYu", LoginController::OnGameXieHouYu);
MENU_ACTION("TrainInfoController", [] { TrainInfoController::Get()->Show(); });

}  // namespace Orvane::Game::Lumbrell
