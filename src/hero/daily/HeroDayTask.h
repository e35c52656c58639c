// The tasks that begin anew each day, and the calls that fetch and claim them.
#pragma once

#include <functional>
#include <vector>

#include "hero/daily/Task.h"

namespace Orvane::Game::Lumbrell::Hero {

class HeroReward;

ENUM(DayTaskType, Empty = 0, Login, UpgradeEquip, Video, Level, Chest, Kill)

class HeroDayTask : public Task {
public:
    DayTaskType type{};
    int play_d = 0, updated_at = 0, created_at = 0;

    MORE_FIELDS(Task, type, play_d, updated_at, created_at)

    // All rows.
    static std::vector<HeroDayTask> GetHeroTasks();
    // Begins all rows anew for today; signing in is done at once.
    static void InitAllData();
    // Saves a row's status and count.
    static void UpdateStatus(const HeroDayTask &row);
    // Stamps a row with today.
    static void UpdatePlayDay(const HeroDayTask &row);
    // Adds a row.
    static void Insert(HeroDayTask &row);
    // Without a server: counts from the player's own rows, and saves nothing.
    void DisplayLocal();
};

// The server's list of today's tasks.
class DayTask : public BaseModel {
public:
    using Tasks = std::vector<HeroDayTask>;

    Tasks day_tasks;

    MORE_FIELDS(BaseModel, day_tasks)

    // Fetches the tasks, for a red point quietly; a failure calls nobody.
    static void GetTaskModel(std::function<void(const Tasks &)> callback, bool isQuiet = false);
    // Shows a list in the dialog of the daily tasks.
    static void SetCache(const Tasks &list);
    // Without a server: the table's tasks, begun anew on a new play day.
    static Tasks GetLocalTasks();
    // Claims a task's points; only an accepted claim calls back, after it was saved.
    static void ReceiveHeroDayTask(const HeroDayTask &task, std::function<void(const DayTask &)> callback);
    // Claims rewards plainly, and books nothing.
    static void ReceiveHeroReward(const std::vector<HeroReward> &models, std::function<void(DayTask &)> callback);
};

}  // namespace Orvane::Game::Lumbrell::Hero
