// Crowds that will break into the hall later.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "data/purse/BlockPropType.h"
#include "engine/fields.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

ENUM(UrgentTaskType, MobHunger = 1, MobMurder = 2, DebitPayBack = 3)

class HallUrgentTask : public BaseModel {
public:
    int urgent_task_id = 0;
    // By which the caller can call a group of them off.
    std::string keys;
    UrgentTaskType type{};
    BlockPropType prop_type{};
    int num = 0;
    // When it was queued, the delay, and when it is due.
    int play_at = 0, sec = 0, till_at = 0;
    int day = 0, month = 0;
    std::string reason, info;
    int status = 0, popul = 0;
    float land = 0, gold = 0, food = 0;

    MORE_FIELDS(BaseModel, urgent_task_id, keys, type, prop_type, num, play_at, sec, till_at, day, month, reason, info,
                status, popul, land, gold, food)
    KEY(urgent_task_id)

    // Queues a crowd.
    static void Add(UrgentTaskType urgentTaskType, int num, const std::string &reason, int delay_sec,
                    const std::string &keys);
    // The live rows that are crowds.
    static std::vector<HallUrgentTask> GetMobUrgentTasks();
    // All live rows.
    static std::vector<HallUrgentTask> GetUrgentTasks();
    // The first row about a resource.
    static std::optional<HallUrgentTask> Get(BlockPropType type);
    // Calls off the crowds of a kind, if the famine is over.
    static void DeleteProcressed(UrgentTaskType type);
    // Deletes the row.
    static void Delete(const HallUrgentTask &row);
    // Deletes the rows with a key.
    static void Delete(const std::string &keys);
    // Writes the row.
    static void Update(const HallUrgentTask &row);
    // Deletes every row.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
