/*
 * Keeps the challenge's row in memory and writes it back after changes. CurrentLevel fills the
 * cache when it is empty, and the other methods then change that copy and call Update. Reset and
 * Restart write to the table directly, and Reset also drops the cache so that the next reader
 * loads the row again.
 */
#include "defence/challenge/ChallengeLevel.h"

#include "empire/Db.h"
#include "empire/records/HallReward.h"
#include "empire/records/HallTask.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::Challenge {

RECORD(ChallengeLevel);

namespace {

constexpr float PrizePerLevel = 100'000;

std::optional<ChallengeLevel> cached;

// Adds to an amount of the row and saves it.
void Add(float ChallengeLevel::*column, float amount) {
    // Also fills the cache, which makes the access below valid.
    if (!ChallengeLevel::CurrentLevel()) return;
    *cached.*column += amount;
    ChallengeLevel::Update();
}

// Leads from a level that was passed to the next.
void Pass(ChallengeLevel &level) {
    // Replaying a level up to best_lv gives no second prize. The prize must be booked before the
    // lines below replace the level number and the amounts.
    if (level.lv > level.best_lv) {
        level.best_lv = level.lv;
        ZurezaDeru::HallReward::AddReward(ZurezaDeru::RewardType::IdiomChallenge, level.lv, level.reward_gold,
                                          level.reward_food);
    }
    ++level.lv;
    // After passing level 3, lv is 4, five idioms are asked for, and each reward is 400,000.
    level.idiom_num = level.lv + 1;
    level.reward_gold = float(level.lv) * PrizePerLevel;
    level.reward_food = level.reward_gold;
    level.finished_num = 0;
}

}  // namespace

// Both branches give the cache itself, so callers can change the row through the result. While the
// table is empty, each call queries it again.
std::optional<ChallengeLevel> &ChallengeLevel::CurrentLevel() { return cached ? cached : CurrentLevelData(); }

std::optional<ChallengeLevel> &ChallengeLevel::CurrentLevelData() {
    cached = Db().First<ChallengeLevel>("SELECT * FROM ChallengeLevel");
    return cached;
}

std::vector<ChallengeLevel> ChallengeLevel::GetLevels() {
    return Db().List<ChallengeLevel>("SELECT * FROM ChallengeLevel ORDER BY level_id");
}

void ChallengeLevel::Update() {
    if (cached) Db().Update(*cached);
}

void ChallengeLevel::Reset() {
    Db().Execute("UPDATE ChallengeLevel SET food = 0, area = 0, gold = 0, finished_num = 0");
    // A kept copy would still hold the old amounts, and the next Update would write them back.
    cached.reset();
    item_num = 0;
}

void ChallengeLevel::Restart() {
    Db().Execute("UPDATE ChallengeLevel SET gold = 0, earn_area = 0, earn_gold = 0, finished_num = 0");
    item_num = 0;
}

void ChallengeLevel::Init() {
    if (!CurrentLevel()) return;
    std::vector<std::string> cell = Split(cached->pos, ",");
    // A position without a comma, such as "5", splits into fewer than two parts and gives the cell
    // (-8, 2).
    if (cell.size() < 2) cell = {"-8", "2"};
    start_x = Utils::ValueToInt(cell[0]);
    start_y = Utils::ValueToInt(cell[1]);
    cached->gold = 0;
    cached->area = 0;
    Update();
}

void ChallengeLevel::UpdateChallengeStatus(bool isSuccess) {
    if (!CurrentLevel()) return;
    ++(isSuccess ? cached->successed : cached->failed);
    ++cached->play;
    // Comes before the hall is told, so after a success the hall gets the number of the next
    // level. After a failure lv stays.
    if (isSuccess) Pass(*cached);
    ZurezaDeru::HallTask::UpdateIdiomChallenge(cached->lv);
    Update();
}

void ChallengeLevel::AddGold(float amount) { Add(&ChallengeLevel::gold, amount); }
void ChallengeLevel::AddFood(float amount) { Add(&ChallengeLevel::food, amount); }
void ChallengeLevel::AddArea(float amount) { Add(&ChallengeLevel::area, amount); }

}  // namespace Orvane::Game::Lumbrell::Challenge
