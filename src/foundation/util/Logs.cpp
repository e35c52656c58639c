#include "foundation/util/Logs.h"

namespace Orvane::Game::Lumbrell::Logs {

std::string &DebugEx() {
    static std::string text;
    return text;
}

void DebugLog(std::string_view text) { DebugEx() += text; }

}  // namespace Orvane::Game::Lumbrell::Logs
