// What foreign countries offer to lend.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "data/modes/CourtTypes.h"
#include "data/purse/BlockPropType.h"
#include "engine/fields.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

ENUM(DebitType, Empty = 0, Food = 1, Gold = 2, FoodGold = 3, Due = 4)

// What a single loan may come to, whoever gives it: the most that it brings, and after how many months it falls due.
struct LoanTerms {
    float gold = 0, food = 0;
    int soonest = 0, latest = 0;

    FIELDS(gold, food, soonest, latest)

    // Widens the terms to those of another loan.
    void Include(const LoanTerms &other);
    // Says them; empty where nobody lends.
    std::string Line() const;
};

class HallDebit : public BaseModel {
public:
    // The treasury borrows by itself only from offers whose `day` is at most this.
    static constexpr int AutomaticClass = 6;

    int debit_id = 0, gp = 0;
    DebitType type{};
    BlockPropType sub_type{};
    TaskType trigger_task_type{};
    // The month in which the last loan falls due, in both columns.
    int due_day = 0, due_month = 0;
    int month = 0;
    // The term in months, and the offer's class.
    int date = 0, day = 0;
    // 1 while a repayment is due, 0 after it, -1 in a new empire.
    int due = -1;
    float total = 0;
    std::string name, country;
    // What one loan brings, and what is owed to this lender now.
    float food = 0, gold = 0, debit_food = 0, debit_gold = 0;
    float due_food = 0, due_gold = 0;
    // Interest in per cent a month.
    float food_ir = 0, gold_ir = 0;
    std::string info, debt_info;
    // Listed while it is above -1.
    int status = 0;

    MORE_FIELDS(BaseModel, debit_id, gp, type, sub_type, trigger_task_type, due_day, month, due_month, date, day, due,
                total, name, country, food, gold, debit_food, debit_gold, due_food, due_gold, food_ir, gold_ir, info,
                debt_info, status)
    KEY(debit_id)

    // The offer with a key.
    static std::optional<HallDebit> GetDebit(int debit_id);
    // The first offer of a resource.
    static std::optional<HallDebit> GetDebit(BlockPropType type);
    // A random offer of a kind.
    static std::optional<HallDebit> GetDebit(DebitType debitType);
    // A random automatic offer that lends at least so much.
    static std::optional<HallDebit> GetDebitDay6(DebitType debitType, float food, float gold);
    // The terms of the automatic offers that lend at least so much.
    static LoanTerms GetLoanTerms(float food, float gold);
    // The listed offers, those to whom most is owed first.
    static std::vector<HallDebit> GetDebits();
    // Those of them whose last loan is due.
    static std::vector<HallDebit> GetDueDebits();

    // Takes an automatic loan that covers both amounts; none when no offer does.
    static void OnRandomDebit(float food, float gold);
    // Takes one loan and brings `debit` up to date; an automatic one leaves a message too.
    static void OnDebit(HallDebit &debit, bool isAudo);
    // Marks an offer's repayment as due.
    static void Due(int debit_id);
    // Marks it as repaid, and takes one loan off what is owed.
    static void Repayment(HallDebit &debit);
    // Writes the row.
    static void Update(const HallDebit &debit);
    // Lists every offer again, with nothing owed.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
