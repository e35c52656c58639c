/*
 * Downloads a package into the data folder, checks it and passes it to the installer. Fetch starts
 * the request, and Finish runs when it has ended: it words the outcome for the listeners, calls
 * Install for a whole and wanted package, and returns the End that Fetch gives to the order's last
 * callback. Both forms of DownLoadApk only fill in an Order, so they share this path.
 */
#include "app/platform/AppDownLoad.h"

#include <algorithm>

#include "app/platform/Platform.h"
#include "engine/format.h"
#include "engine/log.h"
#include "engine/net.h"
#include "engine/storage.h"

namespace Orvane::Game::Lumbrell {

namespace {

constexpr int64_t SmallestPackage = 1024;
constexpr std::string_view OwnFile = "Android/data/com.orvane.Lumbrell/data/pex.apk";

// Gives a text to a listener that may be missing.
void Say(const std::function<void(const std::string &)> &place, const std::string &text) {
    if (place) place(text);
}

// Logs a file that could not be saved.
void ReportUnsaved(std::string path, const std::string &reason) {
    std::replace(path.begin(), path.end(), '/', '\\');
    Log::Warn("Failed To Save Data to: " + path);
    Log::Warn("Error: " + reason);
}

// Tells how a download has ended and installs a whole package.
AppDownLoad::End Finish(const AppDownLoad::Order &order, const std::string &path, const Http::Download &download) {
    using End = AppDownLoad::End;
    if (!download.complete) {
        if (download.saveFailed) ReportUnsaved(path, download.error);
        else Log::Warn("the new version did not come: " + download.error);
        Say(order.loading, download.saveFailed ? "保存数据出错" : "下载失败，请稍后再试！");
        return End::Failed;
    }
    Say(order.loading, "下载完成数据:" + std::to_string(download.bytes));
    Say(order.loading, "已保存");
    // This exit and the next come before any text about installing, so the listeners hear no
    // reason and only the End tells. 1023 bytes are too short, 1024 go on.
    if (download.bytes < SmallestPackage) return End::TooShort;
    if (!order.wanted()) return End::Refused;
    Say(order.message, "安装中...");
    const std::string refusal = AppDownLoad::Install(path, order.provider);
    Say(order.message, refusal.empty() ? "成功" : "失败:" + refusal);
    return refusal.empty() ? End::Installed : End::Refused;
}

std::function<void(const std::string &)> Into(const Ref<Text> &text) {
    return [text](const std::string &value) {
        if (text) text->text = value;
    };
}

}  // namespace

void AppDownLoad::Fetch(Order order) {
    const std::string path = DataFolder::Path() + "/" + order.file;
    Say(order.loading, "正在下载中...");
    const auto progress = [order](float share) {
        // A share of 0.4567 reads 45.67%.
        Say(order.loading, Format("正在下载中:{0:F2}%", share * 100));
        if (order.progress) order.progress(share);
    };
    // The callbacks hold their own copies of the order, since they may run after Fetch has
    // returned.
    Http::Get(order.address, path, progress, [order, path](const Http::Download &download) {
        const End end = Finish(order, path, download);
        if (order.ended) order.ended(end);
    });
}

std::string AppDownLoad::Install(const std::string &file, const std::string &provider) {
    // Every refusal comes back as text, even one that the platform throws, so callers only test
    // for empty. An equal version is refused too: with 300 running, 301 passes and 300 does not.
    try {
        const Platform::Package own = Platform::OwnPackage(), offered = Platform::ReadPackage(file);
        if (offered.name != own.name) return "安装包不是本游戏！";
        if (offered.signer != own.signer) return "安装包签名不符！";
        if (offered.version <= own.version) return "安装包不是更新的版本！";
        // Older systems take the file itself.
        constexpr int WithProviders = 24;
        // At level 30 the second argument is the game's name with the ending, such as
        // com.orvane.Lumbrell.fileprovider; at level 23 it is empty.
        Platform::Install(file, Platform::SystemLevel() >= WithProviders ? own.name + provider : "");
        return "";
    } catch (const std::exception &error) { return error.what(); }
}

void AppDownLoad::DownLoadApk(const std::string &android_url, std::function<void(float)> progress,
                              const Ref<Text> &message) {
    // Only a short file is told as -1; the other ends reach the caller as words in the message
    // text.
    const auto ended = [progress](End end) {
        if (end == End::TooShort && progress) progress(-1);
    };
    Fetch({android_url, std::string(OwnFile), ".fileprovider", progress, Into(message), Into(message), ended});
}

void AppDownLoad::DownLoadApk(const std::string &android_url, const Ref<Text> &loading, const Ref<Slider> &progress) {
    const auto show = [progress](float share) {
        if (progress) progress->SetSilently(share);
    };
    Fetch({android_url, std::string(OwnFile), ".fileprovider", show, Into(loading), {}, {}});
}

}  // namespace Orvane::Game::Lumbrell
