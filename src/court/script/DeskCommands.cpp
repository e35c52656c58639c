// The commands with which play scripts give the desk something to do.
//
//     hold_stock MainGold 5000           sets what the empire holds of a kind
//     post_task Policy PolicyBizCanal    puts a task on top of the board, with its policy or its officer
//     ask_relief 300000 20000            files a request for grain and gold
//     shelve_memorials                   from now on memorials go to the desk unread, instead of opening
//     raise_alarm                        starts the smallest revolt that is warned of
#include <string>
#include <vector>

#include "court/SceneHooks.h"
#include "data/modes/CourtTypes.h"
#include "data/purse/BlockPropType.h"
#include "data/purse/EmpResource.h"
#include "empire/records/BaseTask.h"
#include "empire/records/HallDisaster.h"
#include "empire/records/HallTask.h"
#include "empire/records/OfficerOrder.h"
#include "empire/sim/LogicPopularFeelingController.h"
#include "engine/game.h"
#include "engine/parse.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

using Words = std::vector<std::string>;

// Sets a stock.
void HoldStock(const Words &words) {
    EmpResource row = EmpResource::Get(EnumValue<BlockPropType>(words.at(0)).value()).value();
    row.num = ParseNumber<float>(words.at(1)).value();
    EmpResource::Update(row);
}

// Opens a row of the board.
void PostTask(const Words &words) {
    HallTask row = HallTask::GetTaskByTaskType(EnumValue<TaskType>(words.at(0)).value()).value();
    const auto officer = [&words] { return EnumValue<BlockOfficerType>(words.at(1)).value(); };
    if (row.task_type == TaskType::OfficerReward) HallTaskOfficerReward::Add(officer());
    else if (row.task_type == TaskType::OfficerImpeach) HallTaskOfficerImpeach::Add(officer(), ImpeachType{});
    else if (words.size() > 1) row.officer_task_type = EnumValue<OfficerTaskType>(words[1]).value();
    row.open = 1;
    row.status = BaseTask::Waiting;
    row.seq = HallTask::GetMaxSeq() + 1;
    HallTask::Update(row);
}

// Files a flood.
void AskRelief(const Words &words) {
    HallDisaster::Add({.event_type = EventType::NaturalFloods,
                       .gold = ParseNumber<float>(words.at(1)).value(),
                       .food = ParseNumber<float>(words.at(0)).value(),
                       .name = "黄河决堤",
                       .note = "连日暴雨，黄河决堤，三郡田舍尽没，灾民流离失所，恳请陛下拨粮拨款。"});
}

// Starts a revolt.
void RaiseAlarm(const Words &) { LogicPopularFeelingController::AddInsurgency(4, "暴民", MobType{}); }

// Keeps memorials from opening.
void ShelveMemorials(const Words &) { screenHooks.showNote.Clear(); }

const ScriptCommandEntry commands[] = {{"raise_alarm", RaiseAlarm},
                                       {"shelve_memorials", ShelveMemorials},
                                       {"hold_stock", HoldStock},
                                       {"post_task", PostTask},
                                       {"ask_relief", AskRelief}};

}  // namespace

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
