// How a debt is worded, and how it is paid off.
#pragma once

#include <string>
#include <string_view>

#include "empire/records/Debts.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::Debits {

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
