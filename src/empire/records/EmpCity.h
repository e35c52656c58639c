// The cities that are won one after another in the defence. At most one is under attack at a time.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "data/BaseSqliteHelper.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class EmpCity : public BaseModel {
public:
    // The values of `status`.
    static constexpr int Lost = -2, Waiting = -1, Attacked = 0, Held = 1;

    int city_id = 0;
    // The defence level that is played for it.
    int lv = 0;
    std::string name;
    // Its region, from 1 to 4.
    int state_id = 0;
    int land = 0, popul_num = 0;
    std::string note, info, general;
    int lose_land = 0, lose_popul = 0;
    // What its rescue needs, and what has been sent.
    int req_soldier_num = 0, req_food = 0, req_gold = 0;
    int soldier_num = 0, food = 0, gold = 0;
    // What winning it brings once, and each second.
    int food_reward = 0, gold_reward = 0;
    float food_tax = 0, gold_tax = 0;
    // What the victory really paid, with the battle's bonus and a video's doubling.
    int food_paid = 0, gold_paid = 0;
    int status = Waiting, locked = 1;
    // The seconds of its siege that the list of cities has counted, and those that it counts towards.
    float prog_time = 0, def_time = 600;
    std::string build_at, def_at;
    // Why it came under attack.
    std::string reason;

    MORE_FIELDS(BaseModel, city_id, lv, name, req_soldier_num, state_id, soldier_num, land, popul_num, note, info,
                general, lose_land, lose_popul, req_food, req_gold, food, gold, food_reward, gold_reward, food_tax,
                gold_tax, status, locked, prog_time, def_time, build_at, def_at, reason, food_paid, gold_paid)
    KEY(city_id)

    // Puts the first city that is not held under attack and gives it; nothing when all are held.
    static std::optional<EmpCity> Activation(const std::string &reason);
    // Marks a city as held and activates the next.
    static void Successed(EmpCity &city);

    // The first city that is not held, attacked or not.
    static std::optional<EmpCity> GetNotActivatedCity();
    // The city under attack.
    static std::optional<EmpCity> GetAttackingCity();
    // The city of the task board's defence task.
    static std::optional<EmpCity> GetTask();
    // The city with a key.
    static std::optional<EmpCity> GetCity(int city_id);
    // The first city that was ever activated.
    static std::optional<EmpCity> GetCity();
    // The cities of a region.
    static std::vector<EmpCity> GetCitys(int state_id);
    // Every city.
    static std::vector<EmpCity> GetCitys();
    // Counts the cities that are held.
    static BaseSqliteHelper GetControlCity();
    // Counts the cities under attack and sums their land.
    static BaseSqliteHelper GetDefeceInfo();
    // The cached result of the last count of GetDefeceInfo.
    static int DefenceNum();

    // The city that is being fought for, read afresh; until one is set, the one under attack.
    static std::optional<EmpCity> CurrentCity();
    // Sets it, or with nothing forgets it.
    static void SetCurrentCity(const std::optional<EmpCity> &city);
    // Its land; 0 while none is set.
    static int CurrentCityArea();
    // Makes the first city that is not held the current one and gives it.
    static std::optional<EmpCity> NextCity();

    // Lowers the number of soldiers in the field, down to 0.
    static void ReduceWorkingSoldier(float amount, const std::string &note = "");
    // Writes the row.
    static void Update(const EmpCity &city);
    // Locks every city again.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
