/*
 * Fetches, counts and claims the challenge's tasks, with the server or, when AppConfig::IsLocal is
 * set, from the HeroSevenDayTask table. A server reply goes through NoteDay before the caller's
 * callback, so SevenDayTaskHelper already holds the chosen tab and the days left when a dialog
 * draws. Both ways of claiming share BookTask: the local one calls it directly and then fetches
 * the list again, the server one gives it to taskDeal.
 */
#include "hero/daily/HeroSevenDayTask.h"

#include <algorithm>

#include "app/ads/Ad.h"
#include "data/DBController.h"
#include "data/modes/SevenDayTaskHelper.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/TimeHelper.h"
#include "hero/campaign/BagHooks.h"
#include "hero/campaign/Deal.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroUser.h"

namespace Orvane::Game::Lumbrell::Hero {

RECORD(HeroSevenDayTask);

namespace {

// Notes the days that are left, and chooses today's tab unless the player has chosen one.
void NoteDay(int day) {
    if (SevenDayTaskHelper::select_day < 1) SevenDayTaskHelper::select_day = std::clamp(day, 1, HeroSevenDayTask::Days);
    // Expects a day counted from 1: day 3 leaves 7 - 3 = 4, and from day 7 on none are left.
    SevenDayTaskHelper::Settotal_day(std::max(HeroSevenDayTask::Days - day, 0));
}

// Counts a task about the worn weapon and armour, once both are there.
void CountWorn(HeroSevenDayTask &task) {
    const auto weapon = HeroUser::GetEquipment(BlockPropType::EquipmentWeaponStart);
    const auto armour = HeroUser::GetEquipment(BlockPropType::EquipmentArmourStart);
    if (task.status == Task::Claimed || !weapon || !armour) return;
    if (task.task_type == SevenTaskType::EquipmentLv) return task.Count(std::max(weapon->lv, armour->lv));
    // The comparison gives 0 or 1, which are also Running and Done, so one value serves as count
    // and status. With done_num 4, qualities 3 and 4 give 1: the better piece alone decides.
    task.now_num = task.status = int(std::max(weapon->quality_type, armour->quality_type)) >= task.done_num;
}

// Adds a task's gold, and saves it as claimed.
void BookTask(const HeroSevenDayTask &task, const HeroSevenDayTaskInfo &) {
    EmpResourceAddHelper::AddItem(BlockPropType::MainGold, float(task.prop_num));
    HeroSevenDayTask claimed = task;
    claimed.status = Task::Claimed;
    HeroSevenDayTask::UpdateStatus(claimed);
}
const Deal<HeroSevenDayTask, HeroSevenDayTaskInfo> taskDeal("challenge", "hero_seven_day_challenges/receive", BookTask);

}  // namespace

std::vector<HeroSevenDayTask> HeroSevenDayTask::GetHeroTasks() {
    return DBController::DB().List<HeroSevenDayTask>("SELECT * FROM HeroSevenDayTask ORDER BY id");
}

void HeroSevenDayTask::UpdateStatus(const HeroSevenDayTask &row) {
    DBController::DB().Execute("UPDATE HeroSevenDayTask SET status = ? WHERE id = ?", row.status, row.id);
}

void HeroSevenDayTask::Insert(HeroSevenDayTask &row) { DBController::DB().Insert(row); }

// Count turns each number into a status and leaves a claimed task claimed. A Login task gets its
// own target as its count, so it is done at once; Box and Empty keep their now_num and only have
// the status worked out again.
void HeroSevenDayTask::Local() {
    switch (task_type) {
    case SevenTaskType::Login: return Count(done_num);
    case SevenTaskType::Level: return Count(HeroLevel::BestLevelId());
    case SevenTaskType::Evolve: return Count(BagHooks::highestStep().main_index);
    case SevenTaskType::SuperEvolve: return Count(BagHooks::highestStep().master_index);
    case SevenTaskType::Equipment:
    case SevenTaskType::EquipmentLv: return CountWorn(*this);
    case SevenTaskType::Kill: return Count(HeroUser::KilledTotal());
    case SevenTaskType::Gold: return Count(ToInt(EmpResource::Get(BlockPropType::MainGold).value().total));
    case SevenTaskType::Video: return Count(int(Ad::GetDayAdForPlayDay().size()));
    case SevenTaskType::Box:
    case SevenTaskType::Empty: return Count(now_num);
    }
}

HeroSevenDayTaskInfo HeroSevenDayTaskInfo::GetLocalTasks() {
    HeroSevenDayTaskInfo info;
    info.day = SevenDayTaskHelper::select_day;
    info.lists = HeroSevenDayTask::GetHeroTasks();
    // An empty table returns before the play day is noted, so no day of the challenge is used up.
    if (info.lists.empty()) return info;
    if (SevenDayTaskHelper::day() != TimeHelper::PlayDay()) {
        // Once the play day is noted, later calls on it skip this block. It goes one step however
        // many days were missed: now_day 2 becomes 3 even after a week away.
        SevenDayTaskHelper::Setday(TimeHelper::PlayDay());
        info.day = SevenDayTaskHelper::now_day() + 1;
        SevenDayTaskHelper::Setnow_day(info.day);
    }
    if (SevenDayTaskHelper::select_day == 0) SevenDayTaskHelper::select_day = std::max(info.day, 1);
    return info;
}

void HeroSevenDayTaskInfo::GetHeroSevenDayTask(Callback callback, std::function<void(const std::string &)> failed) {
    if (AppConfig::IsLocal) {
        if (const HeroSevenDayTaskInfo info = GetLocalTasks(); !info.lists.empty()) callback(info);
        return;
    }
    const auto book = [callback = std::move(callback)](HeroSevenDayTaskInfo &reply) {
        // Raised in the reply itself, so that NoteDay and the callback both count from 1: a server
        // day of 0 becomes 1, with six days left.
        NoteDay(++reply.day);
        callback(reply);
    };
    AskServer<HeroSevenDayTaskInfo>({.api = "hero_seven_day_challenges/get_lists",
                                     .mode = failed ? Asking::Openly : Asking::Quietly,
                                     .book = book,
                                     .failed = failed});
}

void HeroSevenDayTaskInfo::ReceiveHeroSevenDayChallenges(const HeroSevenDayTask &task, Callback callback) {
    if (AppConfig::IsLocal) {
        // Booked before the fetch, so that the list given to the callback already has the task as
        // claimed.
        BookTask(task, {});
        return GetHeroSevenDayTask(std::move(callback));
    }
    const auto done = [callback = std::move(callback)](const HeroSevenDayTaskInfo &reply) {
        NoteDay(reply.day);
        callback(reply);
    };
    taskDeal.Ask({.terms = task, .fields = Form({{"id", task.id}}), .done = done});
}

}  // namespace Orvane::Game::Lumbrell::Hero
