/*
 * Builds a quote by chaining: payments add to gold and food, and Line turns the result into text.
 * Pay, PayHonestly, Hire and Seat all end in Add, which takes what earlier payments in the chain
 * used off the real stocks, so their order can change the outcome. Once a loan has terms, later
 * amounts are no longer capped by the stocks.
 */
#include "empire/sim/Price.h"

#include <algorithm>
#include <optional>
#include <string_view>
#include <vector>

#include "data/purse/EmpResource.h"
#include "empire/records/HallDebit.h"
#include "empire/records/HallOfficer.h"
#include "empire/records/HallPlace.h"
#include "empire/sim/LogicHonestController.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

// A sum, from a million on in larger units, so that the largest is as short as any.
std::string Sum(float amount) {
    constexpr float Million = 1e6f, Wan = 1e4f, Yi = 1e8f;
    // 999,999 is written out, 2,500,000 becomes 250万 and 250,000,000 becomes 2.5亿.
    if (amount < Million) return Format("{0:N0}", amount);
    return amount < Yi ? Format("{0:N0}万", amount / Wan) : Format("{0:N1}亿", amount / Yi);
}

// An office's seat while it is vacant. The treasurer comes for nothing, since it is he who borrows.
std::optional<HallPlace> SeatToPayFor(BlockOfficerType office) {
    const std::optional<HallPlace> seat = HallPlace::GetPlace(office);
    return seat && seat->status < 1 && office != BlockOfficerType::QingZhiSuNeishi ? seat : std::nullopt;
}

}  // namespace

Price &Price::Pay(float faceGold, float faceFood) {
    // Rates below 1 count as 1, so honesty gives no discount.
    return Add(faceGold, faceFood, std::max(LogicHonestController::GetCorruptionRate(), 1.f));
}

Price &Price::PayHonestly(float faceGold, float faceFood) { return Add(faceGold, faceFood, 1); }

Price &Price::Hire(BlockOfficerType office) {
    const std::optional<HallPlace> seat = SeatToPayFor(office);
    // The bounty is inflated by corruption; the salary that Seat adds is not.
    return seat ? Pay(seat->gold, 0).Seat(office) : *this;
}

Price &Price::Seat(BlockOfficerType office) {
    const std::optional<HallPlace> seat = SeatToPayFor(office);
    return seat ? PayHonestly(0, seat->food * HallOfficer::GrainPerShi) : *this;
}

Price &Price::Borrow(float faceGold, float faceFood) {
    AskLoan(faceGold, faceFood);
    return *this;
}

Price &Price::With(const std::string &loss) {
    losses = loss;
    return *this;
}

void Price::AskLoan(float faceGold, float faceFood) {
    isShort = true;
    // GetLoanTerms takes grain first, the reverse of this method's order.
    loan.Include(HallDebit::GetLoanTerms(faceFood, faceGold));
    if (loan.latest > 0) isCeiling = true;
}

Price &Price::AtMost() {
    isCeiling = true;
    // A smaller amount may find a lender who wants it back sooner.
    if (loan.latest > 0) loan.Include(HallDebit::GetLoanTerms(0, 0));
    return *this;
}

Price &Price::Add(float faceGold, float faceFood, float times) {
    const float goldLeft = std::max(EmpResource::GoldRealValue() - gold, 0.f);
    const float foodLeft = std::max(EmpResource::FoodRealValue() - food, 0.f);
    if (faceGold > goldLeft || faceFood > foodLeft) AskLoan(faceGold, faceFood);
    // Must follow AskLoan, which may just have set the terms.
    const bool isBorrowed = loan.latest > 0;
    const auto taken = [&](float face, float left) {
        // With 100 left and no loan, a face of 80 at a rate of 1.5 comes to 120 and is cut to 100;
        // that is still above 80, so it counts as embezzled. With a loan the full 120 stands.
        const float inflated = std::max(face, 0.f) * times, amount = isBorrowed ? inflated : std::min(inflated, left);
        if (face > 0 && amount > face) isEmbezzled = true;
        return amount;
    };
    gold += taken(faceGold, goldLeft);
    food += taken(faceFood, foodLeft);
    return *this;
}

std::string Price::Line() const {
    if (IsFree()) return "";
    if (IsLoanOnly()) return loan.Line();
    std::string_view credit = "无需借贷";
    if (isShort) credit = loan.latest > 0 ? "须借贷" : "无人肯借";
    std::vector<std::string> amounts;
    if (gold > 0) amounts.push_back("黄金" + Sum(gold));
    if (food > 0) amounts.push_back("粮食" + Sum(food));
    if (!losses.empty()) amounts.push_back(losses);
    // A shortage that no lender covers, with empty stocks, leaves only the credit remark.
    if (amounts.empty()) return std::string(credit);
    return Format("{0}{1}{2}，{3}", isCeiling ? "至多耗" : "实耗", Join(amounts, "、"), isEmbezzled ? "（含贪墨）" : "",
                  credit);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
