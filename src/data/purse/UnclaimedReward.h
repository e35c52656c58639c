// The reward that a result shows, saved until it is taken. A win is saved at once and pays only once, so closing the
// game on its result must not lose the reward: the start screen pays what was left.
#pragma once

#include <cstdint>
#include <string>

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell {

struct UnclaimedReward {
    // Pays a reward from the text as which its mode has saved it, and throws when it cannot.
    using Payer = void (*)(const std::string &content);

    int64_t id = 0;
    // Who pays it, and what he needs to know for that.
    std::string payer, content;

    FIELDS(id, payer, content)
    KEY(id)

    // Names a payer; a mode does that in its Hooks.cpp.
    static void AddPayer(const std::string &name, Payer pay);
    // Saves a reward, and gives its id.
    static int64_t Keep(const std::string &payer, const std::string &content);
    // Forgets a reward. True only the first time, so whoever hears true pays it.
    static bool Take(int64_t id);
    // Pays all that were left, and tells the player.
    static void PayAll();
    // Forgets all: they belonged to the purse that a founding empties.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell
