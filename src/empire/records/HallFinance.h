// The ledger: one row for each booking of the treasury.
#pragma once

#include <string>
#include <vector>

#include "data/BaseSqliteHelper.h"
#include "data/modes/CourtTypes.h"
#include "empire/records/RecordTypes.h"
#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class HallFinance {
public:
    int64_t id = 0;
    int finance_id = 0;
    IncomeType income_type{};
    FinanceType type{};
    BlockOfficerType officer{};
    std::string key;
    // What moved, and how much of it was embezzled.
    float food = 0, gold = 0, corr_food = 0, corr_gold = 0;
    // Integrity and corruption rate at that moment.
    float hon = 0, corr_rate = 0;
    std::string note, name, info;
    int play_at = 0, play_d = 0, play_m = 0, day = 0, month = 0;
    // 0 until the censor has looked at it.
    int status = 0;
    int created_at = 0;

    FIELDS(id, finance_id, income_type, type, officer, key, food, gold, corr_food, corr_gold, hon, corr_rate, note,
           name, info, play_at, play_d, play_m, day, month, status, created_at)
    KEY(id)
    INDEXED(income_type)

    // Books a payment.
    static void PayRecord(FinanceType type, BlockOfficerType officer, float gold, float food, float corr_gold,
                          float corr_food, const std::string &note = "");
    // Books a payment that was embezzled whole.
    static void CorrRecord(FinanceType type, BlockOfficerType officer, float corr_gold, float corr_food,
                           const std::string &note = "");
    // Books an income.
    static void EarnRecord(FinanceType type, BlockOfficerType officer, float gold, float food, float corr_gold = 0,
                           float corr_food = 0, const std::string &note = "");
    // What the list of payments calls a kind.
    static std::string GetPayFullName(FinanceType type);
    // The ministers' rows that the censor has not looked at.
    static std::vector<HallFinance> GetFinanceForStatus();
    // Marks an office's rows as looked at.
    static void UpdateFinanceForOfficer(BlockOfficerType officer);
    // Marks an office's rows as approved.
    static void UpdateFinanceForOfficer1(BlockOfficerType officer);
    // Sums the grain or gold of the corruption rows, or of all other payments.
    static FinanceModel GetFinanceHelper(bool isCorr, bool isFood);
    // Empties the ledger.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
