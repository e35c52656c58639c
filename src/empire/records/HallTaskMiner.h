// Orders to the miners: what they are to bring back.
#pragma once

#include <map>
#include <optional>
#include <string>
#include <vector>

#include "data/modes/CourtTypes.h"
#include "data/purse/BlockPropType.h"
#include "empire/records/BaseTask.h"
#include "empire/records/HallNote.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// So many of a kind.
struct TaskMinerItem {
    BlockPropType type{};
    int num = 0;
};

class HallTaskMiner : public BaseTask {
public:
    using Items = std::map<BlockPropType, int>;

    int task_miner_id = 0;
    // What was collected and what is still wanted, each as JSON like {"PlantHerb": 3}.
    std::string collect_items, datas;
    // The materials of the plague's cure, joined by "#".
    std::string target_items;
    // Ties the order to its row of the task board.
    std::string task_key;

    MORE_FIELDS(BaseTask, task_miner_id, collect_items, target_items, datas, task_key)
    KEY(task_miner_id)

    // The first order that is not done.
    static std::optional<HallTaskMiner> GetTask();
    // Marks that order as done.
    static void DoneUpdateTask();
    // Every order.
    static std::vector<HallTaskMiner> GetTaskMiners();
    // The first order of a kind.
    static std::optional<HallTaskMiner> GetTaskMiner(TaskType type);
    // Reads a column of items.
    static Items GetTaskMinerItemList(const std::string &datas);

    // Makes an order of a mining memorial.
    static void AddTask(const HallNote &note);
    // Makes an order for the materials of a herb; none without a recipe.
    static void MinerHerbsStart(const HallNote &note, BlockPropType type);
    // Makes the order for the plague's cure and lists it on the board.
    static void AddHerbVirusTask();
    // Counts a find for the open order; 1 when the stock now holds all that it wants, which ends it.
    static int MinerCollect(BlockPropType blockType, int num, int lv);

    // Counts the waiting orders.
    static int GetUndoNum();
    // The cached result of the last GetUndoNum.
    static int MinerTaskNum();
    // Alias of MinerTaskNum.
    static int UndoTaskNum() { return MinerTaskNum(); }
    // Writes the row.
    static void Update(const HallTaskMiner &task);
    // Deletes every order.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
