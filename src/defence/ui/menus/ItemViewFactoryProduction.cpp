/*
 * Backs a workshop cell with the tower row of its subType, which each method reads afresh before
 * showing or changing it.
 */
#include "defence/ui/menus/ItemViewFactoryProduction.h"

#include <algorithm>

#include "data/purse/BlockPropType.h"
#include "empire/army/DefenceWeapon.h"
#include "empire/sim/Price.h"
#include "empire/sim/TaskPolicyHelper.h"
#include "engine/format.h"
#include "foundation/ui/Toast.h"

namespace Orvane::Game::Lumbrell::WeaponsInfo {

COMPONENT_NAMED(ItemViewFactoryProduction, "Defence.ItemViewFactoryProduction");

Workshop ItemViewFactoryProduction::Read() const { return DefenceWeapon::GetRow(subType); }

void ItemViewFactoryProduction::Work(int dismissed) {
    DefenceWeapon weapon = DefenceWeapon::GetRow(subType);
    DefenceWeapon::OnUpdateWorking(weapon);
    if (dismissed == 0) return;
    // The work is booked above while the crew is still complete; only then is the count lowered,
    // stopping at 0.
    weapon.worker_num = std::max(weapon.worker_num - dismissed, 0);
    DefenceWeapon::OnUpdate(weapon);
}

bool ItemViewFactoryProduction::Hire() {
    DefenceWeapon weapon = DefenceWeapon::GetRow(subType);
    // The fee is taken from the row before hiring and serves the toast alone; a negative count
    // from EmployWorker means refusal.
    const float cost = ZurezaDeru::Price().Pay(ZurezaDeru::TaskPolicyHelper::CrewFee(weapon), 0).gold;
    const int hired = ZurezaDeru::TaskPolicyHelper::EmployWorker(weapon, false);
    if (hired < 0) return false;
    Toast::Show(Format("已花费{0:F0}金币/雇佣{1}名工匠！", cost, hired), 2);
    return true;
}

}  // namespace Orvane::Game::Lumbrell::WeaponsInfo
