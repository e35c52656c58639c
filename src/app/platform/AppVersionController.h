// Offers a newer version: the player may skip it for today, leave, or fetch it.
#pragma once

#include "app/platform/AppVersion.h"
#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

class AppVersionController : public LazySingleton<AppVersionController> {
public:
    static constexpr std::string_view Template = "AppVersionController", ParentName = "Canvas";

    void FirstFrame() override;

    void DisplayShow(const AppVersion &app);
    // The same half a second later.
    void Show(const AppVersion &app);
    // The version that the player does not want to hear of today.
    static std::string IsNoUpdate();
    static bool IsDialogShowed() { return false; }

    // ---- Its buttons
    void OnNoUpdate();
    void onClickContinuePlay() { SetActive(false); }
    void OnClickShow() { SetActive(true); }
    void OnClickQuit();
    void OnDownload();
    void Hide();
    void OnClose();

    static int GetSDKLevel();
    static int GetSDKInt() { return GetSDKLevel(); }
    // True when the installer took the package.
    bool InstallApp(const std::string &apkPath) { return Install(apkPath, ""); }
    bool InstallAppAPI24(const std::string &apkPath) { return Install(apkPath, ".TTFileProvider"); }
    Routine SaveAssetBundle(std::string path);

    Ref<Object> panel, onUpdateObj, onNoUpdateObj, progressView;
    Ref<Slider> sd_progress;
    Ref<Text> tx_title, tx_message, tx_ver, tx_loading;
    AppVersion appVersion;
    std::string error_msg;

    FIELDS(panel, onUpdateObj, onNoUpdateObj, progressView, sd_progress, tx_title, tx_message, tx_ver, tx_loading)
    METHODS(OnNoUpdate, onClickContinuePlay, OnClickShow, OnClickQuit, OnDownload, Hide, OnClose)

private:
    static std::string Key();
    bool Install(const std::string &file, const std::string &provider);
    void Say(const std::string &message);
};

}  // namespace Orvane::Game::Lumbrell
