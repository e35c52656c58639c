/*
 * Turns a level's event into a list of rewards and gives them out once. Open picks the event and
 * builds dictReward; Take multiplies the numbers and has SymbolController place them.
 */
#include "lucky/board/EventReward.h"

#include "engine/time.h"
#include "lucky/board/SymbolController.h"
#include "lucky/records/LuckyLevelHelper.h"

namespace Orvane::Game::Lumbrell::Lucky {

std::optional<EventReward> EventReward::Open(PopDialogType dialogType) {
    const auto event = dialogType == PopDialogType::SpinInfosExtra ? LuckyLevelHelper::GetSpinMessageRewardEx()
                                                                   : LuckyLevelHelper::CurrentSpinMessageReward();
    if (!event || event->info.empty()) return {};
    EventReward reward{*event};
    for (const auto &named : event->propDatas) {
        // When a type is listed twice, the first number above 0 stands and the later one is not
        // added.
        const bool isListed = std::ranges::any_of(
            reward.dictReward, [&named](const auto &entry) { return entry.first == named->propType; });
        if (!isListed && named->num > 0 && named->propType != PropType::Empty)
            reward.dictReward.emplace_back(named->propType, named->num);
    }
    return reward;
}

bool EventReward::Take(bool isAfterVideo) {
    constexpr int LeastFactor = 2, MostFactor = 5;
    if (std::exchange(isTaken, true)) return false;
    const int factor = isAfterVideo ? Random::Range(LeastFactor, MostFactor + 1) : 1;
    for (auto &[type, num] : dictReward) {
        // Writes the multiplied number back, so dictReward then holds what was given: 3 with a
        // factor of 4 becomes 12. All entries share one factor.
        num = ToInt(double(num) * factor);
        SymbolController::AddPropSymbolInEmptyPlace(type, num);
    }
    return true;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
