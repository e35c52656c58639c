// What is owed to a lender, how it is worded, and how it is paid off.
// Grain and gold.
#pragma once

#include <string>
#include <string_view>

namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits {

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
// Ends every debt to a lender, once their sum is paid.
void EndDebts(int debit_id);
// Pays straight from the stocks, past the ledger, and ends the debts; false when the stocks are short.
bool PayFromStocks(int debit_id, Sum due);
// The grain and the gold of a sum, each by its pattern and only if there is any.
std::string Worded(Sum sum, std::string_view foodPattern, std::string_view separator, std::string_view goldPattern);
// What the empire owes in all.
std::string DebtLine();
// Brings the reserves dialog up to date, if it is open.
void RefreshReserves();

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits
