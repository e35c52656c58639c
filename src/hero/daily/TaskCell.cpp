/*
 * Draws one task from a copy kept in model, whose status decides both which of three buttons is
 * seen and what a tap calls.
 */
#include "hero/daily/TaskCell.h"

#include "engine/format.h"
#include "foundation/assets/IconResController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(TaskCell, "Hero.TaskCell");

void TaskCell::Display(const Task &task) {
    model = task;
    tx_active->text = std::to_string(task.value);
    tx_task->text = task.name;
    tx_progress->text = Format("({0}/{1})", task.now_num, task.done_num);
    // A target of 0 is divided as 1, and surplus is cut off: 7 of 5 fills the bar to 1, not 1.4.
    slider->SetSilently(std::min(1.f, float(task.now_num) / float(std::max(task.done_num, 1))));
    btn_no->SetActive(task.status == Task::Running);
    btn_done->SetActive(task.status == Task::Done);
    btn_complete->SetActive(task.status == Task::Claimed);
}

void TaskCell::DisplayReward(BlockPropType type, int num) {
    img_reward->SetActive(true);
    img_reward->picture = IconResController::GetIcon(type);
    tx_reward->text = std::to_string(num);
}

// A claimed task ignores taps.
void TaskCell::OnClick() {
    if (model.status == Task::Running) go();
    else if (model.status == Task::Done) claim();
}

}  // namespace Orvane::Game::Lumbrell::Hero
