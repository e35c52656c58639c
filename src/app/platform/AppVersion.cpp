/*
 * Asks the server for its newest version, compares it with the running one and remembers it if it
 * is newer. CheckAppVersion goes through Get, and SetCache writes to the preferences as well as to
 * Known, the copy in memory. Data serves that copy and falls back on the preferences while it is
 * empty.
 */
#include "app/platform/AppVersion.h"

#include "app/platform/AppVersionController.h"
#include "engine/json.h"
#include "engine/parse.h"
#include "engine/resources.h"
#include "engine/storage.h"
#include "foundation/net/BaseHttpHelper.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell {

namespace {

constexpr std::string_view Key = "AppVersion";

// The version that a JSON text holds, or nothing.
std::optional<AppVersion> Decode(const std::string &text) {
    AppVersion version;
    return !text.empty() && Json::Read(text, version) ? std::optional(version) : std::nullopt;
}

// The version that was read or announced in this run.
std::optional<AppVersion> &Known() {
    static std::optional<AppVersion> known;
    return known;
}

}  // namespace

// Unreadable text and error code -1 both become null. Other negative codes still reach the
// callback, which has to look at error_code itself. The pointer leads to a local and is valid only
// during the call.
void AppVersion::Get(std::function<void(const AppVersion *)> callback) {
    BaseHttpHelper::HttpMethod("versions/get", BaseHttpHelper::DebugFields(), [callback](const std::string &text) {
        const std::optional<AppVersion> version = Decode(text);
        callback(version && version->error_code != -1 ? &*version : nullptr);
    });
}

void AppVersion::CheckAppVersion(bool, std::function<void(bool)> callback) {
    Get([callback](const AppVersion *version) {
        bool newer = false;
        if (version && version->error_code >= 0) {
            // The codes are compared as numbers, because as texts "9" would rank above "10".
            const std::optional<int> offered = ParseNumber<int>(version->ver_code),
                                     own = ParseNumber<int>(AppConstant::appVersionCode);
            if (!offered || !own) return;
            newer = *offered > *own;
        }
        // Stored before the scene is looked at, so a version found during a battle is remembered
        // and reported although no dialog opens.
        if (newer) SetCache(*version);
        // The hero's battle would run on behind the offer. His main screen asks again.
        if (newer && Scenes::Current() != "HeroBattlefield") {
            if (const Ref<AppVersionController> dialog = AppVersionController::Get()) dialog->DisplayShow(*version);
        }
        if (callback) callback(newer);
    });
}

std::optional<AppVersion> AppVersion::Cache() { return Decode(Preferences::Text(Key)); }

void AppVersion::SetCache(AppVersion version) {
    version.update_time = TimeHelper::FormatTime(WallClock::Local(WallClock::Now()));
    Preferences::SetText(Key, Json::Write(version));
    Preferences::Save();
    Known() = std::move(version);
}

const std::optional<AppVersion> &AppVersion::Data() {
    // As long as nothing is stored, Known stays empty and each call reads the preferences again.
    if (!Known()) Known() = Cache();
    return Known();
}

}  // namespace Orvane::Game::Lumbrell
