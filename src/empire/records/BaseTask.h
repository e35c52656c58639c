// The columns that the task board, the policies and all orders share.
#pragma once

#include <string>

#include "data/modes/CourtTypes.h"
#include "empire/records/RecordTypes.h"
#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class BaseTask {
public:
    // The values of `status`.
    static constexpr int Waiting = -1, UnderWay = 0, Done = 1;

    int64_t id = 0;
    TaskType task_type{};
    OfficerTaskType officer_task_type{};
    int num = 0, lv = 0;
    TaskProgressStatus progress{};
    // The office that is responsible, and one that helps.
    BlockOfficerType officer_type_req{}, officer_type_opt{};
    std::string place;
    // Cost or reward.
    float gold = 0, food = 0;
    std::string name, info, note;
    // Changes of the nation's figures, as fractions.
    float civil = 0, pow = 0, biz = 0, hon = 0, st = 0, ap = 0, ppf = 0;
    int play_at = 0, play_d = 0, status = 0, created_at = 0, updated_at = 0;

    // No columns: readers set them.
    TaskGroupType group_type{};
    int count = 0;

    FIELDS(id, task_type, officer_task_type, num, lv, progress, officer_type_req, officer_type_opt, place, gold, food,
           name, info, note, civil, pow, biz, hon, st, ap, ppf, play_at, play_d, status, created_at, updated_at)

    // A line for each gain of a task.
    static std::string GetRewardInfo(const BaseTask &task);
    // Sets the level of an idiom challenge, and the gold for passing it.
    void SetChallengeLevel(int level);
};

// A figure as texts show it: at most seven digits, so that 0.07 × 100 reads 7.
float Shown(double value);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
