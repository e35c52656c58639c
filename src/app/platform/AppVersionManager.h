// Looks for a newer version whenever the configuration is checked.
#pragma once

#include "app/platform/AppVersion.h"
#include "engine/object.h"

namespace Orvane::Game::Lumbrell {

class AppVersionManager : public Component {
public:
    // Asks the server, and offers what is newer.
    static void CheckAppVersion() { AppVersion::CheckAppVersion(false); }
    // The manager, made at first need under the canvas.
    static Ref<AppVersionManager> Get();
    // Waits until no dialog is open.
    static void ShowNewVer(const AppVersion &app);
    void Created() override { instance = this; }

private:
    static inline Ref<AppVersionManager> instance;
};

// The application's version; nothing uses it.
struct VersionM {};

}  // namespace Orvane::Game::Lumbrell
