/*
 * Offers one way to more grain and passes a click on to FoodIncreaseController, which carries the
 * measure out.
 */
#include "court/ui/crisis/FoodIncreaseButton.h"

#include "court/ui/crisis/FoodIncreaseController.h"
#include "court/ui/crisis/Measures.h"
#include "data/player/ProcessRecorder.h"
#include "empire/sim/LogicLandController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(FoodIncreaseButton, "ZurezaDeru.FoodIncreaseButton");

void FoodIncreaseButton::LoadData(const FoodIncreaseData &option) {
    data = option;
    // Here the army's duty stands for the march, whose own dialog names its price.
    const bool isMarch = data.type == OfficerTaskType::GongTaiweiTaskFoundArmy;
    // The lambda holds copies of both values, so a later change to data does not alter its price.
    Offer(data.name, data.info, [isMarch, type = data.type] { return isMarch ? Price() : Measures::PriceOf(type); });
}

void FoodIncreaseButton::FoodHandle(OfficerTaskType type) {
    ProcessRecorder::Clean();
    FoodIncreaseController::Get()->OnMeasure(int(type));
    // This comes after the measure, so that the harvest is worked out with its effects.
    LogicLandController::Init(false);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
