/*
 * Supplies the fixed titles and descriptions of tasks and leads from a task to its screen. Prop
 * texts and the enrolment dialog are passed on to other helpers.
 */
#include "empire/records/TaskInfoHelper.h"

#include <map>

#include "app/GameMaster.h"
#include "empire/CourtHooks.h"
#include "empire/army/DefencePropAbilityHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

TaskInfo TaskInfoHelper::GetTaskTypeName(TaskType type) {
    // Built once, at the first call, and then shared by later ones.
    static const std::map<TaskType, TaskInfo> infos = {
        {TaskType::IdiomChallenge, {"接龙挑战", "成语接龙，奖励多多"}},
        {TaskType::Defence, {"城市防御", "保护家园"}},
        {TaskType::Miner, {"采矿", "探寻收集宝物"}},
        {TaskType::Herbs, {"制药", "预防治疗瘟疫"}},
        {TaskType::DisasterRelief, {"赈灾济贫", "赈灾济贫"}},
        {TaskType::OfficerReward, {"封赏大臣", "提高大臣工作积极性"}},
        {TaskType::WeaponsFactory, {"武器工厂", "制造武器，装备士兵，资助友邦，贩卖武器赚钱"}},
        {TaskType::GatesFactory, {"建造城门", "建造城门，防御敌人"}},
        {TaskType::WorshipSystem, {"礼仪祭祀", "完善礼仪纪律，改善民风民气"}},
        {TaskType::HerbVirus, {"采集药材", "预防治疗瘟疫"}},
    };
    // A kind without an entry, such as Tax, gets an empty TaskInfo; `at` alone would throw.
    return infos.contains(type) ? infos.at(type) : TaskInfo{};
}

std::string TaskInfoHelper::GetInfo(BlockPropType skillType) { return DefencePropAbilityHelper::GetInfo(skillType); }

void TaskInfoHelper::OnOfficer(BlockOfficerType blockOfficer) { dialogHooks.showEnroll(blockOfficer); }

void TaskInfoHelper::OnItemViewTaskHelper(TaskType type) {
    // Other kinds do nothing here.
    if (type == TaskType::IdiomChallenge) GameMaster::ToChallengeMain();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
