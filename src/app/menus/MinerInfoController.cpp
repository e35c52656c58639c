#include "app/menus/MinerInfoController.h"

#include "app/GameMaster.h"
#include "app/menus/Menus.h"
#include "app/menus/UITeasing.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(MinerInfoController);

void MinerInfoController::Show() {
    BaseDialogController::Show();
    if (const Ref<UITeasing> speaker = UITeasing::Get()) speaker->Display(dialogs);
}

void MinerInfoController::OnClose() {
    BaseDialogController::OnClose();
    OnClose2();
}

void MinerInfoController::OnClose2() {
    SetActive(false);
    instance = {};
    Destroy(object);
}

void MinerInfoController::OnMine() {
    if (AppConstant::LuckyThemeType() == ThemeType::Money) {
        AppConstant::gameSceneStatus = GameSceneStatus::ExecuteTask;
        saveMoneyTheme();
    }
    GameMaster::ToMinerMain();
}

}  // namespace Orvane::Game::Lumbrell
