/*
 * Runs the dialog of the daily tasks: it fetches tasks and chests, fills the cells and the strip,
 * and turns taps into claims, changes of place or offers. Both fetches meet in active_value: a
 * task list sets it and redraws the chests, and a chest list is drawn with whatever points are
 * known by then. The reply to a claim carries a whole task list, which takes the same path through
 * Display.
 */
#include "hero/daily/DayTaskController.h"

#include "app/GameMaster.h"
#include "app/menus/Menus.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/CallIfThere.h"
#include "foundation/util/Utils.h"
#include "hero/campaign/HeroRegionLevelController.h"
#include "hero/daily/Coins.h"
#include "hero/daily/RewardTipController.h"
#include "hero/daily/TaskCell.h"
#include "hero/ui/TaskButtons.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(DayTaskController, "Hero.DayTaskController");

void DayTaskController::Show() {
    Sheet::Show();
    rewardTable->tapped = [this](const ChestCell &chest) { OnChest(chest); };
    tx_time->dayTurned = [this] { GetData(); };
    GetData();
}

void DayTaskController::GetData() {
    GetTasks(false);
    GetRewards();
}

void DayTaskController::GetTasks(bool isQuiet) {
    const auto show = [self = Ref(this)](const DayTask::Tasks &list) {
        // The red point is brought up to date even if the dialog has gone by the time the answer
        // comes; only the drawing needs it.
        const TaskList progress = Progress(list);
        TaskButtons::CheckDayTask(true, &progress);
        if (self) self->Display(list);
    };
    DayTask::GetTaskModel(show, isQuiet);
}

void DayTaskController::GetRewards() {
    HeroReward::GetReward(HeroEquipmentSourceType::DailyTask, [self = Ref(this)](const std::vector<HeroReward> &list) {
        if (self) self->rewardTable->Display(list, self->active_value);
    });
}

void DayTaskController::Display(const DayTask::Tasks &list) {
    active_value = Task::Points(list);
    rewardTable->Display(active_value);
    Utils::DestoryChilds(obj_content);
    for (const HeroDayTask &task : list) {
        const Ref<TaskCell> cell = Make<TaskCell>("HeroTaskCell", obj_content);
        cell->Display(task);
        // The handlers copy the task, because the list is only borrowed for this call. The
        // button's place is read at the tap, not here.
        cell->go = [this, task] { Go(task.type); };
        cell->claim = [this, task, cell] { Claim(task, cell->btn_done->Position()); };
    }
}

TaskList DayTaskController::Progress(const DayTask::Tasks &list) {
    TaskList progress;
    for (const HeroDayTask &task : list) progress.lists.push_back({0, task.now_num, task.done_num, task.status});
    return progress;
}

void DayTaskController::Claim(const HeroDayTask &task, Vec3 button) {
    DayTask::ReceiveHeroDayTask(task, [self = Ref(this), button](const DayTask &reply) {
        const TaskList progress = Progress(reply.day_tasks);
        TaskButtons::CheckDayTask(true, &progress);
        if (!self) return;
        self->Run(PlayGold(button, self->endpoint->Position(), self->object));
        // Display destroys the cells, the tapped button among them, which is why its place was
        // handed in as a plain value.
        self->Display(reply.day_tasks);
        // Display gives the strip only the new points; the status of the chests comes with this
        // fetch.
        self->GetRewards();
    });
}

void DayTaskController::Go(DayTaskType type) {
    if (type == DayTaskType::UpgradeEquip) GameMaster::ToHero(GameSceneType::HeroEquipment);
    else if (type == DayTaskType::Chest) Menus::Do("HeroEquipmentMysteryBoxController");
    else if (type != DayTaskType::Level && type != DayTaskType::Kill) OnClose();
    else if (HeroRegionLevelController::ShowLastRegion()) OnClose();
}

void DayTaskController::OnChest(const ChestCell &chest) {
    // The order matters: a claimed chest is turned away first, one short of points is previewed,
    // and one with enough points may still have a status below Open.
    if (chest.Model().status >= HeroReward::Claimed) return Toast::Show("宝箱已领取", 2);
    if (!chest.isReached) return rewardTable->Preview(chest);
    if (chest.Model().status < HeroReward::Open) return Toast::Show("暂不可领取", 2);
    // The dialog is looked up when the refresh runs, as it may have been closed or opened anew by
    // then.
    const auto refresh = [] { CallIfThere(Current(), &DayTaskController::GetRewards); };
    RewardTipController::Get()->Display(AdUserActionType::HeroDayTask, chest.rds, refresh, false);
}

}  // namespace Orvane::Game::Lumbrell::Hero
