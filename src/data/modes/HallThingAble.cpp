/*
 * Reads and writes the picks for a new empire and answers whether the jade ruyi is held. GetThings
 * goes by status alone, while Reset changes only display, so a reset leaves the offer as it was.
 */
#include "data/modes/HallThingAble.h"

#include "data/DBController.h"
#include "data/purse/EmpResource.h"

namespace Orvane::Game::Lumbrell {

RECORD(HallThingAble);

std::optional<HallThingAble> HallThingAble::Get(BlockPropType type) {
    return DBController::DB().First<HallThingAble>("SELECT * FROM HallThingAble WHERE sub_type = ?", type);
}

std::vector<HallThingAble> HallThingAble::GetThings() {
    return DBController::DB().List<HallThingAble>("SELECT * FROM HallThingAble WHERE status > -1 ORDER BY random()");
}

void HallThingAble::Update(const HallThingAble &thing) { DBController::DB().Update(thing); }

bool HallThingAble::IsRuyi() {
    // Only a yes is remembered; a no is looked up again on the next call.
    if (!isRuyi && Get(BlockPropType::TreasureJadeRuyi))
        isRuyi = EmpResource::GetResourceNum(BlockPropType::TreasureJadeRuyi, 0) > 0;
    return isRuyi;
}

void HallThingAble::Reset() {
    DBController::DB().Execute("UPDATE HallThingAble SET display = 1");
    // Must follow the update above, which would display these two again.
    DBController::DB().Execute("UPDATE HallThingAble SET display = -1 WHERE thing_id = 19 OR thing_id = 24");
}

}  // namespace Orvane::Game::Lumbrell
