/*
 * Collects notes in one growing text in every mode, while lines and warnings reach the engine's
 * log only in development mode.
 */
#include "foundation/util/Logs.h"

#include "engine/log.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell::Logs {

std::string &DebugEx() {
    static std::string text;
    return text;
}

void DebugLog(std::string_view text) { DebugEx() += text; }

void Log(std::string_view text) {
    if (AppConfig::IsDebug()) ::Log::Info(text);
}

void Error(std::string_view text) {
    if (AppConfig::IsDebug()) ::Log::Warn(text);
}

}  // namespace Orvane::Game::Lumbrell::Logs
