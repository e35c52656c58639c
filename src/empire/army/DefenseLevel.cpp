/*
 * Holds the row of the level being played in one cached object and passes the battle's purse,
 * gains and results through it to the database. Column reads a member and Raise adds to one and
 * saves; both load the row when none is cached. Collected items live in a static list, are saved
 * as text in the row, and are parsed back when the row is read in the defence. Init prepares a
 * battle, Take, Pay and UpdateStatus book its outcome, and Reset drops the cached row.
 */
#include "empire/army/DefenseLevel.h"

#include <algorithm>

#include "data/modes/CourtTypes.h"
#include "data/player/EmpUser.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "empire/Db.h"
#include "empire/army/DefenceGate.h"
#include "empire/army/DefenceWeapon.h"
#include "empire/army/Families.h"
#include "empire/records/HallReward.h"
#include "empire/sim/LogicFinanceController.h"
#include "engine/format.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/GameEnums.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell {

RECORD(DefenseLevel);

namespace {

using ZurezaDeru::BlockOfficerType;
using ZurezaDeru::FinanceType;
using Count = std::pair<BlockPropType, int>;
using Cell = std::pair<int, int>;

constexpr Cell DefaultCamp{-8, 2}, DefaultKing{2, 2};
constexpr int NaturePowersOfALevel = 3;

// Not compared with DefCurrentLevelId: after that id changes, the old row stays in use until
// CurrentLevelData or Reset is called.
std::optional<DefenseLevel> current;
int spareWaveId = -1;

// A column of the current row; 0 without one.
template <class T> T Column(T DefenseLevel::*column) {
    const auto &level = DefenseLevel::CurrentLevel();
    return level ? *level.*column : T();
}

// Adds to a column of the current row and saves it.
template <class T> void Raise(T DefenseLevel::*column, T amount) {
    if (auto &level = DefenseLevel::CurrentLevel()) *level.*column += amount;
    DefenseLevel::Update();
}

// Reads "x,y".
Cell ParseCell(const std::string &text, Cell otherwise) {
    // "-8,2" gives {-8, 2}; a text with fewer than two parts gives the fallback cell, and parts
    // after the second are ignored.
    const std::vector<std::string> parts = Split(text, ",");
    return parts.size() < 2 ? otherwise : Cell{Utils::ValueToInt(parts[0]), Utils::ValueToInt(parts[1])};
}

// Reads "kind=count&kind=count" and skips what is no such pair.
std::vector<Count> ParseCounts(const std::string &text) {
    std::vector<Count> counts;
    // "101=2&304=1" gives (101, 2) and (304, 1). Order and duplicates are kept; the callers add up
    // equal kinds.
    for (const std::string &pair : Split(text, "&"))
        if (const auto parts = Split(pair, "="); parts.size() == 2 && parts[0] != "prop")
            counts.emplace_back(BlockPropType(Utils::ValueToInt(parts[0])), Utils::ValueToInt(parts[1]));
    return counts;
}

// The count of what was collected of a kind; nothing before the first.
int *Collected(BlockPropType kind) {
    // The pointer leads into the vector, so it must not be used after an entry is added or the
    // list is cleared.
    const auto found = std::ranges::find(DefenseLevel::items_collected, kind, &Count::first);
    return found == DefenseLevel::items_collected.end() ? nullptr : &found->second;
}

// How many of a kind the level's idioms carry.
int Carried(BlockPropType kind) { return DefenseLevel::items.contains(kind) ? DefenseLevel::items.at(kind) : 0; }

// Whether so many of a kind are in stock; kinds that have no stock always are.
bool InStock(BlockPropType kind, int wanted) {
    if (Families::Gates.Has(kind)) return DefenceGate::GetGate(kind).value_or(DefenceGate()).num >= wanted;
    // The range leaves out WeaponStart and includes WeaponEnd.
    if (kind > BlockPropType::WeaponStart && kind <= BlockPropType::WeaponEnd)
        return DefenceWeapon::GetCrossBowNum(kind) >= wanted;
    return kind != BlockPropType::MainGold || EmpResource::GoldValue() >= float(wanted);
}

}  // namespace

std::optional<DefenseLevel> &DefenseLevel::CurrentLevelData() {
    // Replaces the cached object, so changes that were not saved, such as those of SetDog, are
    // lost here.
    current = GetLevel(DefCurrentLevelId);
    if (AppConstant::gameType == GameSceneType::Defence) {
        // ParsePropItems adds to the list, so without clearing it a second read would turn a
        // stored 101=2 into a count of 4.
        items_collected.clear();
        if (current) ParsePropItems(current->item_datas);
    }
    return current;
}

// A read that finds no row leaves the cache empty, so the next call asks the database again.
std::optional<DefenseLevel> &DefenseLevel::CurrentLevel() { return current ? current : CurrentLevelData(); }

std::optional<DefenseLevel> DefenseLevel::GetLevel(int level_id) {
    return Db().First<DefenseLevel>("SELECT * FROM DefenseLevel WHERE level_id = ?", level_id);
}

std::vector<DefenseLevel> DefenseLevel::GetLevels() {
    return Db().List<DefenseLevel>("SELECT * FROM DefenseLevel ORDER BY level_id");
}

int DefenseLevel::DefBestLevelId() {
    return int(Db().Int("SELECT max(level_id) FROM DefenseLevel WHERE successed > 0"));
}

int DefenseLevel::CurrentWaveId() { return spareWaveId; }
void DefenseLevel::SetCurrentWaveId(int wave) { spareWaveId = std::max(wave, 1); }

void DefenseLevel::Update() {
    if (current) Db().Update(*current);
}

float DefenseLevel::Gold() { return Column(&DefenseLevel::gold); }
float DefenseLevel::Food() { return Column(&DefenseLevel::food); }
float DefenseLevel::GetArea() { return Column(&DefenseLevel::area); }
int DefenseLevel::Dog() { return Column(&DefenseLevel::killed); }
bool DefenseLevel::Free() { return Column(&DefenseLevel::free) > 0; }
int DefenseLevel::IdiomNum() { return Column(&DefenseLevel::idiom_num); }
// Looks at the cached row without loading one, so it gives 0 until something else has read the
// level, and WavesFinished takes 0 as finished.
int DefenseLevel::WavesTotal() { return current ? current->waves : 0; }

void DefenseLevel::AddGold(float amount) { Raise(&DefenseLevel::gold, amount); }
void DefenseLevel::AddFood(float amount) { Raise(&DefenseLevel::food, amount); }
void DefenseLevel::AddArea(float amount) { Raise(&DefenseLevel::area, amount); }
void DefenseLevel::UpdatePropNum(int prop_num) { Raise(&DefenseLevel::prop_num, prop_num); }
void DefenseLevel::UpdateNatureNum(int prop_num) { Raise(&DefenseLevel::nature_num, prop_num); }
void DefenseLevel::UpgradeUpdate(bool isAtk, bool) { Raise(isAtk ? &DefenseLevel::ad_atk : &DefenseLevel::ad_def, 1); }

// Two powers gained still leave room for a third; at three the answer is false.
bool DefenseLevel::HasNatureLeft() { return CurrentLevel() && current->nature_num < NaturePowersOfALevel; }

float DefenseLevel::InitLevelData(int gold, int bow) {
    if (CurrentLevel()) current->gold = float(gold);
    Update();
    // AddBow changes owned kinds only, so these crossbows don't unlock the tower.
    if (bow > 0) DefenceWeapon::AddBow(BlockPropType::CrossbowNormal, bow);
    return float(gold);
}

void DefenseLevel::SetDog(int killed) {
    // Reaches the table with the next Update, whichever method calls it.
    if (CurrentLevel()) current->killed = killed;
}

void DefenseLevel::PassDefLevel() { EmpUser::Update(); }

float DefenseLevel::Take(int gold, int food) {
    Raise(&DefenseLevel::play, 1);
    Raise(&DefenseLevel::earn_gold, gold);
    Raise(&DefenseLevel::earn_food, food);
    ZurezaDeru::LogicFinanceController::Earn(FinanceType::DefenseLevelReward, float(gold), float(food));
    return float(gold);
}

float DefenseLevel::Pay(int gold, int area) {
    Raise(&DefenseLevel::play, 1);
    // A level that has booked something is settled, also by a defeat that found the treasury empty.
    Raise(&DefenseLevel::earn_gold, -std::max(gold, 1));
    // Column gives 0 without a current row, so in that case neither treasury nor land is charged,
    // though the gold is still returned.
    if (Column(&DefenseLevel::level_id) > 0) {
        ZurezaDeru::LogicFinanceController::PayGold(FinanceType::DefenceGame, BlockOfficerType::HuangDi, float(gold));
        EmpResourceUseHelper::UseLand(float(area));
    }
    return float(gold);
}

void DefenseLevel::Lose(int gold, int food) {
    EmpResourceUseHelper::UseGold(float(gold));
    EmpResourceUseHelper::UseFood(float(food));
}

void DefenseLevel::UpdateStatus(bool isSuccess, int) {
    if (!CurrentLevel()) return;
    // The conditional yields the member itself, so the increment lands in the row; the one Update
    // at the end saves it together with `play`.
    ++(isSuccess ? current->successed : current->failed);
    ++current->play;
    if (isSuccess)
        ZurezaDeru::HallReward::AddReward(ZurezaDeru::RewardType::Defense, current->lv, float(current->reward_gold),
                                          float(current->reward_food));
    Update();
}

void DefenseLevel::Init() {
    if (!CurrentLevel()) return;
    std::tie(start_x, start_y) = ParseCell(current->pos, DefaultCamp);
    std::tie(king_x, king_y) = ParseCell(current->king_pos, DefaultKing);
    // Gold and area start anew whatever the last battle left; the other columns keep what the row
    // holds.
    current->gold = StartGold;
    current->area = 0;
    Update();
}

void DefenseLevel::Reset() {
    // Area has to be cleared and saved before the cached row is dropped, since Update does nothing
    // without one.
    if (current) current->area = 0;
    Update();
    current.reset();
    IdiomFinishedNum = 0;
}

void DefenseLevel::Restart() {
    // Comes before the statement below; a row still cached would later write its old purse and
    // counts back over the cleared columns.
    Reset();
    items.clear();
    items_collected.clear();
    Db().Execute("UPDATE DefenseLevel SET gold = 0, food = 0, area = 0, earn_gold = 0, earn_food = 0, nature_num = 0, "
                 "prop_num = 0, killed = 0, item_datas = '', ad_atk = 0, ad_def = 0");
}

void DefenseLevel::ParsePropItems(const std::string &data) {
    for (const Count &count : ParseCounts(data)) {
        // Merges equal kinds: "101=2&101=1" ends as one entry of 3.
        if (int *collected = Collected(count.first)) *collected += count.second;
        else items_collected.push_back(count);
    }
}

bool DefenseLevel::Collect(BlockPropType subType) {
    if (subType == BlockPropType::Empty) return false;
    // Reading the row refills what was collected, so it must come first.
    CurrentLevel();
    int *collected = Collected(subType);
    // If the level carries 2 of a kind and 2 are collected, a third is refused and nothing is
    // saved.
    if (collected && *collected >= Carried(subType)) return false;
    if (collected) ++*collected;
    else items_collected.emplace_back(subType, 1);
    CollectedUpdate();
    return true;
}

void DefenseLevel::CollectedUpdate() {
    // With nothing collected the stored text is left as it is.
    if (items_collected.empty() || !current) return;
    std::vector<std::string> pairs;
    for (const auto &[kind, count] : items_collected) pairs.push_back(Format("{0}={1}", kind, count));
    current->item_datas = Join(pairs, "&");
    Update();
}

int DefenseLevel::GetItemNum(BlockPropType subType) {
    const int *collected = Collected(subType);
    // With 3 carried and 1 collected, 2 remain.
    return Carried(subType) - (collected ? *collected : 0);
}

DefenseLevel::Items DefenseLevel::ParseRequireItems(int gold, const std::string &data) {
    // Gold is in the map even when it is 0, and a gold entry in the text is added to it: 100 and
    // another 50 make 150.
    Items required{{BlockPropType::MainGold, gold}};
    for (const auto &[kind, count] : ParseCounts(data)) required[kind] += count;
    return required;
}

bool DefenseLevel::StartCheck(const Items &items) {
    // Takes nothing from the stock. An empty requirement passes, and the first kind that falls
    // short ends the search.
    return std::ranges::all_of(items, [](const auto &item) { return InStock(item.first, item.second); });
}

}  // namespace Orvane::Game::Lumbrell
