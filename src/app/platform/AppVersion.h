// The newest version that the server knows.
#pragma once

#include <functional>
#include <optional>
#include <string>

#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell {

class AppVersion : public BaseModel {
public:
    // What players see, and the whole number that is compared. An empty `ver` means that there is nothing new.
    std::string ver, ver_code;
    std::string android_url, ios_url;
    // From 1 on the player cannot skip it.
    int update_type = 0;
    int level = 0, sys = 0, day = 0;
    std::string title, message;
    int64_t create_at = 0;
    // When this device heard of it.
    std::string update_time;

    MORE_FIELDS(BaseModel, ver, ver_code, android_url, ios_url, update_type, level, sys, day, title, message, create_at,
                update_time)

    // Nothing when the server refuses or answers nonsense.
    static void Get(std::function<void(const AppVersion *)> callback);
    // Shows a newer version. The callback hears whether there is one; not when a version code is no number.
    static void CheckAppVersion(bool manual, std::function<void(bool)> callback = {});
    // The last newer version that was announced, kept from run to run; Data reads it once.
    static std::optional<AppVersion> Cache();
    static void SetCache(AppVersion version);
    static const std::optional<AppVersion> &Data();
};

}  // namespace Orvane::Game::Lumbrell
