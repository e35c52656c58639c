/*
 * Runs the challenge's dialog from one static list, task_info, which stays when the dialog closes.
 * LoadData and Claim both pass a fetched list to Take, which stores it and updates the red point,
 * and then let Display set the last open day, rebuild the tabs and the chosen day's cells, and ask
 * for the chests. The chosen day is kept in SevenDayTaskHelper, so it outlasts the dialog too.
 * Answers may come after closing, so their callbacks check for the dialog before touching it.
 */
#include "hero/daily/SevenDayTaskController.h"

#include "app/GameMaster.h"
#include "app/menus/Menus.h"
#include "data/modes/SevenDayTaskHelper.h"
#include "engine/format.h"
#include "foundation/net/BaseHttpHelper.h"
#include "foundation/ui/Tabs.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/CallIfThere.h"
#include "foundation/util/Utils.h"
#include "hero/campaign/HeroRegionLevelController.h"
#include "hero/daily/Coins.h"
#include "hero/daily/Prizes.h"
#include "hero/daily/RewardTipController.h"
#include "hero/daily/TaskCell.h"
#include "hero/ui/TaskButtons.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(SevenDayTaskController, "Hero.SevenDayTaskController");

void SevenDayTaskController::LoadData() {
    // Both are noted when asking: a dialog that was open then and has been closed since is not
    // opened again by a late answer, nor is a new one opened once that canvas is gone.
    const auto show = [canvas = Canvas::Main(), wasOpen = bool(Current())](const HeroSevenDayTaskInfo &info) {
        Take(info);
        if (Current()) Current()->Display();
        else if (canvas && !wasOpen) Get()->Show();
    };
    HeroSevenDayTaskInfo::GetHeroSevenDayTask(show, [](const std::string &reason) {
        // Broken leaves an open dialog standing with the list it has; another reason closes it.
        if (Current() && reason != BaseHttpHelper::Broken) Current()->OnClose();
    });
}

void SevenDayTaskController::Take(const HeroSevenDayTaskInfo &info) {
    task_info = info;
    const TaskList progress = Progress(info);
    TaskButtons::CheckSevenTask(true, &progress);
}

TaskList SevenDayTaskController::Progress(const HeroSevenDayTaskInfo &info) {
    TaskList progress{info.day, {}};
    for (const HeroSevenDayTask &task : info.lists)
        progress.lists.push_back({task.day, task.now_num, task.done_num, task.status});
    return progress;
}

void SevenDayTaskController::Show() {
    if (task_info.lists.empty()) {
        Toast::Show("数据错误", 2);
        return OnClose();
    }
    Sheet::Show();
    // DisplayTabs selects the tab at select_day - 1, so a day below 1 must not get there.
    if (SevenDayTaskHelper::select_day < 1) SevenDayTaskHelper::select_day = std::max(task_info.day, 1);
    rewardView->tapped = [this](const ChestCell &chest) { OnChest(chest); };
    tx_time->dayTurned = [this] {
        // With no days left, the turn of the day ends the challenge, so there is nothing to fetch.
        if (SevenDayTaskHelper::total_day() > 0) LoadData();
        else OnClose();
    };
    Display();
}

void SevenDayTaskController::Display() {
    max_day = std::max(task_info.day, 1);
    tx_time->daysLeft = SevenDayTaskHelper::total_day();
    // Comes before GetRewards because it sets active_value, which the chests' answer reads on
    // arrival.
    UpdateUI();
    GetRewards();
}

void SevenDayTaskController::GetRewards() {
    const auto show = [self = Ref(this)](const std::vector<HeroReward> &list) {
        if (self) self->rewardView->Display(list, self->active_value);
    };
    HeroReward::GetReward(HeroEquipmentSourceType::SevenDayChallenge, show);
}

void SevenDayTaskController::UpdateUI() {
    // Counts claimed tasks of all days, not just the chosen one: two claimed for 20 and 30 points
    // and one merely done for 50 make 50.
    active_value = Task::Points(task_info.lists);
    rewardView->Display(active_value);
    DisplayTabs();
    Utils::DestoryChilds(rt_main);
    for (const HeroSevenDayTask &task : task_info.lists) {
        if (task.day != SevenDayTaskHelper::select_day) continue;
        const Ref<TaskCell> cell = Make<TaskCell>("HeroTaskCell", rt_main);
        cell->Display(task);
        cell->DisplayReward(task.prop_type, task.prop_num);
        cell->go = [this, task] { Go(task.task_type); };
        // The place is read at the tap and passed by value, so the coins can still start there if
        // the list is rebuilt before the answer.
        cell->claim = [this, task, cell] { Claim(task, cell->btn_done->Position()); };
    }
}

void SevenDayTaskController::DisplayTabs() {
    Utils::DestoryChilds(buttonsView);
    std::vector<Ref<Image>> tabs;
    for (int day = 1; day <= HeroSevenDayTask::Days; ++day) {
        const auto waits = [day](const HeroSevenDayTask &task) { return task.day == day && task.status == Task::Done; };
        const Ref<Button> tab = Make<Button>("DaySelectTab", buttonsView);
        tabs.push_back(tab);
        tab->object->Child("label")->Get<Text>()->text = Format("第{0}天", day);
        tab->object->Child("lock")->SetActive(day > max_day);
        // A point marks a reward waiting on an open day. With max_day 3, a done task of day 2 gets
        // one, but one of day 5 stays hidden behind its lock.
        tab->object->Child("point")->SetActive(day <= max_day && std::ranges::any_of(task_info.lists, waits));
        tab->click.Add([this, day] { OnClick(day); });
    }
    SelectTab(tabs, SevenDayTaskHelper::select_day - 1);
}

void SevenDayTaskController::OnClick(int day) {
    if (day > max_day) return Toast::Show("暂未解锁,请耐心等待", 2);
    SevenDayTaskHelper::select_day = day;
    UpdateUI();
}

void SevenDayTaskController::Claim(const HeroSevenDayTask &task, Vec3 button) {
    const auto show = [self = Ref(this), button](const HeroSevenDayTaskInfo &info) {
        // Stored even if the dialog has gone, so the red point stays right. It must precede
        // Display, which draws from task_info and fetches the chests again for the new points.
        Take(info);
        if (self) self->Run(PlayGold(button, self->endpoint->Position(), self->object));
        if (Current()) Current()->Display();
    };
    HeroSevenDayTaskInfo::ReceiveHeroSevenDayChallenges(task, show);
}

void SevenDayTaskController::Go(SevenTaskType type) {
    using enum SevenTaskType;
    // Login, Gold, Video and Empty have no place to lead to, so for them the dialog just closes.
    OnClose();
    if (type == Level || type == Kill) HeroRegionLevelController::ShowLastRegion();
    else if (type == Evolve || type == SuperEvolve) GameMaster::ToHero(GameSceneType::HeroDevelopment);
    else if (type == Equipment || type == EquipmentLv) GameMaster::ToHero(GameSceneType::HeroEquipment);
    else if (type == Box) Menus::Do("HeroEquipmentMysteryBoxController");
}

void SevenDayTaskController::OnChest(const ChestCell &chest) {
    if (chest.Model().status >= HeroReward::Claimed) return;
    // A piece of equipment rules out the video when the chest is offered; before it is due, a
    // toast names the points it needs, ahead of the preview.
    const bool isEpic = HoldsPiece(chest.rds);
    if (chest.isReached) {
        const auto refresh = [] { CallIfThere(Current(), &SevenDayTaskController::GetRewards); };
        return RewardTipController::Get()->Display(AdUserActionType::HeroSevenChallenge, chest.rds, refresh, isEpic);
    }
    if (isEpic) Toast::Show(Format("活跃度达到<color=orange>{0}</color>即可领取史诗装备", chest.Model().value), 2);
    rewardView->Preview(chest);
}

}  // namespace Orvane::Game::Lumbrell::Hero
