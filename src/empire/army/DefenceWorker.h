// The workers who were set to work on the board. The board makes their rows.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "data/purse/BlockPropType.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell {

class DefenceWorker : public BaseModel {
public:
    int worker_id = 0;
    std::string name;
    // What he is, and what he makes.
    BlockPropType type{}, product_type{};
    int x = 0, y = 0, status = 0, working_at = 0, num = 0;
    // The seconds of a work cycle, and those worked in the present one.
    int tact_time = 10, working_time = 0;
    int level = 0;
    float workload = 0;
    std::string note;

    MORE_FIELDS(BaseModel, worker_id, name, type, product_type, x, y, status, working_at, num, tact_time, working_time,
                level, workload, note)
    KEY(worker_id)

    // Those who were placed in the running battle.
    static inline int used = 0;

    // Every worker, by `num` downwards.
    static std::vector<DefenceWorker> GetWorkers();
    // The newest worker of a kind.
    static std::optional<DefenceWorker> GetWorker(BlockPropType type);
    // Lowers a worker's stored `num` by one, down to 0.
    static void Delete(const DefenceWorker &prop);
    // Writes the row.
    static void Update(const DefenceWorker &worker);
    // Alias of Update.
    static void OnUpdate(const DefenceWorker &worker) { Update(worker); }
    // Counts a worker who is placed.
    static void Deploy() { ++used; }
    // Deletes every worker.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell
