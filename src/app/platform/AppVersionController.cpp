/*
 * Drives the dialog that offers a newer version. DisplayShow keeps the version in appVersion, and
 * the buttons work on that: OnNoUpdate stores it as skipped, OnDownload hands its address to
 * AppDownLoad::Fetch. The download reports back through callbacks that hold a Ref to the dialog,
 * and its end either closes the dialog or brings the update button back.
 */
#include "app/platform/AppVersionController.h"

#include <algorithm>

#include "app/platform/AppDownLoad.h"
#include "app/platform/Platform.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/net.h"
#include "engine/storage.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(AppVersionController);

namespace {
// The bar shows from the start that something happens.
constexpr float LeastProgress = 0.08f;
}  // namespace

void AppVersionController::FirstFrame() {
    panel->SetActive(true);
    sd_progress->SetActive(false);
}

// It names the day on which this run began.
std::string AppVersionController::Key() {
    // Worked out at the first call and then kept, so a run that goes past midnight still reads and
    // writes the same key. A new run on another day gets another key, which is how a skip expires.
    static const std::string key = [] {
        const WallClock::Date today = WallClock::Local(WallClock::Now());
        return Format("IsNoUpdate_ver_{0:D4}{1:D2}{2:D2}", today.year, today.month, today.day);
    }();
    return key;
}

std::string AppVersionController::IsNoUpdate() { return Preferences::Text(Key()); }

void AppVersionController::DisplayShow(const AppVersion &app) {
    appVersion = app;
    if (app.ver.empty()) return SetActive(false);
    if (app.ver == IsNoUpdate()) {
        SetActive(false);
        // Stores the same version once more and, above all, destroys the dialog.
        return OnNoUpdate();
    }
    SetActive(true);
    object->SetLastSibling();
    tx_ver->text = Format("版本号：{0}", app.ver);
    panel->SetActive(true);
    progressView->SetActive(false);
    // Type 0 leaves the skip button, 1 and above take it away.
    onNoUpdateObj->SetActive(app.update_type < 1);
    if (!app.title.empty()) tx_title->text = app.title;
    if (!app.message.empty()) tx_message->text = app.message;
}

void AppVersionController::Show(const AppVersion &app) {
    appVersion = app;
    // The version is read when the delay ends, so after two calls within half a second both timers
    // show the later one.
    After(0.5f, [self = Ref(this)] {
        self->SetActive(true);
        self->DisplayShow(self->appVersion);
    });
}

void AppVersionController::OnNoUpdate() {
    Preferences::SetText(Key(), appVersion.ver);
    OnClose();
}

void AppVersionController::OnClickQuit() { QuitGame(); }

void AppVersionController::Hide() {
    SetActive(false);
    OnClose();
}

void AppVersionController::OnClose() { Destroy(object); }

void AppVersionController::OnDownload() {
    // Hidden while the download runs, so that it cannot be started twice; a failure or refusal
    // brings it back.
    onUpdateObj->SetActive(false);
    progressView->SetActive(true);
    if (appVersion.android_url.empty()) return;
    sd_progress->SetActive(true);
    sd_progress->SetSilently(LeastProgress);
    const Ref<AppVersionController> self = this;
    const auto progress = [self](float share) {
        // A share of 0.03 still shows 0.08, while 0.5 shows as it is.
        if (self) self->sd_progress->SetSilently(std::max(LeastProgress, share));
    };
    const auto loading = [self](const std::string &text) {
        if (self) self->tx_loading->text = text;
    };
    const auto message = [self](const std::string &text) {
        if (self) self->Say(text);
    };
    const auto ended = [self](AppDownLoad::End end) {
        if (!self) return;
        if (end != AppDownLoad::End::Failed) self->sd_progress->SetSilently(1);
        // Failed and Refused pass this line and leave the dialog open.
        if (end == AppDownLoad::End::Installed || end == AppDownLoad::End::TooShort) return self->OnClose();
        // The player reads why, and may try again.
        self->error_msg += self->tx_loading->text;
        self->onUpdateObj->SetActive(true);
    };
    // Asked after the download and before installing, so a dialog closed in the meantime means
    // that nothing is installed.
    const auto wanted = [self] { return bool(self); };
    AppDownLoad::Fetch(
        {appVersion.android_url, "data/pex.apk", ".TTFileProvider", progress, loading, message, ended, wanted});
}

int AppVersionController::GetSDKLevel() { return Platform::SystemLevel(); }

void AppVersionController::Say(const std::string &message) { tx_message->text = message; }

bool AppVersionController::Install(const std::string &file, const std::string &provider) {
    const std::string refusal = AppDownLoad::Install(file, provider);
    Say(refusal.empty() ? "成功" : "失败:" + refusal);
    error_msg += refusal;
    return refusal.empty();
}

Routine AppVersionController::SaveAssetBundle(std::string path) {
    // Shared between the routine and the callback, because either may be gone before the other.
    const auto result = std::make_shared<std::optional<Http::Download>>();
    Http::Get(path, DataFolder::Path() + "/bundle", {},
              [result](const Http::Download &download) { *result = download; });
    const std::function<bool()> arrived = [result] { return result->has_value(); };
    co_await Until(arrived);
    // Removed before the check, so that a failed download leaves no file behind either.
    DataFolder::Remove("bundle");
    if (!(*result)->complete) throw std::runtime_error("www download had an error" + (*result)->error);
}

}  // namespace Orvane::Game::Lumbrell
