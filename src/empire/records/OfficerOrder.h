// Orders to impeach and to reward an officer: two tables with the same operations.
#pragma once

#include <optional>
#include <string_view>

#include "data/BaseSqliteHelper.h"
#include "data/modes/CourtTypes.h"
#include "empire/records/BaseTask.h"
#include "empire/records/OfficerTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// What both kinds of order do; `Order` names its `Table`.
template <class Order> class OfficerOrder : public BaseTask {
public:
    BlockOfficerType officer_type{};

    MORE_FIELDS(BaseTask, officer_type)

    // The first waiting order.
    static std::optional<Order> GetTask();
    // The first waiting order of an office.
    static std::optional<Order> GetTask(BlockOfficerType officer_type);
    // Counts the waiting orders.
    static BaseSqliteHelper GetInfo();
    // Writes the row.
    static void Update(const Order &officer);
    // Deletes an office's orders, and closes the board's rewards when none waits any more.
    static void Delete(BlockOfficerType officer_type);
    // Deletes every order.
    static void Reset();

protected:
    // Marks an office's first waiting order as done; false when it has none.
    static bool Finish(BlockOfficerType officer_type);
};

class HallTaskOfficerImpeach : public OfficerOrder<HallTaskOfficerImpeach> {
public:
    static constexpr std::string_view Table = "HallTaskOfficerImpeach";

    int task_officer_impeach_id = 0;
    ImpeachType impeach_type{};

    MORE_FIELDS(OfficerOrder, task_officer_impeach_id, impeach_type)
    KEY(task_officer_impeach_id)

    // Makes a waiting order.
    static void Add(BlockOfficerType officer_type, ImpeachType impeach_type);
    // Marks an office's order as done.
    static void UpdateTaskOfficerRewardFinished(BlockOfficerType blockOfficer);
};

class HallTaskOfficerReward : public OfficerOrder<HallTaskOfficerReward> {
public:
    static constexpr std::string_view Table = "HallTaskOfficerReward";

    int task_officer_reward_id = 0;

    MORE_FIELDS(OfficerOrder, task_officer_reward_id)
    KEY(task_officer_reward_id)

    // Makes a waiting order.
    static void Add(BlockOfficerType officer_type);
    // Marks an office's order as done and says so.
    static void UpdateTaskOfficerRewardFinished(BlockOfficerType blockOfficer);
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
