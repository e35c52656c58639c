#include "app/menus/MinerInfoController.h"

#include "app/GameMaster.h"
#include "app/menus/Menus.h"
#include "app/menus/UITeasing.h"
#include "engine/resources.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(MinerInfoController);

void MinerInfoController::Show() {
    BaseDialogController::Show();
    if (const Ref<UITeasing> speaker = UITeasing::Get()) speaker->Display(dialogs);
}

void MinerInfoController::OnClose2() {
    SetActive(false);
    Destroy(object);
}

void MinerInfoController::OnMine() {
    // The theme outlasts its scene, so only the scene tells whether a life is being played.
    if (Scenes::Current() == "LuckyMoneyMain") {
        if (!saveMoneyTheme()) return;
        AppConstant::gameSceneStatus = GameSceneStatus::ExecuteTask;
    }
    GameMaster::ToMinerMain();
}

}  // namespace Orvane::Game::Lumbrell
