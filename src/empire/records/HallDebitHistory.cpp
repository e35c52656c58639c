/*
 * Stores a row for each loan and keeps the amounts owed on the offer in step when a row goes.
 * AddData copies the terms out of the HallDebit, so the due day and month have to be set there
 * first. New rows keep the default status of -1, which the list for a lender and the sums look
 * for. Both Delete overloads end in the same UPDATE on the offer.
 */
#include "empire/records/HallDebitHistory.h"

#include "data/player/EmpUser.h"
#include "empire/Db.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

RECORD(HallDebitHistory);

void HallDebitHistory::AddData(const HallDebit &debit) {
    HallDebitHistory row;
    row.debit_id = debit.debit_id;
    row.type = debit.type;
    row.sub_type = debit.sub_type;
    row.date = debit.date;
    row.day = EmpUser::Day();
    row.due_day = debit.due_day;
    row.month = EmpUser::Month();
    row.due_month = debit.due_month;
    row.country = debit.country;
    row.food = debit.food;
    row.gold = debit.gold;
    row.food_ir = debit.food_ir;
    row.gold_ir = debit.gold_ir;
    row.debt_info = debit.debt_info;
    row.created_at = TimeHelper::GetTimeStamp10();
    Db().Insert(row);
}

std::optional<HallDebitHistory> HallDebitHistory::Get(int debit_id) {
    return Db().First<HallDebitHistory>("SELECT * FROM HallDebitHistory WHERE debit_id = ?", debit_id);
}

std::vector<HallDebitHistory> HallDebitHistory::GetDebitHistorys(int debit_id) {
    return Db().List<HallDebitHistory>(
        "SELECT * FROM HallDebitHistory WHERE status < 0 AND debit_id = ? ORDER BY month", debit_id);
}

std::vector<HallDebitHistory> HallDebitHistory::GetDueDebits() {
    return Db().List<HallDebitHistory>(
        "SELECT * FROM HallDebitHistory WHERE due_day <= ? ORDER BY gold DESC, food DESC, debit_history_id",
        EmpUser::Day());
}

DebitHelper HallDebitHistory::GetDebitHelper(int debit_id) {
    // An aggregate without GROUP BY gives one row even when nothing matches, so the dereference
    // holds. The key is bound twice: with 0 the first test lets every open row through, with 7
    // just the rows of lender 7 count.
    return *Db().First<DebitHelper>("SELECT month, due_month, sum(food) AS foods, sum(gold) AS golds FROM "
                                    "HallDebitHistory WHERE status < 0 AND (? < 1 OR debit_id = ?)",
                                    debit_id, debit_id);
}

void HallDebitHistory::Update(const HallDebitHistory &history) { Db().Update(history); }

void HallDebitHistory::Delete(const HallDebitHistory &history) {
    // A second call for the same debt finds no row and stops here, so the loan is not taken off
    // twice. With 500 owed and a loan of 300 the offer keeps 200; with 200 owed it stops at 0.
    if (!Db().Delete(history)) return;
    Db().Execute("UPDATE HallDebit SET debit_food = max(debit_food - ?, 0), debit_gold = max(debit_gold - ?, 0) WHERE "
                 "debit_id = ?",
                 history.food, history.gold, history.debit_id);
}

void HallDebitHistory::Delete(const HallDebit &debit) {
    if (const auto first = Get(debit.debit_id)) Delete(*first);
}

void HallDebitHistory::Reset() { Db().Execute("DELETE FROM HallDebitHistory"); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
