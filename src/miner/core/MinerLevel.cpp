/*
 * Books a passed level: the first pass inserts the level's row, later passes add their gold to it,
 * and a level counts as passed as soon as its row exists.
 */
#include "miner/core/MinerLevel.h"

#include "data/DBController.h"
#include "empire/records/CourtState.h"
#include "empire/records/TaskHelper.h"
#include "miner/ui/UIController.h"

namespace Orvane::Game::Lumbrell::Miner {

RECORD(MinerLevel);

std::optional<MinerLevel> MinerLevel::GetLevel(int level) {
    return DBController::DB().First<MinerLevel>("SELECT * FROM MinerLevel WHERE lv = ?", level);
}

bool MinerLevel::PassLevelStatus(int level) { return GetLevel(level).has_value(); }

void MinerLevel::PassLevel(int level) {
    ZurezaDeru::Court().now_note.clear();
    ZurezaDeru::TaskHelper::ChallengeTaskFinished();
    const float reward = float(UIController::gold);
    if (std::optional<MinerLevel> row = GetLevel(level)) {
        row->status = 1;
        row->gold += reward;
        row->gold_grow += 2 * float(level);
        DBController::DB().Update(*row);
        return;
    }
    MinerLevel row;
    row.lv = level;
    row.status = 1;
    row.gold = reward;
    // Level 1 starts at 180 and level 2 at 0.3 * 256 * 2 = 153.6; a repeated pass then adds 2 *
    // level, so 4 for level 2.
    row.gold_grow = level == 1 ? 180 : 0.3f * 256 * float(level);
    DBController::DB().Insert(row);
}

}  // namespace Orvane::Game::Lumbrell::Miner
