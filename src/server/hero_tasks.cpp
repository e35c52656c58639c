// The hero's daily tasks and his seven-day challenge.
#include <algorithm>

#include "foundation/util/DayNumbers.h"
#include "server/endpoint.h"
#include "server/hero_campaign.h"
#include "server/hero_claims.h"
#include "server/hero_deeds.h"
#include "server/hero_tree.h"

namespace Orvane::Game::Lumbrell {

namespace {

using Hero::DayTaskType;
using Hero::HeroSevenDayTask;
using Hero::SevenTaskType;
using Hero::Task;

// How far the caller has come today with a kind of task.
int CountToday(Call &call, DayTaskType type) {
    const auto today = [&call](Deed deed) { return DeedsSince(call, deed, call.LocalDay()); };
    switch (type) {
    case DayTaskType::Login: return 1;
    case DayTaskType::UpgradeEquip: return today(Deed::UpgradePiece);
    case DayTaskType::Video: return VideosSince(call, call.LocalDay());
    case DayTaskType::Level: return today(Deed::PlayLevel);
    case DayTaskType::Chest: return today(Deed::OpenBox);
    case DayTaskType::Kill: return today(Deed::Kill);
    default: return 0;
    }
}

// How far the caller is along the two lines of the development tree.
Hero::HeroUser TreeIndexes(Call &call) {
    Hero::HeroData data;
    AddTree(call, data);
    return data.hero_data;
}

// How far the caller has come in all with a kind of task; what was done before the challenge counts too.
int CountEver(Call &call, SevenTaskType type) {
    Database &player = call.Player();
    switch (type) {
    case SevenTaskType::Login: return 1;
    case SevenTaskType::Level: return BestHeroLevel(call);
    case SevenTaskType::Evolve: return TreeIndexes(call).main_index;
    case SevenTaskType::SuperEvolve: return TreeIndexes(call).master_index;
    case SevenTaskType::Equipment:
        return int(player.Int("SELECT max(e.quality_type) FROM HeroEquipment e, HeroUser WHERE e.id > 0 AND e.id IN "
                              "(eqid_weapon, eqid_armour, eqid_helmet, eqid_cloak, eqid_fist, eqid_shoe)"));
    case SevenTaskType::EquipmentLv: return int(player.Int("SELECT max(lv) FROM HeroEquipment"));
    case SevenTaskType::Gold:
        return int(player.Int("SELECT min(total, ?) FROM EmpResource WHERE prop_type = ?", Call::Most,
                              BlockPropType::MainGold));
    case SevenTaskType::Kill: return DeedsSince(call, Deed::Kill, 0);
    case SevenTaskType::Box: return DeedsSince(call, Deed::OpenBox, 0);
    case SevenTaskType::Video: return VideosSince(call, 0);
    default: return 0;
    }
}

// Gives a task its count, which ends at its target, and its status.
void Settle(Task &task, int count, bool isClaimed) {
    task.status = isClaimed ? Task::Claimed : Task::Running;
    task.Count(isClaimed ? task.done_num : std::min(count, task.done_num));
}

// Claims the task that the call names, if it is done.
void ClaimTask(Call &call, auto &tasks, ClaimKind kind, int round) {
    const auto task = std::ranges::find(tasks, call.Int("id", 1), &Task::id);
    Require(task != tasks.end(), "没有这项任务！");
    Require(task->status != Task::Claimed, "已领取！");
    Require(task->status == Task::Done, "任务尚未完成！");
    Claim{kind, task->id, round}.Take(call);
    task->status = Task::Claimed;
}

// Claims a daily task's points.
Hero::DayTask ReceiveDayTask(Call &call) {
    Hero::DayTask reply = DayTasksOf(call);
    ClaimTask(call, reply.day_tasks, ClaimKind::DayTask, call.LocalDay());
    return reply;
}
const AddEndpoint getDayTasks("activity/get_hero_day_tasks", "", DayTasksOf);
const AddEndpoint receiveDayTask("activity/receive_hero_day_task", "id", ReceiveDayTask);

// The challenge, with its day counted from 0.
Hero::HeroSevenDayTaskInfo GetChallenge(Call &call) {
    Hero::HeroSevenDayTaskInfo reply = ChallengeOf(call);
    --reply.day;
    return reply;
}
const AddEndpoint getChallenge("hero_seven_day_challenges/get_lists", "", GetChallenge);

// Claims a task of the challenge; the device adds its gold.
Hero::HeroSevenDayTaskInfo ReceiveChallenge(Call &call) {
    Hero::HeroSevenDayTaskInfo reply = ChallengeOf(call);
    ClaimTask(call, reply.lists, ClaimKind::SevenDayTask, 0);
    return reply;
}
const AddEndpoint receiveChallenge("hero_seven_day_challenges/receive", "id", ReceiveChallenge);

}  // namespace

Hero::DayTask DayTasksOf(Call &call) {
    Require(call.user.active_today_task_at > 0, "每日任务尚未解锁！");
    Hero::DayTask reply;
    reply.day_tasks = call.Shipped().List<Hero::HeroDayTask>("SELECT * FROM HeroDayTask ORDER BY id");
    for (Hero::HeroDayTask &task : reply.day_tasks)
        Settle(task, CountToday(call, task.type), Claim{ClaimKind::DayTask, task.id, call.LocalDay()}.Amount(call) > 0);
    return reply;
}

Hero::HeroSevenDayTaskInfo ChallengeOf(Call &call) {
    Require(call.user.active_seven_task_at > 0, "七天挑战尚未解锁！");
    Hero::HeroSevenDayTaskInfo reply;
    reply.day = 1 + std::max(0, call.LocalDay() - TimeHelper::LocalDayAt(call.user.active_seven_task_at));
    Require(reply.day <= HeroSevenDayTask::Days, "七天挑战已经结束！");
    reply.lists = call.Shipped().List<HeroSevenDayTask>("SELECT * FROM HeroSevenDayTask ORDER BY id");
    for (HeroSevenDayTask &task : reply.lists) {
        // The player's row remembers a claim from before this server's file was lost.
        const bool isClaimed =
            Claim{ClaimKind::SevenDayTask, task.id}.Amount(call) > 0 ||
            call.Player().Int("SELECT status FROM HeroSevenDayTask WHERE id = ?", task.id) == Task::Claimed;
        Settle(task, task.day <= reply.day ? CountEver(call, task.task_type) : 0, isClaimed);
    }
    return reply;
}

}  // namespace Orvane::Game::Lumbrell
