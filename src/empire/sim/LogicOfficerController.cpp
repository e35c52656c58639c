/*
 * Announces a task for an office and makes sure that somebody is recruited for it: UseingOfficer
 * tells of the task first, then asks IsOfficer and starts the recruitment only for an empty seat.
 */
#include "empire/sim/LogicOfficerController.h"

#include <string>

#include "empire/records/HallOfficer.h"
#include "empire/records/Narration.h"
#include "empire/records/OfficerHelper.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicOfficerController {

void UseingOfficer(BlockOfficerType officerType) {
    const std::string title = OfficerHelper::GetOfficerFullName(officerType);
    Narrate(Format("正在给{0}分派任务！", title));
    if (IsOfficer(officerType)) return;
    Narrate(Format("发现{0}一职为空,启动招募流程！", title));
    OfficerHelper::AutoCreateOfficer(officerType);
}

// Looks the office up on each call, so a new appointment counts at once.
bool IsOfficer(BlockOfficerType officerType) { return HallOfficer::GetOfficer(officerType) != nullptr; }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicOfficerController
