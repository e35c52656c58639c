/*
 * Keeps the daily tasks in their table, counts them without a server, and fetches or claims them
 * with one. GetTaskModel chooses the path: locally GetLocalTasks renews rows of an earlier play
 * day and then lets DisplayLocal count, while a reply's list is handed on as it came. A claim goes
 * through taskDeal, where BookTask saves the row.
 */
#include "hero/daily/HeroDayTask.h"

#include "app/ads/Ad.h"
#include "data/DBController.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/TimeHelper.h"
#include "hero/campaign/BagHooks.h"
#include "hero/campaign/Deal.h"
#include "hero/daily/DayTaskController.h"
#include "hero/daily/HeroReward.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroUser.h"

namespace Orvane::Game::Lumbrell::Hero {

RECORD(HeroDayTask);

namespace {

// Saves a task as claimed; its points are the server's.
void BookTask(const HeroDayTask &task, const DayTask &) {
    // The terms are constant, so a copy takes the new status. It keeps now_num, which UpdateStatus
    // writes as well.
    HeroDayTask claimed = task;
    claimed.status = Task::Claimed;
    HeroDayTask::UpdateStatus(claimed);
}
const Deal<HeroDayTask, DayTask> taskDeal("day task", "activity/receive_hero_day_task", BookTask);

}  // namespace

std::vector<HeroDayTask> HeroDayTask::GetHeroTasks() {
    return DBController::DB().List<HeroDayTask>("SELECT * FROM HeroDayTask ORDER BY id");
}

void HeroDayTask::InitAllData() {
    // The comparison with Login gives 1 or 0, so the Login row begins with count 1 and status 1
    // and the others with 0 and 0. Rows of type Empty lie below Login and stay untouched.
    DBController::DB().Execute("UPDATE HeroDayTask SET play_d = ?1, updated_at = ?1, now_num = (type = ?2), status = "
                               "(type = ?2) WHERE type >= ?2",
                               TimeHelper::PlayDay(), DayTaskType::Login);
}

// The count is overwritten together with the status, so the row passed in must hold the count that
// is to stay.
void HeroDayTask::UpdateStatus(const HeroDayTask &row) {
    DBController::DB().Execute("UPDATE HeroDayTask SET status = ?, now_num = ? WHERE id = ?", row.status, row.now_num,
                               row.id);
}

void HeroDayTask::UpdatePlayDay(const HeroDayTask &row) {
    DBController::DB().Execute("UPDATE HeroDayTask SET play_d = ? WHERE id = ?", TimeHelper::PlayDay(), row.id);
}

void HeroDayTask::Insert(HeroDayTask &row) { DBController::DB().Insert(row); }

void HeroDayTask::DisplayLocal() {
    // Login hands in its full target. UpgradeEquip does so once the equipment check for the play
    // day holds, and otherwise keeps its count; the other types bring a fresh tally.
    switch (type) {
    case DayTaskType::Login: return Count(done_num);
    case DayTaskType::UpgradeEquip: return Count(HeroEquipment::GetEquipmentForPlayDay() ? done_num : now_num);
    case DayTaskType::Video: return Count(int(Ad::GetDayAdForPlayDay().size()));
    case DayTaskType::Level: return Count(int(HeroLevel::GetHeroForPlayDay().size()));
    case DayTaskType::Chest: return Count(BagHooks::boxesOpenedToday());
    case DayTaskType::Kill: return Count(HeroUser::Killed());
    case DayTaskType::Empty: return;
    }
}

void DayTask::SetCache(const Tasks &list) { DayTaskController::Get()->Display(list); }

DayTask::Tasks DayTask::GetLocalTasks() {
    Tasks tasks = HeroDayTask::GetHeroTasks();
    // The first row's play day stands for the list, because InitAllData stamps its rows in one
    // statement. That changes only the table, so the rows must be read again.
    if (!tasks.empty() && tasks.front().play_d != TimeHelper::PlayDay()) {
        HeroDayTask::InitAllData();
        tasks = HeroDayTask::GetHeroTasks();
    }
    // Counting comes after the renewal, which would otherwise put back the old counts, and it
    // changes only this copy.
    for (HeroDayTask &task : tasks) task.DisplayLocal();
    return tasks;
}

void DayTask::GetTaskModel(std::function<void(const Tasks &)> callback, bool isQuiet) {
    if (AppConfig::IsLocal) {
        // An empty table calls nobody; otherwise the callback runs before this method returns.
        if (const Tasks tasks = GetLocalTasks(); !tasks.empty()) callback(tasks);
        return;
    }
    AskServer<DayTask>({.api = "activity/get_hero_day_tasks",
                        .mode = isQuiet ? Asking::Quietly : Asking::Openly,
                        .book = [callback](DayTask &reply) { callback(reply.day_tasks); }});
}

void DayTask::ReceiveHeroDayTask(const HeroDayTask &task, std::function<void(const DayTask &)> callback) {
    taskDeal.Ask({.terms = task, .fields = Form({{"id", task.id}}), .done = std::move(callback)});
}

void DayTask::ReceiveHeroReward(const std::vector<HeroReward> &models, std::function<void(DayTask &)> callback) {
    HttpFields fields = Form();
    fields.emplace_back("ids", JoinedIds(models));
    // RewardHelper::ReceiveHeroReward posts to the same address, but through a deal that credits
    // the goods. Whoever calls this one has to deal with the reply alone.
    AskServer<DayTask>({.api = "activity/receive_hero_reward", .fields = fields, .book = std::move(callback)});
}

}  // namespace Orvane::Game::Lumbrell::Hero
