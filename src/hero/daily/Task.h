// What the tasks of the day and of the seven-day challenge have in common.
#pragma once

#include <string>

#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell::Hero {

class Task : public BaseModel {
public:
    static constexpr int Running = 0, Done = 1, Claimed = 2;

    std::string name;
    // The points that its claim brings; how far it has come, and has to come.
    int value = 0, now_num = 0, done_num = 0, status = 0;

    MORE_FIELDS(BaseModel, name, value, now_num, done_num, status)
    KEY(id)

    // Takes a count, by which a task that is not claimed is running or done.
    void Count(int count) {
        now_num = count;
        if (status != Claimed) status = now_num >= done_num ? Done : Running;
    }
    // The points of the claimed ones in a list of tasks.
    static int Points(const auto &tasks) {
        int points = 0;
        for (const Task &task : tasks)
            if (task.status == Claimed) points += task.value;
        return points;
    }
};

}  // namespace Orvane::Game::Lumbrell::Hero
