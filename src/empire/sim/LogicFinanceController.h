// The treasury, through which every mode earns and pays. Corruption inflates a payment, a loan covers a shortfall, and
// the ledger books what really moved.
#pragma once

#include <string>

#include "data/modes/CourtTypes.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// What a month brings and costs.
struct FinanceBalancePayment {
    float gold_income = 0, food_income = 0, gold_pay = 0, food_pay = 0, gold_result = 0, food_result = 0;
};

namespace LogicFinanceController {

// ---- Payments. An amount below 0 costs nothing, and no stock falls below 0.
// Pays gold and grain and gives the lines that tell of it.
std::string Pay(FinanceType financeType, BlockOfficerType officerType, float gold, float food,
                const std::string &goldNote = "", const std::string &foodNote = "", bool isProcessRecorder = true);
// Pays gold. Indemnities and repayments go past corruption and ledger.
void PayGold(FinanceType financeType, BlockOfficerType officerType, float gold, const std::string &note = "",
             bool isProcessRecorder = true);
// Pays grain; false when it is short and may not be borrowed. Without corruption it goes past the ledger too.
bool PayFood(FinanceType financeType, BlockOfficerType officerType, float food, const std::string &note = "",
             bool isDebit = true, bool isCorruption = true);
// Has the treasurer borrow at least so much, if anybody lends it.
void OnDebit(float gold, float food);

// ---- Earnings. An amount of 0 or less adds nothing.
// Books and adds gold and grain.
void Earn(FinanceType financeType, float gold, float food, BlockOfficerType officerType = {});
// Books and adds gold.
void EarnGold(FinanceType financeType, float amount, BlockOfficerType officerType = {});
// Adds grain, and books it unless it is the running tax.
void EarnFood(FinanceType financeType, float amount, BlockOfficerType officerType = {});
// Adds land.
void EarnLand(FinanceType financeType, float amount, BlockOfficerType officerType = {});
// Adds people.
void EarnPopul(FinanceType financeType, int amount, BlockOfficerType officerType = {});

// ---- What the people own, which may fall below 0
// Their grain.
float FoodStore();
// Their gold.
float GoldStore();
// Adds to their grain, or takes from it.
void AddFoodStore(float amount);
// Adds to their gold, or takes from it.
void AddGoldStore(float amount);

// ---- Levies. Without force the people refuse what they don't have.
// Levies grain.
bool GetFoodTax(float amount, bool isForce, BlockOfficerType officerType = {});
// Levies gold.
bool GetGoldTax(float amount, bool isForce, BlockOfficerType officerType = {});
// Levies so much grain and as much gold.
bool GetTax(float amount, bool isForce, BlockOfficerType officerType = {});

// ---- The taxes of each second
// Raises the gold tax.
void TaxGoldGrow(int num);
// Raises the grain tax.
void TaxFoodGrow(int num);
// Sets the grain tax.
void TaxFoodGrowReset(float num);

// Forecasts a month of 60 seconds.
FinanceBalancePayment FinanceBalance();

}  // namespace LogicFinanceController

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
