/*
 * Keeps what each office owns as rows in the table, with no copy in memory. Add is the way in for
 * salaries and gifts alike: it raises the row of that office and kind, or makes it if there is
 * none. Goods belong to the office and not to a person, so a successor finds them unless they were
 * deleted.
 */
#include "empire/records/HallOfficerBag.h"

#include "data/purse/DataHelper.h"
#include "empire/Db.h"
#include "empire/records/OfficerHelper.h"
#include "engine/format.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

RECORD(HallOfficerBag);

namespace {

// Draws how much of a kind a gift holds.
int GiftAmount(BlockPropType kind) {
    // Grain and gold come in hundreds, from 500 to 1900, and arrows from 1000 to 4900. Other kinds
    // come as 2 to 9 pieces, as the upper end of a range is left out.
    constexpr int Bundle = 100;
    if (kind == BlockPropType::MainFood || kind == BlockPropType::MainGold) return Random::Range(5, 20) * Bundle;
    return kind == BlockPropType::WeaponArrow ? Random::Range(10, 50) * Bundle : Random::Range(2, 10);
}

}  // namespace

void HallOfficerBag::Add(BlockOfficerType officer, BlockPropType sub_type, float num) {
    // Looking first keeps one row for each office and kind. A row that has sunk to 0 is found and
    // filled again.
    if (auto bag = Get(officer, sub_type)) {
        bag->num += num;
        return Update(*bag);
    }
    Db().Execute("INSERT INTO HallOfficerBag (name, sub_type, num, officer) VALUES (?, ?, ?, ?)",
                 DataHelper::GetPropName(sub_type), sub_type, num, officer);
}

std::string HallOfficerBag::GiveGifts(BlockOfficerType officer) {
    const BlockPropType kind = Random::Pick(OfficerHelper::PropGifts);
    const int amount = GiftAmount(kind);
    Add(officer, kind, float(amount));
    return Format("给您送了{0}{1}", amount, DataHelper::GetPropFullName(kind));
}

std::optional<HallOfficerBag> HallOfficerBag::Get(BlockOfficerType officer, BlockPropType type) {
    return Db().First<HallOfficerBag>("SELECT * FROM HallOfficerBag WHERE sub_type = ? AND officer = ?", type, officer);
}

std::vector<HallOfficerBag> HallOfficerBag::GetBags(BlockOfficerType officer) {
    return Db().List<HallOfficerBag>("SELECT * FROM HallOfficerBag WHERE officer = ? ORDER BY num DESC", officer);
}

// Relies on the enum placing land and cities no higher than MainCity. Rows that are used up are
// left out, though GetBags still lists them.
std::vector<HallOfficerBag> HallOfficerBag::GetAssets() {
    return Db().List<HallOfficerBag>("SELECT * FROM HallOfficerBag WHERE sub_type > ? AND num > 0",
                                     BlockPropType::MainCity);
}

void HallOfficerBag::Update(const HallOfficerBag &bag) { Db().Update(bag); }

void HallOfficerBag::Delete(BlockOfficerType officer, BlockPropType propType) {
    // Stops at 0, so 0.5 becomes 0 and not -0.5. The row itself stays.
    Db().Execute("UPDATE HallOfficerBag SET num = max(num - 1, 0) WHERE sub_type = ? AND officer = ?", propType,
                 officer);
}

void HallOfficerBag::Delete(BlockOfficerType officer) {
    Db().Execute("DELETE FROM HallOfficerBag WHERE officer = ?", officer);
}

void HallOfficerBag::Reset() { Db().Execute("DELETE FROM HallOfficerBag"); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
