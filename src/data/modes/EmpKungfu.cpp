/*
 * Looks up one row by skill and level together, and gives nothing when no row matches both.
 */
#include "data/modes/EmpKungfu.h"

#include "data/DBController.h"

namespace Orvane::Game::Lumbrell {

RECORD(EmpKungfu);

std::optional<EmpKungfu> EmpKungfu::GetKungfu(BlockPropType type, int level) {
    return DBController::DB().First<EmpKungfu>("SELECT * FROM EmpKungfu WHERE type = ? AND level = ?", type, level);
}

}  // namespace Orvane::Game::Lumbrell
