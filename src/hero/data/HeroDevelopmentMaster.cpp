/*
 * Keeps the hero's talents as one row in memory and answers from it whether a talent is owned and
 * whether a drop or holy strike comes up. Questions go through Data(), which loads the row at
 * first need, while SyncData and Activated change it and write it back. The drop rolls also share
 * counters that belong to the run, and Reset clears these together with the row.
 */
#include "hero/data/HeroDevelopmentMaster.h"

#include "data/DBController.h"
#include "engine/time.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/TimeHelper.h"
#include "hero/data/BattleLog.h"
#include "hero/data/DataHooks.h"
#include "hero/data/HeroUser.h"
#include "hero/data/TalentColumns.h"

namespace Orvane::Game::Lumbrell::Hero {

RECORD(HeroDevelopmentMaster);

namespace {

using namespace TalentColumns;

// Drops that each talent brings in a run at most.
constexpr int MostGold = 11, MostChickens = 10, MostPapers = 2, MostEquipment = 1, MostEquipmentShown = 50;
constexpr int PerCent = 100, PerMille = 1000;

std::optional<Row> kept;

// Rolls for a drop with a chance of `rate` in `outOf`, and counts a success.
bool RollDrop(float rate, int outOf, int &count, std::string_view label) {
    // The draw must lie below the rate: a rate of 5 wins with a draw of 4 but not with 5.
    if (rate <= float(Random::Range(0, outOf))) return false;
    ++count;
    BattleLog::Info("{0}{1}", label, count);
    return true;
}

}  // namespace

Row &HeroDevelopmentMaster::Data() {
    if (!kept) kept = DBController::DB().First<Row>("SELECT * FROM HeroDevelopmentMaster");
    // The fresh row is stored at once, so that later updates find one. The reference returned
    // holds only until the next Reset.
    if (!kept) DBController::DB().Insert(kept.emplace());
    return *kept;
}

void HeroDevelopmentMaster::Update() {
    Data().updated_at = TimeHelper::GetTimeStamp10();
    DBController::DB().Update(Data());
}

void HeroDevelopmentMaster::Reset() {
    kept.reset();
    droppedGoldNum = droppedChickenNum = droppedEquipmentNum = droppedDpNum = madWarriorNum = 0;
}

void HeroDevelopmentMaster::SyncData(const HeroDevelopmentMaster &server) {
    // This destroys the kept row, so `server` must not be the reference that Data() gives. It also
    // sets the run's counters back to 0.
    Reset();
    Row &row = Data();
    // A 0 from the server overwrites too, and so takes a talent away; the two indexes below keep
    // their old value instead.
    for (const Talent &talent : Talents) talent.Set(row, talent.In(server));
    if (server.main_index > 0) row.main_index = server.main_index;
    if (server.master_index > 0) row.master_index = server.master_index;
    DBController::DB().Update(row);
    DevelopmentHooks::syncIndexData(server.main_index, server.master_index);
    // The two talents add up: the first alone gives 1, the second alone 2, both 3.
    HeroUser::SetPlayerSpdup((server.player_spdup >= 1 ? 1.f : 0.f) + (server.player_spdmax >= 1 ? 2.f : 0.f));
}

void HeroDevelopmentMaster::Activated(DevelopmentMasterType masterType) {
    // A type without a column changes nothing, but the row is still saved with a new stamp.
    if (const Talent *talent = TalentOf(masterType)) talent->Set(Data(), 1);
    Update();
}

bool HeroDevelopmentMaster::IsActivation(DevelopmentMasterType masterType) {
    const Talent *talent = TalentOf(masterType);
    return talent && talent->In(Data()) > 0;
}

std::string HeroDevelopmentMaster::GetName(DevelopmentMasterType masterType) {
    const Talent *talent = TalentOf(masterType);
    return talent ? talent->name : "";
}

bool HeroDevelopmentMaster::CheckDropGold() { return Data().drop_gold > 0 && droppedGoldNum < MostGold; }
bool HeroDevelopmentMaster::CheckDropChicken() { return Data().drop_chicken > 0 && droppedChickenNum < MostChickens; }
bool HeroDevelopmentMaster::CheckDropDp() { return Data().drop_dp > 0 && droppedDpNum < MostPapers; }
bool HeroDevelopmentMaster::CheckDropEquipment() {
    return Data().drop_equipment > 0 && droppedEquipmentNum < MostEquipmentShown;
}

bool HeroDevelopmentMaster::IsDropGold() {
    return CheckDropGold() && RollDrop(AppConstant::DropGoldRate, PerCent, droppedGoldNum, "掉落【金币】:");
}

bool HeroDevelopmentMaster::IsDropEquipment() {
    // CheckDropEquipment still says yes after the first piece, as it counts up to 50; the limit of
    // 1 here is what ends the rolls.
    return CheckDropEquipment() && droppedEquipmentNum < MostEquipment &&
           RollDrop(AppConstant::DropEquipmentRate, PerMille, droppedEquipmentNum, "掉落【普通装备】:");
}

bool HeroDevelopmentMaster::IsDropChicken() {
    return CheckDropChicken() && RollDrop(AppConstant::DropChickenRate, PerCent, droppedChickenNum, "掉落【鸡腿】:");
}

bool HeroDevelopmentMaster::IsDropDp() {
    return CheckDropDp() && RollDrop(AppConstant::DropDpRate, PerMille, droppedDpNum, "掉落【图纸】:");
}

std::vector<HeroBlockSubType> HeroDevelopmentMaster::DroppedLists() {
    const Row &row = Data();
    std::vector<HeroBlockSubType> kinds;
    if (row.drop_chicken > 0) kinds.push_back(HeroBlockSubType::DroppedChicken);
    if (row.drop_dp > 0) kinds.push_back(HeroBlockSubType::DroppedDrawingPaper);
    if (row.drop_equipment > 0) kinds.push_back(HeroBlockSubType::DroppedEquipment);
    if (row.drop_gold > 0) kinds.push_back(HeroBlockSubType::DroppedGold);
    return kinds;
}

bool HeroDevelopmentMaster::IsHolyAttack() {
    return Data().holy_attack > 0 && AppConstant::HolyAttackRate >= float(Random::Range(0, PerMille));
}

bool HeroDevelopmentMaster::IsMadWarrior() {
    if (!GetMadWarrior()) return false;
    ++madWarriorNum;
    return true;
}

}  // namespace Orvane::Game::Lumbrell::Hero
