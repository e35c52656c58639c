// What the overlay of the hero's main screen asks of the sign-in and the tasks. Unfilled, nothing opens.
#pragma once

#include <algorithm>
#include <functional>
#include <vector>

#include "engine/hook.h"

namespace Orvane::Game::Lumbrell::Hero {

// How far one task has come. Daily tasks leave `day` at 0.
struct TaskProgress {
    int day = 0, now_num = 0, done_num = 0, status = 0;
};

// The tasks of one kind, and the day that they have reached.
struct TaskList {
    int day = 0;
    std::vector<TaskProgress> lists;

    // Whether a task is due and done, and its reward not yet claimed.
    bool HasReward() const {
        return std::ranges::any_of(lists, [this](const TaskProgress &task) {
            return task.day <= day && task.now_num >= task.done_num && task.status == 1;
        });
    }
};

namespace CampaignHooks {

// Today's sign-in flag.
inline Hook<bool()> isSignedToday;
inline Hook<void()> setSignedToday;
// Opens the daily sign-in, which says whether that worked and hides the loading overlay.
inline Hook<void(std::function<void(bool)>)> openSignIn;
// Asks for the rewards of the sign-in's boxes.
inline Hook<void()> getSignReward;
// Open the two lists of tasks.
inline Hook<void()> showSevenDayTasks, showDayTasks;
// Tells that the seven-day challenge (0) or the daily tasks (1) are unlocked.
inline Hook<void(int type)> showUnlockTip;
// Told when pieces of equipment have arrived: the open bag lists them, and the bottom bar marks them.
inline Hook<void()> piecesArrived;
// Fetch the tasks; a refusal calls nobody.
using FetchTasks = Hook<void(std::function<void(const TaskList &)>)>;
inline FetchTasks fetchSevenDayTasks, fetchDayTasks;

}  // namespace CampaignHooks

}  // namespace Orvane::Game::Lumbrell::Hero
