/*
 * Writes the finished idioms against the level's total into the tips, for example "已成 3 / 8 条".
 */
#include "defence/battle/BattleTray.h"

#include "empire/army/DefenseLevel.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(BattleTray, "Defence.BattleTray");

void BattleTray::ShowProgress() {
    ShowAreasTips(Format("已成 {0} / {1} 条", DefenseLevel::IdiomFinishedNum, DefenseLevel::IdiomNum()));
}

}  // namespace Orvane::Game::Lumbrell::Defence
