// Fetches the package of a newer version and hands it to the device's installer.
#pragma once

#include <functional>
#include <string>

#include "engine/ui.h"

namespace Orvane::Game::Lumbrell {

class AppDownLoad {
public:
    // How a download ends: nothing was saved, the file is too short to be a package, or the installer refused or took
    // it.
    enum class End { Failed, TooShort, Refused, Installed };
    struct Order {
        // In the data folder.
        std::string address, file;
        // Ending of the name under which the installer may read the file.
        std::string provider;
        std::function<void(float share)> progress;
        std::function<void(const std::string &)> loading, message;
        std::function<void(End)> ended;
        // Whether whoever asked is still there; nothing is installed for one that has gone.
        std::function<bool()> wanted = [] { return true; };
    };
    // Downloads the package and, when it is whole and still wanted, installs it.
    static void Fetch(Order order);
    // Only a newer package of this game from the same maker is handed on; the result is why not, or empty.
    static std::string Install(const std::string &file, const std::string &provider);

    // ---- Without a dialog
    // Tells the share that has come, or -1 for a file that is too short.
    static void DownLoadApk(const std::string &android_url, std::function<void(float)> progress,
                            const Ref<Text> &message);
    // Shows the download in a text and a bar.
    void DownLoadApk(const std::string &android_url, const Ref<Text> &loading, const Ref<Slider> &progress);
    void DownLoad(const std::string &, const Ref<Text> &, const Ref<Slider> &) {}
};

}  // namespace Orvane::Game::Lumbrell
