// The steps of a loading dialog: each is started once, whether or not it was done before.
#pragma once

#include <memory>
#include <optional>
#include <string>
#include <string_view>

#include "app/start/StartSteps.h"

namespace Orvane::Game::Lumbrell {

class PreLoadQueue : public StepQueue {
public:
    // What the player is told when nobody knows more.
    static constexpr std::string_view NetworkError = "网络出现错误！";

    // Passes the steps that are over and starts the next. Gives the reason once a step cannot get what it needs.
    std::optional<std::string> Advance();

private:
    // Starts the current step.
    void Start();
    // Whether the current step has had its answer, or never will.
    bool IsOver() const;

    // Lives as long as anybody holds the current step's callback. A request that is given up, or answered with
    // nonsense, drops it uncalled.
    std::weak_ptr<Step> awaited;
};

}  // namespace Orvane::Game::Lumbrell
