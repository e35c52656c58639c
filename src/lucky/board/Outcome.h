// The end of a run, and the ways on from there. The game-over dialog shows it; scripted players call it too.
#pragma once

#include <optional>
#include <string>

namespace Orvane::Game::Lumbrell::Lucky {

class Outcome {
public:
    // What a revive gives, and the rule text that says so.
    struct Revival {
        int gold = 0;
        std::string text;
    };

    // Books a failed run, when its view opens.
    static void Failed();
    // The revive that the level still allows, if any. It counts as used from now on.
    static std::optional<Revival> OfferRevive();
    // Goes on into the next period with the revive's gold in place of the purse. The dialog has closed before.
    static void Revive(int gold);

    // Books a run whose last rent is paid: at that payment, and when the last missing target is met later. The view
    // only tells of it.
    static void Successed();
    // Whether the targets are met as well.
    static bool IsComplete();
    // Goes on playing after the last rent.
    static void Continue();
};

}  // namespace Orvane::Game::Lumbrell::Lucky
