// What the task list says about tasks and their prizes, and where its cells lead.
#pragma once

#include <string>

#include "data/modes/CourtTypes.h"
#include "data/purse/BlockPropType.h"
#include "empire/records/RecordTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

struct TaskInfo {
    std::string name, info, note;
};

namespace TaskInfoHelper {

// The name and the line of a kind of task; empty for kinds that have none.
TaskInfo GetTaskTypeName(TaskType type);
// Describes a skill, a unit or a piece of equipment.
std::string GetInfo(BlockPropType skillType);
// Opens the dialog that fills an office.
void OnOfficer(BlockOfficerType blockOfficer);
// Goes to the mode in which a task is done; only the idiom challenge has one.
void OnItemViewTaskHelper(TaskType type);
// The group of a kind of task: all are in the main one.
inline int GetGroupId(TaskType) { return int(TaskGroupType::Main); }

}  // namespace TaskInfoHelper

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
