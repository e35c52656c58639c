// What the game and its server agree on beside the signed form.
#pragma once

#include <string_view>

namespace Orvane::Game::Lumbrell {

// The HTTP header with a request's random number. Re-sends keep it, so that the server does nothing twice.
constexpr std::string_view RequestNumberHeader = "Request-Number";
// The HTTP header with the seed of the server's random numbers for this request, drawn from the game's own.
constexpr std::string_view RequestSeedHeader = "Request-Seed";

// The error_code of a refusal.
enum class RefusalCode {
    Ordered = -1,
    Signature = -2,
    UnknownSession = -3,
    Field = -4,
    UnknownEndpoint = -5,
    Broken = -6,
    Rule = -7
};

// Whether an answer with this error_code settles its request. The other refusals leave no trace at the server: it may
// have done the work at an earlier try, and may still do it at the next.
constexpr bool IsFinal(int errorCode) {
    const auto code = RefusalCode(errorCode);
    return code != RefusalCode::Ordered && code != RefusalCode::UnknownSession && code != RefusalCode::Broken;
}

}  // namespace Orvane::Game::Lumbrell
