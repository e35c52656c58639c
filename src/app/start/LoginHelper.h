// The invitation code that a guest brings along on the clipboard.
#pragma once

#include <string>

namespace Orvane::Game::Lumbrell {

struct LoginHelper {
    static inline std::string inv_code;
    // Takes over the code if the clipboard holds one: the Base64 form of {"c": "…"}.
    static void GetInvCode();
};

}  // namespace Orvane::Game::Lumbrell
