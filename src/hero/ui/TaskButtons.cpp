#include "hero/ui/TaskButtons.h"

#include "engine/tween.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/TimeHelper.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroUser.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(TaskButtons, "Hero.TaskButtons");

namespace {

constexpr float UnlockSeconds = 120, PulseSeconds = 0.5f;
constexpr int LastChallengeDay = 6, SevenDayTip = 0, DayTip = 1, DayTaskLevel = 2;
constexpr Colour Locked{0.5f, 0.5f, 0.5f, 0.5f};

// Lets a red point pulse, and shows it if a reward waits.
void CheckRedPoint(const Ref<Object> &point, TaskList &cache, bool isUpdate, const TaskList *fresh,
                   const CampaignHooks::FetchTasks &fetch) {
    Tweens::Kill(point);
    Tweens::Scale(point, 1.1f, PulseSeconds).StartAt({0.9f, 0.9f, 1}).Loops(-1, true).Ease(Ease::InOutQuad);
    point->SetActive(false);
    const auto take = [point, &cache](const TaskList &tasks) {
        cache = tasks;
        if (point) point->SetActive(cache.HasReward());
    };
    if (!isUpdate && !cache.lists.empty()) point->SetActive(cache.HasReward());
    else if (fresh) take(*fresh);
    else fetch(take);
}

// Whether the second level was won, or held long enough.
bool HasEarnedDayTasks() {
    const auto level = HeroLevel::GetLevel(DayTaskLevel);
    return level && (level->status >= 1 || level->time_total > UnlockSeconds);
}

}  // namespace

void TaskButtons::FirstFrame() {
    // A battle, an upgrade or midnight may have changed the tasks since the last visit.
    seven_tasks = dayTasks = {};
    DisplayTaskInfo();
    ActiveTask();
}

void TaskButtons::DisplayTaskInfo() {
    const bool hasSeven = EmpUser::HeroSevenAt() > 0, hasDaily = EmpUser::HeroTaskAt() > 0;
    btnSevenObj->SetActive(!hasSeven || TimeHelper::PlayDayForDay(EmpUser::HeroSevenAt()) <= LastChallengeDay);
    btnSevenLockObj->SetActive(!hasSeven);
    btnTaskLockObj->SetActive(!hasDaily);
    im_sevenIcon->colour = hasSeven ? Palette::White : Locked;
    im_taskIcon->colour = hasDaily ? Palette::White : Locked;
    if (hasSeven) CheckSevenTask(false, nullptr);
    if (hasDaily) CheckDayTask(false, nullptr);
}

void TaskButtons::ActiveTask() {
    if (HeroUser::TimeTotal() <= UnlockSeconds) return;
    if (EmpUser::HeroSevenAt() < 1) {
        EmpUser::HeroActiveTask("seven", [](const Lumbrell::ActiveTask &reply) {
            EmpUser::SetHeroSevenAt(reply.active_seven_task_at);
            ShowUnlocked(SevenDayTip);
        });
    } else if (EmpUser::HeroTaskAt() < 1 && HasEarnedDayTasks()) {
        EmpUser::HeroActiveTask("today", [](const Lumbrell::ActiveTask &reply) {
            EmpUser::SetHeroTaskAt(reply.active_today_task_at);
            ShowUnlocked(DayTip);
        });
    }
}

void TaskButtons::ShowUnlocked(int tip) {
    if (!instance) return;
    CampaignHooks::showUnlockTip(tip);
    instance->DisplayTaskInfo();
}

void TaskButtons::CheckSevenTask(bool isUpdate, const TaskList *taskinfo) {
    if (instance)
        CheckRedPoint(instance->obj_seven_RedPoint, seven_tasks, isUpdate, taskinfo, CampaignHooks::fetchSevenDayTasks);
}

void TaskButtons::CheckDayTask(bool isUpdate, const TaskList *tasks) {
    if (instance) CheckRedPoint(instance->obj_task_RedPoint, dayTasks, isUpdate, tasks, CampaignHooks::fetchDayTasks);
}

void TaskButtons::OnSevenDayTask() {
    if (EmpUser::HeroSevenAt() < 1) Toast::Show("第一章坚持2分钟后解锁！", 2);
    else CampaignHooks::showSevenDayTasks();
}

void TaskButtons::OnDayTask() {
    if (EmpUser::HeroTaskAt() < 1) Toast::Show("第二章坚持2分钟后解锁！", 2);
    else CampaignHooks::showDayTasks();
}

}  // namespace Orvane::Game::Lumbrell::Hero
