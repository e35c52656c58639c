// What the empire owes, with interest, and whether it can pay.
#pragma once

namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits {

// Grain and gold.
struct Sum {
    float food = 0, gold = 0;
};

// What a loan has grown to at the end of its term. Only the term counts, never the time that has passed.
template <class Loan> Sum WithInterest(Sum sum, const Loan &terms) {
    for (int month = 0; month < terms.date; ++month) {
        sum.food += terms.food_ir / 100 * sum.food;
        sum.gold += terms.gold_ir / 100 * sum.gold;
    }
    return sum;
}

// What was borrowed of a lender and not paid back, or with a key below 1 of all.
Sum Owed(int debit_id);
// What it takes to end all debts to the lender of an offer or a debt.
template <class Loan> Sum AmountDue(const Loan &loan) { return WithInterest(Owed(loan.debit_id), loan); }
// Whether the treasury holds so much.
bool CanPay(Sum sum);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits
