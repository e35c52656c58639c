// Offers a newer version: the player may skip it for today, leave, or fetch it.
#pragma once

#include "app/platform/AppVersion.h"
#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

class AppVersionController : public LazySingleton<AppVersionController> {
public:
    static constexpr std::string_view Template = "AppVersionController", ParentName = "Canvas";

    // Shows the panel without its bar.
    void FirstFrame() override;

    // Offers a version, unless the player has skipped it today.
    void DisplayShow(const AppVersion &app);
    // Calls DisplayShow half a second later.
    void Show(const AppVersion &app);
    // The version that the player does not want to hear of today.
    static std::string IsNoUpdate();
    static bool IsDialogShowed() { return false; }

    // ---- Its buttons
    // Skips this version for today.
    void OnNoUpdate();
    // Hides the offer.
    void onClickContinuePlay() { SetActive(false); }
    // Shows it again.
    void OnClickShow() { SetActive(true); }
    // Ends the game.
    void OnClickQuit();
    // Fetches and installs the version; after a failure the player may try again.
    void OnDownload();
    // Hides and destroys the dialog.
    void Hide();
    // Destroys it.
    void OnClose();

    // The device's system level.
    static int GetSDKLevel();
    static int GetSDKInt() { return GetSDKLevel(); }
    // True when the installer took the package.
    bool InstallApp(const std::string &apkPath) { return Install(apkPath, ""); }
    // Installs through a file provider, as newer systems want it; true when the installer took the package.
    bool InstallAppAPI24(const std::string &apkPath) { return Install(apkPath, ".TTFileProvider"); }
    // Downloads a file and drops it; a failure is an error.
    Routine SaveAssetBundle(std::string path);

    Ref<Object> panel, onUpdateObj, onNoUpdateObj, progressView;
    Ref<Slider> sd_progress;
    Ref<Text> tx_title, tx_message, tx_ver, tx_loading;
    AppVersion appVersion;
    std::string error_msg;

    FIELDS(panel, onUpdateObj, onNoUpdateObj, progressView, sd_progress, tx_title, tx_message, tx_ver, tx_loading)
    METHODS(OnNoUpdate, onClickContinuePlay, OnClickShow, OnClickQuit, OnDownload, Hide, OnClose)

private:
    // The key under which today's skipped version is stored.
    static std::string Key();
    // Hands a file to the installer and shows what it says.
    bool Install(const std::string &file, const std::string &provider);
    // Shows a message in the dialog.
    void Say(const std::string &message);
};

}  // namespace Orvane::Game::Lumbrell
