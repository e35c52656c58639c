#include "miner/core/PassReward.h"

#include <stdexcept>

#include "data/ModeServices.h"
#include "data/purse/UnclaimedReward.h"
#include "engine/parse.h"
#include "engine/time.h"
#include "miner/core/MinerLevel.h"

namespace Orvane::Game::Lumbrell::Miner {

namespace {

// A video multiplies a reward by at least the first and at most the second.
constexpr int LeastTimes = 2, MostTimes = 9;

// Pays gold into the treasury.
void Book(float gold) {
    ModeServices::earnGold(ZurezaDeru::FinanceType::MinerReward, ZurezaDeru::BlockOfficerType::Empty, gold);
}

}  // namespace

PassReward PassReward::Keep(int level) {
    PassReward reward;
    if (const std::optional<MinerLevel> passed = MinerLevel::GetLevel(level)) reward.gold = passed->gold;
    if (reward.gold > 0) reward.kept = UnclaimedReward::Keep(Payer, std::to_string(int64_t(reward.gold)));
    return reward;
}

void PassReward::PayUnclaimed(const std::string &saved) {
    const std::optional<float> amount = ParseNumber<float>(saved);
    if (!amount) throw std::runtime_error("the mine's reward cannot be read: " + saved);
    Book(*amount);
}

void PassReward::Pay(int wanted) {
    // The start screen may have paid it once while a video ran.
    if (times == 0 && kept != 0 && !UnclaimedReward::Take(kept)) times = 1;
    if (wanted <= times) return;
    if (gold > 0) Book(gold * float(wanted - times));
    times = wanted;
}

void PassReward::Multiply() {
    if (!IsMultiplied()) Pay(Random::Range(LeastTimes, MostTimes + 1));
}

}  // namespace Orvane::Game::Lumbrell::Miner
