#include "court/ui/crisis/FoodIncreaseButton.h"

#include "court/ui/crisis/FoodIncreaseController.h"
#include "data/player/ProcessRecorder.h"
#include "empire/sim/LogicLandController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(FoodIncreaseButton, "ZurezaDeru.FoodIncreaseButton");

void FoodIncreaseButton::LoadData(const FoodIncreaseData &option) {
    data = option;
    tx_name->text = data.name;
    tx_info->text = data.info;
}

void FoodIncreaseButton::FoodHandle(OfficerTaskType type) {
    ProcessRecorder::Clean();
    FoodIncreaseController::Get()->OnMeasure(int(type));
    LogicLandController::Init(false);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
