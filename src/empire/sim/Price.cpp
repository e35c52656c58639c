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

// Whether the treasurer would find somebody who lends so much.
bool HasLender(float gold, float food) {
    return std::ranges::any_of(HallDebit::GetDebits(), [=](const HallDebit &offer) {
        return offer.type == DebitType::FoodGold && offer.day <= HallDebit::AutomaticClass && offer.gold >= gold &&
               offer.food >= food;
    });
}

// An office's seat while it is vacant. The treasurer comes for nothing, since it is he who borrows.
std::optional<HallPlace> SeatToPayFor(BlockOfficerType office) {
    const std::optional<HallPlace> seat = HallPlace::GetPlace(office);
    return seat && seat->status < 1 && office != BlockOfficerType::QingZhiSuNeishi ? seat : std::nullopt;
}

}  // namespace

Price &Price::Pay(float faceGold, float faceFood) {
    return Add(faceGold, faceFood, std::max(LogicHonestController::GetCorruptionRate(), 1.f));
}

Price &Price::PayHonestly(float faceGold, float faceFood) { return Add(faceGold, faceFood, 1); }

Price &Price::Hire(BlockOfficerType office) {
    const std::optional<HallPlace> seat = SeatToPayFor(office);
    return seat ? Pay(seat->gold, 0).Seat(office) : *this;
}

Price &Price::Seat(BlockOfficerType office) {
    const std::optional<HallPlace> seat = SeatToPayFor(office);
    return seat ? PayHonestly(0, seat->food * HallOfficer::GrainPerShi) : *this;
}

Price &Price::AtMost() {
    isCeiling = true;
    return *this;
}

Price &Price::Add(float faceGold, float faceFood, float times) {
    const float goldLeft = std::max(EmpResource::GoldRealValue() - gold, 0.f);
    const float foodLeft = std::max(EmpResource::FoodRealValue() - food, 0.f);
    if (faceGold > goldLeft || faceFood > foodLeft) {
        isShort = true;
        if (HasLender(faceGold, faceFood)) isBorrowed = isCeiling = true;
    }
    const auto taken = [&](float face, float left) {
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
    std::string_view loan = "无需借贷";
    if (isShort) loan = isBorrowed ? "须借贷" : "不足而无人肯借";
    std::vector<std::string> amounts;
    if (gold > 0) amounts.push_back(Format("黄金{0:N0}", gold));
    if (food > 0) amounts.push_back(Format("粮食{0:N0}", food));
    if (amounts.empty()) return std::string(loan);
    return Format("{0}{1}{2}，{3}", isCeiling ? "至多耗" : "实耗", Join(amounts, "、"), isEmbezzled ? "（含贪墨）" : "",
                  loan);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
