/*
 * Reads what is owed from the loan history and compares sums with the treasury, where grain and
 * gold must each suffice: a surplus of one does not cover the other.
 */
#include "empire/records/Debts.h"

#include "data/purse/EmpResource.h"
#include "empire/records/HallDebitHistory.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits {

Sum Owed(int debit_id) {
    const DebitHelper debts = HallDebitHistory::GetDebitHelper(debit_id);
    return {debts.foods, debts.golds};
}

bool CanPay(Sum sum) { return EmpResource::FoodRealValue() >= sum.food && EmpResource::GoldRealValue() >= sum.gold; }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits
