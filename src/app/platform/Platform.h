// What the device does for the game. Here stand the desktop's own answers; play scripts change them:
//
//     platform key TEXT            the channel key that the device gives; without a text it stays silent
//     platform message TEXT        a message that nobody asked for
//     platform playtime 1030       the play-time guard reports this code
//     platform level 23            the device's system level
//     platform installer TEXT      the installer refuses with this reason; without a text it works
//     platform package name=… signer=… version=…    what the installer reads in a package
#pragma once

#include <functional>
#include <string>
#include <string_view>

namespace Orvane::Game::Lumbrell::Platform {

using Listener = std::function<void(const std::string &message)>;

// ---- The device's own part of the game: methods by name, whose answers come later through the listener.
// Says who gets the device's messages.
void SetListener(Listener listener);
// Calls a method; only "GetCKey" exists.
void Call(const std::string &method);
// Calls a static method, as Call does.
void CallStatic(const std::string &method);
// Sends a text that needs no answer.
void Greet(std::string_view text);

// ---- The guard over the play time of minors
struct PlayTimeGuard {
    std::string client;
    bool showsSwitchAccount = false;
    std::function<void(int code, const std::string &message)> status;
};
// Sets the guard up.
void BeginPlayTimeGuard(PlayTimeGuard guard);
// Lets it check a player.
void StartPlayTimeGuard(const std::string &userId, bool option);

// ---- The installer of packages
struct Package {
    std::string name, signer;
    int version = 0;
};
// The version of the device's system.
int SystemLevel();
// The game as it is installed, and what a file holds.
Package OwnPackage();
Package ReadPackage(const std::string &file);
// Hands a file over, as an address of the file itself or (from level 24) of the named provider. Throws the reason when
// the installer refuses.
void Install(const std::string &file, const std::string &provider);
// The file that was handed over last.
const std::string &InstalledFile();

}  // namespace Orvane::Game::Lumbrell::Platform
