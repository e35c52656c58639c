// What towers and gates share: a stock, its prices, and the craftsmen who add to it.
#pragma once

#include <string>

#include "data/purse/BlockPropType.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell {

class Workshop : public BaseModel {
public:
    // The craftsmen that one workshop holds.
    static constexpr int FullCrew = 20;

    std::string name;
    BlockPropType type{};
    // The court's order: pieces asked for and made, and 1 once it is fulfilled.
    int task_num = 0, task_finished = 0, task_status = -1;
    int lv = 0;
    float selling_price = 0, buying_price = 0;
    // In stock, and ever made.
    int num = 0, num_tot = 0;
    // 1 until an idiom opens the workshop, then -1.
    int locked = 0;
    int worker_num = 0, work_at = 0;
    // A craftsman's wage for a month; when, and up to which month, it was paid. Both are -1 without craftsmen.
    float woker_salary = 0;
    int payed_at = -1, payed_m = -1;
    int buyed = 0, selled = 0;
    // Work done and work for one piece, in seconds of one craftsman, and the share of it that is done.
    float workload = 0, work_amount = 0, progress = 0;
    float atk = 0, def = 0;
    // What placing one costs in a battle.
    float price = 0;
    float increase = 0;
    // Above 0 once it is owned.
    int status = -1;
    std::string note;

    MORE_FIELDS(BaseModel, name, type, task_num, task_finished, task_status, lv, selling_price, buying_price, num,
                num_tot, locked, worker_num, work_at, payed_at, woker_salary, payed_m, buyed, selled, workload,
                work_amount, progress, atk, def, price, increase, status, note)

    // None of these saves the row.
    // Books so many seconds of work, or with a negative number the time since `work_at`; gives the pieces made.
    int Work(float seconds);
    // Counts pieces towards the court's order.
    void CountForTask(int pieces);
    // The wages of one month.
    float MonthlyWages() const { return woker_salary * float(worker_num); }
    // Fills the crew, who are owed nothing for the time before.
    void Hire();
    // Notes that the wages are paid up to now.
    void MarkPaid();
    // Lets the unpaid crew leave with its unfinished work.
    void LoseWorkers();
};

}  // namespace Orvane::Game::Lumbrell
