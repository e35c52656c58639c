/*
 * Makes the single manager under the canvas and lets it run a routine that holds back a version
 * offer, looking every half second, until no dialog is open.
 */
#include "app/platform/AppVersionManager.h"

#include "app/platform/AppVersionController.h"
#include "engine/game.h"
#include "foundation/ui/BaseDialogController.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(AppVersionManager);

namespace {

// "check_version" in a play script.
const ScriptCommandEntry command("check_version", [](const std::vector<std::string> &) { AppConfig::CheckData(); });

// Offers a version as soon as no dialog is open.
Routine ShowWhenFree(Ref<AppVersionManager> manager, AppVersion app) {
    while (BaseDialogController::IsDialogShowed()) co_await 0.5f;
    manager->SetActive(true);
    AppVersionController::Get()->DisplayShow(app);
}

}  // namespace

Ref<AppVersionManager> AppVersionManager::Get() {
    if (instance) return instance;
    instance = Make<AppVersionManager>("AppVersionManager", Find("Canvas"));
    while (instance && instance->object->ChildCount() > 0) instance->object->Child(0)->SetParent({});
    return instance;
}

// Without a manager the offer is dropped, so Get must have run or the component been created
// before. The routine takes its own copy of the version, as it outlasts this call.
void AppVersionManager::ShowNewVer(const AppVersion &app) {
    if (instance) instance->Run(ShowWhenFree(instance, app));
}

}  // namespace Orvane::Game::Lumbrell
