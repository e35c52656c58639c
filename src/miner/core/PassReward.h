// The gold for a passed level. It is saved from the moment of the pass until it is paid.
#pragma once

#include <cstdint>
#include <string>

namespace Orvane::Game::Lumbrell::Miner {

class PassReward {
public:
    // The name under which unclaimed ones are saved.
    static constexpr const char *Payer = "mine";

    // Saves what a level's row holds as an `UnclaimedReward`; a level without a row gives nothing.
    static PassReward Keep(int level);
    // Pays one that was saved and never taken.
    static void PayUnclaimed(const std::string &saved);

    // Pays what is missing to so many times the gold.
    void Pay(int wanted);
    // Pays a random multiple, once.
    void Multiply();

    // The gold, taken once.
    float Gold() const { return gold; }
    // How many times the gold has been paid.
    int Times() const { return times; }
    // Whether it has been paid several times.
    bool IsMultiplied() const { return times > 1; }

private:
    float gold = 0;
    int times = 0;
    // Its id as an `UnclaimedReward`.
    int64_t kept = 0;
};

}  // namespace Orvane::Game::Lumbrell::Miner
