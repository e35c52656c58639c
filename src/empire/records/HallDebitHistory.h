// The open debts: one row for each loan that is neither repaid nor written off.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "data/purse/BlockPropType.h"
#include "empire/records/HallDebit.h"
#include "engine/fields.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// The sums of open debts, with the months of one of them.
struct DebitHelper {
    int count = 0;
    float foods = 0, golds = 0;
    int month = 0, due_month = 0;

    FIELDS(count, foods, golds, month, due_month)
};

class HallDebitHistory : public BaseModel {
public:
    int debit_history_id = 0, debit_id = 0, gp = 0;
    DebitType type{};
    BlockPropType sub_type{};
    // The term in months.
    int date = 0;
    // The months in which it was taken and falls due, each in two columns.
    int day = 0, due_day = 0, month = 0, due_month = 0;
    float total = 0;
    std::string name, info, country;
    float food = 0, gold = 0, food_ir = 0, gold_ir = 0;
    std::string debt_info;
    int status = -1;
    int created_at = 0, updated_at = 0;

    MORE_FIELDS(BaseModel, debit_history_id, debit_id, gp, type, sub_type, date, day, due_day, month, due_month, total,
                name, info, country, food, gold, food_ir, gold_ir, debt_info, status, created_at, updated_at)
    KEY(debit_history_id)

    // Opens the debt of a loan that was just taken.
    static void AddData(const HallDebit &debit);
    // The first debt to a lender.
    static std::optional<HallDebitHistory> Get(int debit_id);
    // All debts to a lender, oldest first.
    static std::vector<HallDebitHistory> GetDebitHistorys(int debit_id);
    // The debts that have come due, largest first.
    static std::vector<HallDebitHistory> GetDueDebits();
    // Sums the debts to a lender, or to all for a key below 1.
    static DebitHelper GetDebitHelper(int debit_id);
    // Writes the row.
    static void Update(const HallDebitHistory &history);
    // Ends a debt and lowers what its offer says is owed; ending it again does nothing.
    static void Delete(const HallDebitHistory &history);
    // Ends the first debt to a lender.
    static void Delete(const HallDebit &debit);
    // Forgets every debt.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
