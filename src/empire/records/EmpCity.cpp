/*
 * Runs the defence as a chain of cities, taken in the order of city_id. Activation puts the first
 * one that is not held under attack, and Successed marks it as held and activates the next, until
 * none is left. Beside the table, the court state keeps the count of attacked cities, which
 * GetDefeceInfo refreshes, and the key of the current city, which is set apart from the attack
 * status.
 */
#include "empire/records/EmpCity.h"

#include "data/purse/BlockPropType.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceHelper.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "empire/Db.h"
#include "empire/records/CourtState.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

RECORD(EmpCity);

namespace {

// The first city that meets a condition.
std::optional<EmpCity> First(const std::string &condition) {
    return Db().First<EmpCity>("SELECT * FROM EmpCity WHERE " + condition + " ORDER BY city_id LIMIT 1");
}

// Writes into the purse how many cities are held and how many are still to be won: remedies and statistics read it.
void CountCities() {
    EmpResourceHelper::CityInfo();
    std::optional<EmpResource> lost = EmpResource::Get(BlockPropType::ExtraCityLose);
    if (!lost) return;
    // A city under attack has status 0, so it still counts among those to be won.
    lost->num = float(Db().Int("SELECT count(*) FROM EmpCity WHERE status <= 0 AND display > 0"));
    EmpResource::Update(*lost);
}

}  // namespace

std::optional<EmpCity> EmpCity::Activation(const std::string &reason) {
    CountCities();
    // This search also matches a city already under attack, so a second call before the victory
    // finds that one again rather than opening the next.
    auto city = GetNotActivatedCity();
    if (!city) return {};
    city->status = Attacked;
    city->locked = 0;
    city->reason = reason;
    Update(*city);
    GetDefeceInfo();
    return city;
}

void EmpCity::Successed(EmpCity &city) {
    city.status = Held;
    // Must be written before Activation searches, or the same city would be found and attacked
    // again. When no city is left, Activation returns before its own count, so the badge is
    // recounted here.
    Update(city);
    if (!Activation("")) GetDefeceInfo();
}

std::optional<EmpCity> EmpCity::GetNotActivatedCity() { return First("status <= 0 AND display > 0"); }
std::optional<EmpCity> EmpCity::GetAttackingCity() { return First("status = 0"); }
std::optional<EmpCity> EmpCity::GetTask() { return First("locked >= 0 AND status <= 0"); }
std::optional<EmpCity> EmpCity::GetCity() { return First("status > -1"); }

std::optional<EmpCity> EmpCity::GetCity(int city_id) {
    return Db().First<EmpCity>("SELECT * FROM EmpCity WHERE city_id = ?", city_id);
}

std::vector<EmpCity> EmpCity::GetCitys(int state_id) {
    return Db().List<EmpCity>("SELECT * FROM EmpCity WHERE state_id = ? ORDER BY city_id", state_id);
}

std::vector<EmpCity> EmpCity::GetCitys() { return Db().List<EmpCity>("SELECT * FROM EmpCity ORDER BY city_id"); }

BaseSqliteHelper EmpCity::GetControlCity() {
    return {.count = int(Db().Int("SELECT count(*) FROM EmpCity WHERE status > 0"))};
}

BaseSqliteHelper EmpCity::GetDefeceInfo() {
    // An aggregate without GROUP BY gives a row even when no city is attacked, so the result is
    // used unchecked.
    const auto attacked =
        Db().First<BaseSqliteHelper>("SELECT count(*) AS count, sum(land) AS sum FROM EmpCity WHERE status = 0");
    Court().defenceNum = attacked->count;
    return *attacked;
}

int EmpCity::DefenceNum() { return Court().defenceNum; }

std::optional<EmpCity> EmpCity::CurrentCity() {
    // Just the key is kept, so the row is read afresh. If the search below finds no city, the key
    // stays empty and the next call searches again.
    if (Court().currentCityId) return GetCity(*Court().currentCityId);
    auto city = GetAttackingCity();
    if (!city) city = GetCity();
    SetCurrentCity(city);
    return city;
}

void EmpCity::SetCurrentCity(const std::optional<EmpCity> &city) {
    Court().currentCityId = city ? std::optional(city->city_id) : std::nullopt;
}

// Looks at the key first, because CurrentCity would otherwise choose a city and set it as a side
// effect.
int EmpCity::CurrentCityArea() { return Court().currentCityId ? CurrentCity().value_or(EmpCity()).land : 0; }

std::optional<EmpCity> EmpCity::NextCity() {
    const auto city = GetNotActivatedCity();
    SetCurrentCity(city);
    return city;
}

void EmpCity::ReduceWorkingSoldier(float amount, const std::string &) {
    if (amount > 0) EmpResourceUseHelper::Use(BlockPropType::ExtraSoldierWork, amount);
}

void EmpCity::Update(const EmpCity &city) { Db().Update(city); }

void EmpCity::Reset() {
    Court().defenceNum = 0;
    Db().Execute("UPDATE EmpCity SET status = -1, locked = 1, lose_land = 0, lose_popul = 0, lose_food = 0, food = 0, "
                 "gold = 0, soldier_num = 0, food_paid = 0, gold_paid = 0, prog_time = 0, reason = ''");
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
