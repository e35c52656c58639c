// The tasks of the seven-day challenge, and the calls that fetch and claim them.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "data/purse/BlockPropType.h"
#include "hero/daily/Task.h"

namespace Orvane::Game::Lumbrell::Hero {

ENUM(SevenTaskType, Empty = 0, Login, Level, Evolve, SuperEvolve, Equipment, Kill, Gold, Box, Video, EquipmentLv)

class HeroSevenDayTask : public Task {
public:
    static constexpr int Days = 7;

    SevenTaskType task_type{};
    // The day of the challenge on which it opens, from 1.
    int day = 0;
    BlockPropType prop_type{};
    int prop_num = 0;

    MORE_FIELDS(Task, task_type, day, prop_type, prop_num)

    // All rows.
    static std::vector<HeroSevenDayTask> GetHeroTasks();
    // Saves a row's status.
    static void UpdateStatus(const HeroSevenDayTask &row);
    // Adds a row.
    static void Insert(HeroSevenDayTask &row);
    // Without a server: counts from the player's own rows, and saves nothing.
    void Local();
};

// The server's list of all days' tasks.
class HeroSevenDayTaskInfo : public BaseModel {
public:
    using Callback = std::function<void(const HeroSevenDayTaskInfo &)>;

    // The day of the challenge. The server's list counts it from 0; callbacks get it counted from 1.
    int day = 0;
    std::vector<HeroSevenDayTask> lists;

    MORE_FIELDS(BaseModel, day, lists)

    // Fetches the tasks. With `failed` it waits behind the overlay and toasts a failure; without, it is quiet.
    static void GetHeroSevenDayTask(Callback callback, std::function<void(const std::string &)> failed = {});
    // Without a server: the table's tasks, a day further on each new play day.
    static HeroSevenDayTaskInfo GetLocalTasks();
    // Claims a task and books its gold; only then is the callback called.
    static void ReceiveHeroSevenDayChallenges(const HeroSevenDayTask &task, Callback callback);
};

}  // namespace Orvane::Game::Lumbrell::Hero
