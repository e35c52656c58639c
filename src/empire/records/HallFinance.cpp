/*
 * Writes the treasury's bookings and answers questions about them. Payments, embezzlements and
 * incomes all pass through Book, which adds the moment and the integrity of that time. A row
 * starts with status 0, which puts it on the censor's list if its office is in range; the two
 * update methods move it to -1 or 1 and so off that list. The sums ignore the status and go by
 * kind alone.
 */
#include "empire/records/HallFinance.h"

#include "data/player/EmpUser.h"
#include "empire/Db.h"
#include "empire/records/Labels.h"
#include "empire/sim/LogicHonestController.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

RECORD(HallFinance);

namespace {

// Kinds that are missing here, such as Corruption, get the general text that GetPayFullName passes
// along. Two relief kinds share one label, so the text does not identify the kind.
constexpr Label<FinanceType> payLabels[] = {
    {FinanceType::FoodTax, "食物税收"},
    {FinanceType::GoldTax, "金币税收"},
    {FinanceType::Rumours, "平息谣言支出"},
    {FinanceType::SoldierSalary, "军队军饷支出"},
    {FinanceType::WorkerSalary, "结算工人工资"},
    {FinanceType::AppointOfficer, "任命官员支出"},
    {FinanceType::DisasterRelief, "赈灾支出"},
    {FinanceType::LangZhongLingTasks, "郎中令任务支出"},
    {FinanceType::QingZhiSuNeiShiTasks, "治粟内史任务支出"},
    {FinanceType::FoundArmy, "建军支出"},
    {FinanceType::GongYuShiTasks, "御史大夫任务支出"},
    {FinanceType::QingFengChangTasks, "丞相任务支出"},
    {FinanceType::FinishedNote, "调拨支出"},
    {FinanceType::PolicyTask, "施行政令支出"},
    {FinanceType::QingWeiWeiTasks, "卫尉任务支出"},
    {FinanceType::Disaster, "赈灾支出"},
    {FinanceType::GongTaiWeiTasks, "太尉任务支出"},
    {FinanceType::DefenceGame, "卫队支出"},
    {FinanceType::QingDiankeTasks, "典客任务支出"},
    {FinanceType::QingShaoFuTasks, "少府任务支出"},
    {FinanceType::QingTaiPuTasks, "太仆任务支出"},
    {FinanceType::QingZongZhengTasks, "宗正任务支出"},
};

// Stamps a row with the moment and stores it.
void Book(HallFinance row) {
    // Integrity is copied into the row, so later changes to the empire leave old bookings as they
    // were.
    row.hon = EmpUser::Data().hon;
    row.play_at = row.created_at = TimeHelper::GetTimeStamp10();
    row.day = EmpUser::Day();
    row.month = EmpUser::Month();
    Db().Insert(row);
}

}  // namespace

// Gold comes before food in the parameters but after it in the class, and designated initializers
// have to follow the class. Both are floats, so a swapped pair would compile without an error.
void HallFinance::PayRecord(FinanceType type, BlockOfficerType officer, float gold, float food, float corr_gold,
                            float corr_food, const std::string &note) {
    Book({.income_type = IncomeType::Pay,
          .type = type,
          .officer = officer,
          .food = food,
          .gold = gold,
          .corr_food = corr_food,
          .corr_gold = corr_gold,
          .corr_rate = LogicHonestController::GetCorruptionRate(),
          .note = note});
}

void HallFinance::CorrRecord(FinanceType type, BlockOfficerType officer, float corr_gold, float corr_food,
                             const std::string &note) {
    // The embezzled amounts go in twice, as what moved and as what was lost: 80 gold gives a row
    // with `gold` 80 and `corr_gold` 80.
    PayRecord(type, officer, corr_gold, corr_food, corr_gold, corr_food, note);
}

void HallFinance::EarnRecord(FinanceType type, BlockOfficerType officer, float gold, float food, float corr_gold,
                             float corr_food, const std::string &note) {
    Book({.income_type = IncomeType::Earn,
          .type = type,
          .officer = officer,
          .food = food,
          .gold = gold,
          .corr_food = corr_food,
          .corr_gold = corr_gold,
          .note = note});
}

std::string HallFinance::GetPayFullName(FinanceType type) { return LabelOf(payLabels, type, "某处支出"); }

std::vector<HallFinance> HallFinance::GetFinanceForStatus() {
    // Both bounds are exclusive, so rows of Gong and Dog themselves stay out.
    return Db().List<HallFinance>("SELECT * FROM HallFinance WHERE status = 0 AND officer > ? AND officer < ?",
                                  BlockOfficerType::Gong, BlockOfficerType::Dog);
}

void HallFinance::UpdateFinanceForOfficer(BlockOfficerType officer) {
    // This reaches all rows of the office, also those marked before, so the later of the two
    // update calls decides their status.
    Db().Execute("UPDATE HallFinance SET status = -1 WHERE officer = ?", officer);
}

void HallFinance::UpdateFinanceForOfficer1(BlockOfficerType officer) {
    Db().Execute("UPDATE HallFinance SET status = 1 WHERE officer = ?", officer);
}

FinanceModel HallFinance::GetFinanceHelper(bool isCorr, bool isFood) {
    // The comparison of the type gives 1 or 0 and is matched against `isCorr`: true keeps the
    // Corruption rows, false the other payments. The sum is named `foods` even when it adds up
    // gold, since that is the field it fills. Without GROUP BY there is one row even for an empty
    // ledger, so the dereference holds.
    return *Db().First<FinanceModel>(
        "SELECT sum(iif(?, food, gold)) AS foods FROM HallFinance WHERE income_type = ? AND (type = ?) = ?", isFood,
        IncomeType::Pay, FinanceType::Corruption, isCorr);
}

void HallFinance::Reset() { Db().Execute("DELETE FROM HallFinance"); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
