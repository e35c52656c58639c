// The main screen's buttons for the seven-day challenge and the daily tasks: their locks and their red points.
#pragma once

#include "data/player/EmpUser.h"
#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"
#include "hero/ui/CampaignHooks.h"

namespace Orvane::Game::Lumbrell::Hero {

class TaskButtons : public SceneSingleton<TaskButtons> {
public:
    // Shows the buttons, and unlocks what the player has earned.
    void FirstFrame() override;
    // Shows each button locked or open.
    void DisplayTaskInfo();
    // Asks the server to unlock the next of the two, once the player has played long enough.
    void ActiveTask();
    // Refresh a red point: from the cache unless `isUpdate`, else from the given tasks, else from the server.
    static void CheckSevenTask(bool isUpdate, const TaskList *taskinfo);
    static void CheckDayTask(bool isUpdate, const TaskList *tasks);
    // Open a list, or say how it is unlocked.
    void OnSevenDayTask();
    void OnDayTask();

    Ref<Object> btnSevenObj, btnTaskObj, btnSevenLockObj, btnTaskLockObj, obj_seven_RedPoint, obj_task_RedPoint;
    Ref<Image> im_sevenIcon, im_taskIcon;
    static inline TaskList seven_tasks, dayTasks;

    FIELDS(btnSevenObj, btnTaskObj, btnSevenLockObj, btnTaskLockObj, obj_seven_RedPoint, obj_task_RedPoint,
           im_sevenIcon, im_taskIcon)
    METHODS(OnSevenDayTask, OnDayTask)

private:
    // Celebrates an unlock, if the main screen is still there.
    static void ShowUnlocked(int tip);
};

}  // namespace Orvane::Game::Lumbrell::Hero
