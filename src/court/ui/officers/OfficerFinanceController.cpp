/*
 * Hires for one fixed office, where a shortage of gold is announced but does not stop the base
 * class's hire.
 */
#include "court/ui/officers/OfficerFinanceController.h"

#include "court/events/Answering.h"
#include "data/purse/EmpResource.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(OfficerFinanceController, "ZurezaDeru.OfficerFinanceController");

void OfficerFinanceController::OnGold() {
    if (Fee() > EmpResource::GoldRealValue()) Announce("当前黄金不足！");
    Appointment::OnGold();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
