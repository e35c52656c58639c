/*
 * Keeps the stock of what the court makes, in the same rows as the recipes. Making a piece spends
 * the materials, activates the ability and adds one to the stock; deleting takes one off and stops
 * at 0. Rows are neither inserted nor removed here, so a kind without a row stays at no stock.
 */
#include "data/modes/EmpHerb.h"

#include <algorithm>

#include "data/DBController.h"
#include "data/ModeServices.h"
#include "data/purse/EmpResourceHelper.h"

namespace Orvane::Game::Lumbrell {

RECORD(EmpHerb);

namespace {

// Adds a piece to a product's stock.
void AddOne(BlockPropType type) {
    // Status has to rise with the number, because GetHerbNum reports 0 while it is negative.
    DBController::DB().Execute("UPDATE EmpHerb SET num = num + 1, status = 1 WHERE type = ?", type);
}

}  // namespace

std::optional<EmpHerb> EmpHerb::GetHerb(BlockPropType type) {
    return DBController::DB().First<EmpHerb>("SELECT * FROM EmpHerb WHERE type = ?", type);
}

int EmpHerb::GetHerbNum(BlockPropType type) {
    const auto herb = GetHerb(type);
    return herb && herb->status >= 0 ? herb->num : 0;
}

std::vector<EmpHerb> EmpHerb::GetHerbs() {
    return DBController::DB().List<EmpHerb>("SELECT * FROM EmpHerb ORDER BY herb_id ASC");
}

void EmpHerb::OnProduction(BlockPropType subType, const std::map<BlockPropType, int> &mats) {
    DBController::DB().Together([&] {
        EmpResourceHelper::OnProduction(mats);
        ModeServices::activateAbility(subType);
        AddOne(subType);
    });
}

void EmpHerb::Activation(BlockPropType type) {
    // The test goes by number: whatever kind lies between these two counts as a crossbow.
    if (type >= BlockPropType::CrossbowNormal && type <= BlockPropType::CrossbowRare) AddOne(type);
}

void EmpHerb::Delete(EmpHerb &herb, int) {
    herb.num = std::max(0, herb.num - 1);
    DBController::DB().Update(herb);
}

void EmpHerb::Delete(BlockPropType type) {
    if (auto herb = GetHerb(type)) Delete(*herb);
}

void EmpHerb::Reset() { DBController::DB().Execute("UPDATE EmpHerb SET num = 0, status = -1"); }

}  // namespace Orvane::Game::Lumbrell
