/*
 * Reads and writes the worker rows without caching them, and clears them together with the
 * in-memory count that Deploy raises.
 */
#include "empire/army/DefenceWorker.h"

#include "empire/Db.h"

namespace Orvane::Game::Lumbrell {

RECORD(DefenceWorker);

std::vector<DefenceWorker> DefenceWorker::GetWorkers() {
    return Db().List<DefenceWorker>("SELECT * FROM DefenceWorker ORDER BY num DESC");
}

std::optional<DefenceWorker> DefenceWorker::GetWorker(BlockPropType type) {
    return Db().First<DefenceWorker>("SELECT * FROM DefenceWorker WHERE type = ? ORDER BY worker_id DESC", type);
}

void DefenceWorker::Delete(const DefenceWorker &prop) {
    // With two arguments SQLite's max works per row, so 0 stays 0; the passed object keeps its old
    // `num`.
    Db().Execute("UPDATE DefenceWorker SET num = max(num - 1, 0) WHERE worker_id = ?", prop.worker_id);
}

void DefenceWorker::Update(const DefenceWorker &worker) { Db().Update(worker); }

void DefenceWorker::Reset() {
    Db().Execute("DELETE FROM DefenceWorker");
    used = 0;
}

}  // namespace Orvane::Game::Lumbrell
