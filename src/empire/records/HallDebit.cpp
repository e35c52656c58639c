/*
 * Lends the empire grain and gold from a table of offers, where each row also carries what is
 * still owed on it. A loan goes through OnDebit, which rereads the offer, books the sum into the
 * treasury and onto the row, sets when it falls due, and records it in the loan history and the
 * chronicle; OnRandomDebit just picks an offer for it. Repayment lowers the debt on the row again.
 * LoanTerms merges the ranges of offers into one line of text.
 */
#include "empire/records/HallDebit.h"

#include <algorithm>

#include "data/player/EmpUser.h"
#include "empire/Db.h"
#include "empire/records/HallDebitHistory.h"
#include "empire/records/HallHistory.h"
#include "empire/records/HallMessage.h"
#include "empire/records/Narration.h"
#include "empire/records/OfficerHelper.h"
#include "empire/sim/LogicFinanceController.h"
#include "engine/format.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

RECORD(HallDebit);

namespace {

constexpr BlockOfficerType Treasurer = BlockOfficerType::QingZhiSuNeishi;

// The line that tells of a loan; empty for an offer that lends nothing.
std::string LoanText(const HallDebit &debit) {
    const std::string title = OfficerHelper::GetOfficerFullName(Treasurer);
    const std::string food = Utils::FamatDebit(debit.food);
    const std::string gold = Utils::FamatDebit(debit.gold);
    switch (debit.type) {
    case DebitType::Food: return Format("{0}向{1}借了粮食{2}", title, debit.country, food);
    case DebitType::Gold: return Format("{0}向{1}借了黄金{2}", title, debit.country, gold);
    case DebitType::FoodGold: return Format("{0}向{1}借了粮食{2}黄金{3}", title, debit.country, food, gold);
    // The empty text is also the sign by which OnDebit knows that it must not call Borrow.
    default: return "";
    }
}

// Pays what an offer lends into the treasury, and owes it.
void Borrow(HallDebit &debit) {
    // An offer of one kind may carry a figure for the other, which is ignored. The debt is added
    // up, since an offer can be taken again before it is repaid: two loans of 300 make 600 owed.
    const float food = debit.type == DebitType::Gold ? 0 : debit.food;
    const float gold = debit.type == DebitType::Food ? 0 : debit.gold;
    debit.debit_food += food;
    debit.debit_gold += gold;
    LogicFinanceController::Earn(FinanceType::Debit, gold, food, Treasurer);
}

}  // namespace

void LoanTerms::Include(const LoanTerms &other) {
    if (other.latest <= 0) return;
    gold = std::max(gold, other.gold);
    food = std::max(food, other.food);
    // While this range is still empty, its own soonest means nothing and could wrongly win the
    // minimum. Once filled, 3 to 6 months joined with 2 to 5 becomes 2 to 6.
    soonest = latest > 0 ? std::min(soonest, other.soonest) : other.soonest;
    latest = std::max(latest, other.latest);
}

std::string LoanTerms::Line() const {
    if (latest <= 0) return "";
    const std::string months = soonest < latest ? Format("{0}至{1}", soonest, latest) : Format("{0}", latest);
    const std::string most = gold == food
                                 ? Format("金粮各{0}", Utils::FamatDebit(gold))
                                 : Format("黄金{0}、粮食{1}", Utils::FamatDebit(gold), Utils::FamatDebit(food));
    return Format("每笔至多借{0}，{1}个月后到期", most, months);
}

std::optional<HallDebit> HallDebit::GetDebit(int debit_id) {
    return Db().First<HallDebit>("SELECT * FROM HallDebit WHERE debit_id = ?", debit_id);
}

std::optional<HallDebit> HallDebit::GetDebit(BlockPropType type) {
    return Db().First<HallDebit>("SELECT * FROM HallDebit WHERE sub_type = ?", type);
}

std::optional<HallDebit> HallDebit::GetDebit(DebitType debitType) {
    return Db().First<HallDebit>("SELECT * FROM HallDebit WHERE type = ? ORDER BY random() LIMIT 1", debitType);
}

std::optional<HallDebit> HallDebit::GetDebitDay6(DebitType debitType, float food, float gold) {
    return Db().First<HallDebit>(
        "SELECT * FROM HallDebit WHERE type = ? AND day <= ? AND food >= ? AND gold >= ? ORDER BY random() LIMIT 1",
        debitType, AutomaticClass, food, gold);
}

LoanTerms HallDebit::GetLoanTerms(float food, float gold) {
    // The conditions match those of GetDebitDay6 for loans of both goods, so these terms describe
    // the very offers that OnRandomDebit draws from.
    return Db()
        .First<LoanTerms>("SELECT max(gold) AS gold, max(food) AS food, min(date) AS soonest, "
                          "max(date) AS latest FROM HallDebit WHERE type = ? AND day <= ? AND food >= ? AND "
                          "gold >= ?",
                          DebitType::FoodGold, AutomaticClass, food, gold)
        .value_or(LoanTerms());
}

std::vector<HallDebit> HallDebit::GetDebits() {
    return Db().List<HallDebit>(
        "SELECT * FROM HallDebit WHERE status > -1 ORDER BY debit_gold DESC, debit_food DESC, debit_id");
}

std::vector<HallDebit> HallDebit::GetDueDebits() {
    std::vector<HallDebit> offers = GetDebits();
    std::erase_if(offers, [](const HallDebit &offer) { return offer.due_day > EmpUser::Day(); });
    return offers;
}

void HallDebit::OnRandomDebit(float food, float gold) {
    // When no offer reaches both sums, nothing is borrowed.
    if (auto offer = GetDebitDay6(DebitType::FoodGold, food, gold)) OnDebit(*offer, true);
}

void HallDebit::OnDebit(HallDebit &debit, bool isAudo) {
    // A list on the screen may hold the offer from before the last loan or repayment.
    debit = GetDebit(debit.debit_id).value_or(debit);
    const std::string text = LoanText(debit);
    Db().Together([&] {
        if (!text.empty()) {
            Narrate(text);
            // Borrow raises the debt on the row in memory, so it has to come before Update writes
            // the row and the history receives it.
            Borrow(debit);
        }
        debit.due_day = EmpUser::Day() + debit.date;
        debit.due_month = EmpUser::Month() + debit.date;
        Update(debit);
        HallDebitHistory::AddData(debit);
        HallHistory::Add(HistoryType::Debit, BlockOfficerType::HuangDi, text);
        if (isAudo) HallMessage::Add(text);
    });
}

// Sets one column in the table. A copy of the row that was read earlier keeps its old value, and
// Update would write that back.
void HallDebit::Due(int debit_id) { Db().Execute("UPDATE HallDebit SET due = 1 WHERE debit_id = ?", debit_id); }

void HallDebit::Repayment(HallDebit &debit) {
    debit.due = 0;
    // Takes off the amount of one loan: of 600 owed at 300 a loan, 300 remain. The floor of 0
    // covers a good that was never lent, whose figure in the offer would push the debt below zero.
    // Neither treasury nor loan history is touched here.
    debit.debit_food = std::max(debit.debit_food - debit.food, 0.f);
    debit.debit_gold = std::max(debit.debit_gold - debit.gold, 0.f);
    Update(debit);
}

void HallDebit::Update(const HallDebit &debit) { Db().Update(debit); }

void HallDebit::Reset() {
    Db().Execute(
        "UPDATE HallDebit SET status = 0, due = -1, debit_food = 0, debit_gold = 0, due_day = 0, due_month = 0");
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
