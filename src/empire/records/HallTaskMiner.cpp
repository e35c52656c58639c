/*
 * Turns memorials and the plague's cure into orders and checks them off as finds come in.
 * MinerCollect works on the first open order, strikes from `datas` what the stock covers and
 * closes the order when nothing is left. The cure's order shares a `task_key` with the task board,
 * which is how its end is reported there.
 */
#include "empire/records/HallTaskMiner.h"

#include "data/modes/EmpHerb.h"
#include "data/purse/EmpResource.h"
#include "empire/Db.h"
#include "empire/records/CourtState.h"
#include "empire/records/RecordTypes.h"
#include "empire/records/TaskHelper.h"
#include "engine/format.h"
#include "engine/json.h"
#include "foundation/util/TimeHelper.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

RECORD(HallTaskMiner);

namespace {

using Items = HallTaskMiner::Items;

// Items as a column stores them.
std::string ToText(const Items &items) {
    // JSON objects need text as keys, so each kind is written by its name.
    std::map<std::string, int> named;
    for (const auto &[kind, count] : items) named[EnumName(kind)] = count;
    return Json::Write(named);
}

// Sums materials that are written as "kind,count".
Items Wanted(const std::vector<std::string> &materials) {
    // Repeated kinds add up: "12,3" and "12,2" give 5 of kind 12. A text that does not split into
    // two parts is skipped.
    Items wanted;
    for (const std::string &material : materials)
        if (const auto parts = Split(material, ","); parts.size() == 2)
            wanted[BlockPropType(Utils::ValueToInt(parts[0]))] += Utils::ValueToInt(parts[1]);
    return wanted;
}

// A waiting order with a memorial's texts and amounts.
HallTaskMiner OrderOf(const HallNote &note) {
    HallTaskMiner order;
    order.place = note.place;
    order.gold = note.gold;
    order.food = note.food;
    order.name = note.name;
    order.note = note.note;
    order.task_type = note.task_type;
    order.status = BaseTask::Waiting;
    return order;
}

// Stores a new order and counts the badge.
void Insert(HallTaskMiner order) {
    order.play_d = TimeHelper::PlayMonth();
    order.created_at = TimeHelper::GetTimeStamp10();
    Db().Insert(order);
    // Comes after the insert, so that the new order is counted.
    HallTaskMiner::GetUndoNum();
}

// Puts an order that was found into the miners' group.
std::optional<HallTaskMiner> Tagged(std::optional<HallTaskMiner> order) {
    // Sets the group on the returned copy and writes nothing.
    if (order) order->group_type = TaskGroupType::Miner;
    return order;
}

}  // namespace

std::optional<HallTaskMiner> HallTaskMiner::GetTask() {
    // Takes in a `status` of 0 as well, which GetUndoNum does not count.
    return Tagged(Db().First<HallTaskMiner>("SELECT * FROM HallTaskMiner WHERE status < 1 ORDER BY task_miner_id"));
}

void HallTaskMiner::DoneUpdateTask() {
    auto order = GetTask();
    if (!order) return;
    order->status = Done;
    Update(*order);
}

std::vector<HallTaskMiner> HallTaskMiner::GetTaskMiners() {
    return Db().List<HallTaskMiner>("SELECT * FROM HallTaskMiner ORDER BY task_miner_id");
}

std::optional<HallTaskMiner> HallTaskMiner::GetTaskMiner(TaskType type) {
    return Tagged(Db().First<HallTaskMiner>("SELECT * FROM HallTaskMiner WHERE task_type = ?", type));
}

Items HallTaskMiner::GetTaskMinerItemList(const std::string &datas) {
    Items items;
    if (!datas.empty()) Json::Read(datas, items);
    return items;
}

// Leaves `datas` empty, so nothing is wanted and the first find that reaches this order ends it.
void HallTaskMiner::AddTask(const HallNote &note) { Insert(OrderOf(note)); }

void HallTaskMiner::MinerHerbsStart(const HallNote &note, BlockPropType type) {
    const auto herb = EmpHerb::GetHerb(type);
    if (!herb) return;
    HallTaskMiner order = OrderOf(note);
    order.datas = ToText(Wanted({herb->mat1, herb->mat2, herb->mat3, herb->mat4, herb->mat5}));
    Insert(order);
}

void HallTaskMiner::AddHerbVirusTask() {
    const auto herb = EmpHerb::GetHerb(BlockPropType::PlantHerbVirus);
    if (!herb) return;
    std::vector<std::string> materials{herb->mat1, herb->mat2, herb->mat3, herb->mat4};
    std::erase(materials, "");
    HallTaskMiner order;
    order.datas = ToText(Wanted(materials));
    // Keeps the whole list, such as 12,3#15,1, while MinerCollect shortens `datas`.
    order.target_items = Join(materials, "#");
    order.task_type = TaskType::HerbVirus;
    // MinerCollect hands this same key back to TaskHelper when the order is complete.
    order.task_key = Utils::GetMD5(Utils::GetKey());
    Insert(order);
    TaskHelper::MinerTaskStart(order.task_key);
}

int HallTaskMiner::MinerCollect(BlockPropType blockType, int num, int) {
    auto order = GetTask();
    if (!order) return 0;
    Items collected = GetTaskMinerItemList(order->collect_items);
    // Adds up each find, whether or not the order wants its kind.
    collected[blockType] += num;
    Items wanted = GetTaskMinerItemList(order->datas);
    // The stock decides, not what was collected, so a find helps only if it is already in stock.
    // With 3 and 2 wanted and 3 and 1 in stock, the first kind is dropped for good and the second
    // stays; a find made once the stock holds 2 ends the order.
    std::erase_if(wanted,
                  [](const auto &item) { return EmpResource::GetResourceNum(item.first, 0) >= float(item.second); });
    order->collect_items = ToText(collected);
    order->datas = ToText(wanted);
    if (wanted.empty()) order->status = Done;
    // Saves partial progress too, and does so before the board is told of the end.
    Update(*order);
    if (!wanted.empty()) return 0;
    TaskHelper::MinerTaskFinished(order->task_key);
    return 1;
}

int HallTaskMiner::GetUndoNum() {
    // A changed `status` shows in MinerTaskNum only after this has run again.
    return Court().minerTaskNum = int(Db().Int("SELECT count(*) FROM HallTaskMiner WHERE status < 0"));
}

int HallTaskMiner::MinerTaskNum() { return Court().minerTaskNum; }

void HallTaskMiner::Update(const HallTaskMiner &task) { Db().Update(task); }

void HallTaskMiner::Reset() { Db().Execute("DELETE FROM HallTaskMiner"); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
