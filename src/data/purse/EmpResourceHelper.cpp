/*
 * Connects the court and the screens with the purse: it carries out payments and earnings, reports
 * amounts, applies growth and production, lets robbers take their share and prepares a new empire.
 * Column reads the cached row of a main kind, Num asks the database, and Edit takes a fresh row,
 * changes it and saves it; which of them a function uses decides whether it sees unsaved
 * additions. The flag isAsset and the counter populGrowUpdate live only as long as the program
 * runs. Reset changes rows by SQL past the caches and therefore ends with LoadData.
 */
#include "data/purse/EmpResourceHelper.h"

#include <algorithm>

#include "data/DBController.h"
#include "data/ModeServices.h"
#include "data/purse/DataHelper.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell {

using ZurezaDeru::BlockOfficerType;
using ZurezaDeru::FinanceType;

// The purpose and the officer are dropped here; just the amount reaches the purse.
void ModeServices::PayFoodFromPurse(FinanceType, BlockOfficerType, float amount) {
    EmpResourceUseHelper::UseFood(amount);
}

void ModeServices::PayGoldFromPurse(FinanceType, BlockOfficerType, float amount) {
    EmpResourceUseHelper::UseGold(amount);
}

// The type is passed on because AddGold books tax income in a column of its own.
void ModeServices::EarnGoldIntoPurse(FinanceType type, BlockOfficerType, float amount) {
    EmpResourceAddHelper::AddItem(BlockPropType::MainGold, amount, type);
}

namespace EmpResourceHelper {

namespace {

bool isAsset = true;
int populGrowUpdate = 0;

// The amount of a kind, read afresh.
float Num(BlockPropType type) { return EmpResource::GetResourceNum(type, 0); }

// A column of the cached row of a main kind.
float Column(BlockPropType type, float EmpResource::*column) {
    const auto &row = EmpResource::Cached(type);
    return row ? *row.*column : 0;
}

// Adds to a cached row without saving.
void AddUnsaved(BlockPropType type, float value) {
    // The next re-read drops this addition unless the cached row is saved first. With 100 people
    // stored, AddPopulValue(5) shows 105; AddPopulGrow(2) then saves 107, whereas AddPopul with 2
    // reads afresh and would save 102.
    if (auto &row = EmpResource::Cached(type)) row->num += value;
}

// Changes a fresh row and saves it; nothing without a row.
template <class Change> void Edit(BlockPropType type, Change change) {
    // Update settles the marks as well: a change to 0 takes the row from the robbers, and one
    // above 0 lists an exhausted row again.
    if (auto row = EmpResource::GetResource(type, false)) {
        change(*row);
        EmpResource::Update(*row);
    }
}

// Sets the amount of a kind and saves it.
void SetStore(BlockPropType type, float value) {
    Edit(type, [value](EmpResource &row) { row.num = value; });
}

}  // namespace

float FoodValue() { return Column(BlockPropType::MainFood, &EmpResource::num); }
void SetFoodValue(float value) {
    if (std::optional<EmpResource> row = EmpResource::Cached(BlockPropType::MainFood)) {
        row->num = std::max(value, 0.f);
        EmpResource::Update(*row);
    }
}
float BookValue() { return Column(BlockPropType::MainBookWar, &EmpResource::num); }
float LandValue() { return Column(BlockPropType::MainLand, &EmpResource::num); }
float PopulValue() { return Column(BlockPropType::MainPopul, &EmpResource::num); }
void AddLandValue(float value) { AddUnsaved(BlockPropType::MainLand, value); }
void AddPopulValue(float value) { AddUnsaved(BlockPropType::MainPopul, value); }
float CityValue() { return Column(BlockPropType::MainCity, &EmpResource::num); }
float LoseCityValue() { return Num(BlockPropType::ExtraCityLose); }
float GoldTaxed() { return Column(BlockPropType::MainGold, &EmpResource::tax); }
float FoodTaxed() { return Column(BlockPropType::MainFood, &EmpResource::tax); }
float GoldTaxing() { return Column(BlockPropType::MainGold, &EmpResource::grow); }
float FoodTaxing() { return Column(BlockPropType::MainFood, &EmpResource::grow); }
// The result may be negative: 500 gold against a debt of 800 gives -300. The gold is the cached
// amount, the debt is read now.
float GoldNetAssetValue() { return EmpResource::GoldValue() - Num(BlockPropType::ExtraGoldDebt); }
float FoodNetAssetValue() { return FoodValue() - Num(BlockPropType::ExtraFoodDebt); }

float SoldierFreeValue() { return Column(BlockPropType::PeopleSoldier, &EmpResource::num); }
float SoldierWorkValue() { return Num(BlockPropType::ExtraSoldierWork); }
float SoldierValue() {
    // 40 free and 60 in the field make 100, but without a row of free soldiers the sum is 0.
    return EmpResource::Cached(BlockPropType::PeopleSoldier) ? SoldierFreeValue() + SoldierWorkValue() : 0;
}
float GuarderValue() {
    const auto &row = EmpResource::Cached(BlockPropType::PeopleGuarder);
    return row ? row->num + Num(BlockPropType::ExtraGuarderWork) : 0;
}
float ArmyTotalValue() { return SoldierValue() + GuarderValue(); }
float SoldierRealValue() { return EmpResource::Soldier(); }
float GuarderRealValue() {
    // Fresh also renews the cached slot, so GuarderValue works with this number afterwards.
    const auto &row = EmpResource::Fresh(BlockPropType::PeopleGuarder);
    return row ? row->num : 0;
}
float ArrowValue() { return Num(BlockPropType::WeaponArrow); }

float PeopleStoreGold() { return Num(BlockPropType::ExtraPeopleStoreGold); }
float PeopleStoreFood() { return Num(BlockPropType::ExtraPeopleStoreFood); }
void SetPeopleStoreGold(float value) { SetStore(BlockPropType::ExtraPeopleStoreGold, value); }
void SetPeopleStoreFood(float value) { SetStore(BlockPropType::ExtraPeopleStoreFood, value); }

float PopulGrow() { return Column(BlockPropType::MainPopul, &EmpResource::grow); }
void AddPopulGrow(float value) {
    if (std::optional<EmpResource> row = EmpResource::Cached(BlockPropType::MainPopul)) {
        row->num += value;
        EmpResource::Update(*row);
    }
    constexpr int StepsBeforeRecount = 30;
    // The counter is compared before it is raised: calls 1 to 30 see 0 to 29, and from call 31 on
    // the land is worked out anew.
    if (populGrowUpdate++ >= StepsBeforeRecount) ModeServices::landChanged();
}
float SoldierGrow() { return Column(BlockPropType::PeopleSoldier, &EmpResource::grow); }
void AddSoldierGrow(float value) {
    Edit(BlockPropType::PeopleSoldier, [value](EmpResource &row) { row.num += value; });
}
float GuarderGrow() { return Column(BlockPropType::PeopleGuarder, &EmpResource::grow); }
void AddGuarderGrow(float value) {
    Edit(BlockPropType::PeopleGuarder, [value](EmpResource &row) { row.num += value; });
}

void AddThing(const HallThingAble &thing) {
    // A known row gains the amount and keeps its name and display. For a new row the pick's own
    // name serves only when the kind has none.
    if (auto row = EmpResource::Get(thing.sub_type)) {
        row->num += thing.num;
        EmpResource::Update(*row);
        return;
    }
    EmpResource made;
    made.name = DataHelper::GetPropName(thing.sub_type);
    if (made.name.empty()) made.name = thing.name;
    made.prop_type = thing.sub_type;
    made.num = thing.num;
    made.steal = 1;
    made.display = thing.display;
    EmpResource::Insert(made);
}

void AddLevelGold(float amount) {
    // Raises the stock and the total only; the collected tax and the day's gain do not include
    // this gold.
    Edit(BlockPropType::MainGold, [amount](EmpResource &row) {
        row.num += amount;
        row.total += amount;
    });
}
void _GoldGrow(int num) {
    Edit(BlockPropType::MainGold, [num](EmpResource &row) { row.grow += float(num); });
}
void _FoodGrow(int num) {
    Edit(BlockPropType::MainFood, [num](EmpResource &row) { row.grow += float(num); });
}
void _FoodGrowReset(int num) {
    Edit(BlockPropType::MainFood, [num](EmpResource &row) { row.grow = row.tax = float(num); });
}
void MinerAdd(int, float num) { EmpResourceAddHelper::AddItem(BlockPropType::Empty, num); }

bool UseingArrow(bool isCheck) {
    auto row = EmpResource::GetResource(BlockPropType::WeaponArrow, false);
    // Less than one whole arrow, such as 0.5, counts as none.
    if (!row || row->num < 1) return false;
    if (isCheck) return true;
    row->num -= 1;
    EmpResource::Update(*row);
    return true;
}

void OnProduction(const std::map<BlockPropType, int> &mats) {
    // The stock is not compared with the need, so the caller has to do that first; kinds without a
    // row are passed over. The init-capture is there because C++17 lambdas cannot capture a
    // structured binding directly.
    for (const auto &[kind, count] : mats) Edit(kind, [count = count](EmpResource &row) { row.num -= float(count); });
}

void CityInfo() {
    // The stored number is one above the controlled cities: 3 are saved as 4.
    const float cities = float(ModeServices::controlledCities()) + 1;
    SetStore(BlockPropType::MainCity, cities);
    // Saving refreshes the cached rows of all other main kinds.
    EmpResource::Fresh(BlockPropType::MainCity);
}

bool IsAsset() {
    // While something is found the query runs at each call. GetRob does not look at this flag, so
    // a caller that wants to respect it asks here first.
    if (isAsset)
        isAsset =
            DBController::DB().Int("SELECT COUNT(*) FROM EmpResource WHERE res > 0 AND num > 0 AND steal = 1") > 0;
    return isAsset;
}

std::optional<EmpResource> GetAsset() {
    // The steal mark alone is not enough: the row also needs stock and a res above 0, a column for
    // which EmpResource declares no field.
    return DBController::DB().First<EmpResource>(
        "SELECT * FROM EmpResource WHERE res > 0 AND num > 0 AND steal = 1 ORDER BY random() LIMIT 1");
}

std::vector<EmpResource> GetAssets() {
    return DBController::DB().List<EmpResource>("SELECT * FROM EmpResource WHERE res > 0 AND num > 0 AND steal = 1");
}

namespace {

// Robbers take a share of great stores, a handful of middling ones, and all of small ones.
float Loot(float held, float lowShare, float highShare) {
    // Grain of 200000 at 0.05 to 0.2 loses 10000 to 40000. Exactly 100000 falls to the next line
    // and loses 5000 to 10000, while 10000 is lost whole. The loot thus stays within what is held,
    // provided that the shares do not exceed 1.
    if (held > 100000) return held * Random::Range(lowShare, highShare);
    return held > 10000 ? float(Random::Range(5000, 10000)) : held;
}

// What robbers take of goods that are counted by the piece.
float LootOfGoods(float held) {
    // A stock of 600 loses 100 to 500, one of 500 loses 50 to 100, one of 100 loses 5 to 10, and
    // 10 or less goes entirely.
    if (held > 500) return float(Random::Range(100, 500));
    if (held > 100) return float(Random::Range(50, 100));
    return held > 10 ? float(Random::Range(5, 10)) : held;
}

}  // namespace

std::optional<Rob> GetRob() {
    const auto row = GetAsset();
    if (!row) return {};
    Rob rob{row->prop_type, row->num, "件"};
    // Grain and gold leave through the court's payment calls under the type Rob; arrows and other
    // goods go straight to UseItem.
    switch (rob.sub_type) {
    case BlockPropType::MainFood:
        rob = {rob.sub_type, Loot(row->num, 0.05f, 0.2f), "斤"};
        ModeServices::payFood(FinanceType::Rob, BlockOfficerType::MinBaiXing, rob.amount);
        break;
    case BlockPropType::MainGold:
        rob = {rob.sub_type, Loot(row->num, 0.02f, 0.05f), "两"};
        ModeServices::payGold(FinanceType::Rob, BlockOfficerType::MinBaiXing, rob.amount);
        break;
    case BlockPropType::WeaponArrow:
        // Of 350 arrows 200 are taken, of 120 all.
        rob = {rob.sub_type, std::min(row->num, 200.f), "支"};
        EmpResourceUseHelper::UseItem(rob.sub_type, rob.amount);
        break;
    default: rob.amount = LootOfGoods(row->num); EmpResourceUseHelper::UseItem(rob.sub_type, rob.amount);
    }
    return rob;
}

std::vector<EmpResource> GetGiftBags() {
    // Rows with res at 0, which robbers pass over, are included, and so are rows that display
    // keeps off the lists.
    return DBController::DB().List<EmpResource>(
        "SELECT * FROM EmpResource WHERE status > -1 AND res >= 0 ORDER BY gps ASC, num DESC");
}

void Reset() {
    // These seven go to 0 even where they have no start_num, so this has to come before the
    // statement that hands out starting amounts.
    for (const BlockPropType type :
         {BlockPropType::MainFood, BlockPropType::MainGold, BlockPropType::MainLand, BlockPropType::MainPopul,
          BlockPropType::PeopleSoldier, BlockPropType::PeopleGuarder, BlockPropType::MainCity})
        SetStore(type, 0);
    DBController::DB().Execute("DELETE FROM EmpResource WHERE gps != 1");
    DBController::DB().Execute("UPDATE EmpResource SET grow = 0");
    // With res above 0, a start_num of 5 gives num 5, steal 1 and status 1. A start_num of 0 gives
    // status -1 on a displayed row and 1 on a hidden one. Rows without a start_num keep their
    // amount.
    DBController::DB().Execute("UPDATE EmpResource SET num = start_num, steal = res > 0 AND start_num >= 2, "
                               "status = iif(start_num > 0 OR display = 0, 1, -1) WHERE start_num NOT NULL");
    // The statements above went past Update, so the caches would still show the old empire without
    // this. It also raises the energy if the play day is new.
    EmpResource::LoadData();
}

}  // namespace EmpResourceHelper

}  // namespace Orvane::Game::Lumbrell
