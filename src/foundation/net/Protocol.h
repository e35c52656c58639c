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

}  // namespace Orvane::Game::Lumbrell
