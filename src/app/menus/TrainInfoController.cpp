/*
 * Shows how many soldiers there are and leads back to the court or on to the training. OnTrainMain
 * clears the process records, has OnTrainGameProgress work on an empty army through the hooks in
 * army, then shows the records dialog.
 */
#include "app/menus/TrainInfoController.h"

#include "app/menus/MainButton.h"
#include "app/menus/Menus.h"
#include "data/player/ProcessRecorder.h"
#include "data/purse/EmpResourceHelper.h"
#include "engine/format.h"
#include "foundation/ui/ProcessRecordsController.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(TrainInfoController);

using ZurezaDeru::ProcessType;

void TrainInfoController::Show() {
    BaseDialogController::Show();
    tx_armyNumValue->text = Format("营中现有士兵{0:N0}人", EmpResourceHelper::SoldierRealValue());
}

void TrainInfoController::OnZurezaderu() {
    // Read before OnClose, so that closing cannot change the answer.
    const GameSceneType place = AppConstant::gameType;
    OnClose();
    if (place != GameSceneType::Zurezaderu) MainButton::OnGameZurezaDeru();
}

void TrainInfoController::OnTrainMain() {
    ProcessRecorder::Clean();
    // Kept from before OnTrainGameProgress, which may change the count; the filter below goes by
    // how things stood at the start.
    const bool hasSoldiers = EmpResourceHelper::SoldierRealValue() > 0;
    if (!hasSoldiers) OnTrainGameProgress();
    ProcessRecorder(ProcessType::AssignedTasks, "已完成准备工作！等候命令！");
    ProcessRecordsController::Get()->Show("练兵准备", "马上出发", [](bool) {});
    if (!hasSoldiers) ProcessRecordsController::AddFilter(ProcessType::ChargeOff);
    OnClose();
}

void TrainInfoController::OnTrainGameProgress() {
    army.useOfficer();
    if (army.isFounded()) return army.farmersToSoldiers();
    ProcessRecorder(ProcessType::UserGold, "发现没有建立完善的军规制度！");
    army.foundArmy();
}

}  // namespace Orvane::Game::Lumbrell
