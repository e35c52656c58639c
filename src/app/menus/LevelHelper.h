// For developers: a level of the defence between a stored value and a text file.
#pragma once

#include <optional>

#include "engine/json.h"
#include "engine/log.h"
#include "engine/storage.h"

namespace Orvane::Game::Lumbrell {

// `Level` is the defence's row of a level.
template <class Level> struct LevelHelper {
    static std::optional<Level> Cache() {
        const std::string text = Preferences::Text("QuenbyUser");
        Level level;
        return !text.empty() && Json::Read(text, level) ? std::optional(level) : std::nullopt;
    }
    // Writes a level into the data folder's file "txt_LevelData.txt".
    static void SetCache(const std::optional<Level> &level) {
        if (!level) return Log::Error(" 用户数据错误为空 ");
        DataFolder::Write("txt_LevelData.txt", Json::Write(*level));
    }
};

}  // namespace Orvane::Game::Lumbrell
