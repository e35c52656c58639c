/*
 * Keeps the orders to impeach and to reward officers in two tables through one template. Each kind
 * of order supplies its table's name, and the shared methods build their SQL around it. An order
 * is inserted as waiting, found again by its office in order of rowid, and marked as done or
 * deleted. Deleting also tells the task board, which may then have no reward left to propose.
 */
#include "empire/records/OfficerOrder.h"

#include "empire/Db.h"
#include "empire/records/TaskHelper.h"
#include "engine/format.h"
#include "foundation/ui/Toast.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

RECORD(HallTaskOfficerImpeach);
RECORD(HallTaskOfficerReward);

template <class Order> std::optional<Order> OfficerOrder<Order>::GetTask() {
    // SQL can't bind a table's name as a parameter, so Format puts it in; values such as the
    // office go in as `?`.
    return Db().First<Order>(Format("SELECT * FROM {0} WHERE status < 0 ORDER BY rowid", Order::Table));
}

template <class Order> std::optional<Order> OfficerOrder<Order>::GetTask(BlockOfficerType officer_type) {
    return Db().First<Order>(
        Format("SELECT * FROM {0} WHERE status < 0 AND officer_type = ? ORDER BY rowid", Order::Table), officer_type);
}

template <class Order> BaseSqliteHelper OfficerOrder<Order>::GetInfo() {
    return {.count = int(Db().Int(Format("SELECT count(*) FROM {0} WHERE status < 0", Order::Table)))};
}

template <class Order> void OfficerOrder<Order>::Update(const Order &officer) { Db().Update(officer); }

template <class Order> void OfficerOrder<Order>::Delete(BlockOfficerType officer_type) {
    Db().Execute(Format("DELETE FROM {0} WHERE officer_type = ?", Order::Table), officer_type);
    // Must follow the deletion, because the check looks for reward orders that still wait.
    TaskHelper::CheckOfficerRewardTasks();
}

template <class Order> void OfficerOrder<Order>::Reset() { Db().Execute(Format("DELETE FROM {0}", Order::Table)); }

// Takes one order at a time: with two waiting for an office, the first call ends the older row and
// the next call the other. The row stays in the table as done.
template <class Order> bool OfficerOrder<Order>::Finish(BlockOfficerType officer_type) {
    auto order = GetTask(officer_type);
    if (!order) return false;
    order->status = Done;
    Update(*order);
    return true;
}

// The template's bodies are only in this file, so other files link against these two instances.
// Another kind of order needs its own line here, after the definitions.
template class OfficerOrder<HallTaskOfficerImpeach>;
template class OfficerOrder<HallTaskOfficerReward>;

void HallTaskOfficerImpeach::Add(BlockOfficerType officer_type, ImpeachType impeach_type) {
    Db().Execute("INSERT INTO HallTaskOfficerImpeach (officer_type, impeach_type, status) VALUES (?, ?, ?)",
                 officer_type, impeach_type, Waiting);
}

void HallTaskOfficerImpeach::UpdateTaskOfficerRewardFinished(BlockOfficerType blockOfficer) { Finish(blockOfficer); }

void HallTaskOfficerReward::Add(BlockOfficerType officer_type) {
    Db().Execute("INSERT INTO HallTaskOfficerReward (officer_type, status) VALUES (?, ?)", officer_type, Waiting);
}

void HallTaskOfficerReward::UpdateTaskOfficerRewardFinished(BlockOfficerType blockOfficer) {
    // Without a waiting order nothing was completed, so no message appears.
    if (Finish(blockOfficer)) Toast::Show("完成一次赏赐任务！", 2);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
