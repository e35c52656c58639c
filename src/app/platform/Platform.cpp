/*
 * Plays the part of the device on a desktop. The answers lie in one shared Desktop, which the
 * script command "platform" changes and the functions below read. A call for the key goes from
 * Call through Send to the listener, a moment later. The package functions give
 * AppDownLoad::Install something to check and to hand over, without a real installer.
 */
#include "app/platform/Platform.h"

#include <algorithm>
#include <optional>
#include <stdexcept>

#include "app/platform/LocalServer.h"
#include "engine/fields.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/log.h"
#include "engine/parse.h"
#include "foundation/ui/Timer.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/Settings.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::Platform {

namespace {

constexpr std::string_view GameName = "com.orvane.Lumbrell", Signer = "own";

// As it starts out, the installer refuses nothing and an offered package counts as a good one: an
// empty refusal means consent, and no package means the defaults of ReadWords.
struct Desktop {
    Listener listener;
    // Nothing means the key of the settings; an empty one is never answered.
    std::optional<std::string> key;
    PlayTimeGuard guard;
    int level = 30;
    std::string refusal, installed;
    std::optional<Package> package;
};
Desktop desktop;

// The version code of the running game.
int OwnVersion() { return ParseNumber<int>(AppConstant::appVersionCode).value(); }

// The device answers on a later frame.
void Send(const std::string &message) {
    // The listener is looked up when the timer fires, so one set within that tenth of a second
    // still gets the message. With none, the message is lost.
    Timer::Schedule(0.1f, [message] {
        if (desktop.listener) desktop.listener(message);
    });
}

// The number that a word of a script is.
int Number(const std::string &text) {
    if (const auto number = ParseNumber<int>(text)) return *number;
    throw std::runtime_error("no number: " + text);
}

// "name=… signer=… version=…"; what is not named is as it should be.
Package ReadWords(const std::vector<std::string> &words) {
    // One above the running version, since the installer check wants a strictly newer one: 300
    // running gives 301.
    Package package{std::string(GameName), std::string(Signer), OwnVersion() + 1};
    for (size_t i = 1; i < words.size(); ++i) {
        const size_t equals = words[i].find('=');
        // The min serves words without "=". For "signer" it gives 5 + 1 = 6, the word's end, hence
        // an empty value; npos + 1 would wrap to 0 and yield the whole word. For "signer=x" it
        // gives 6 + 1 = 7, hence "x".
        const std::string name = words[i].substr(0, equals),
                          value = words[i].substr(std::min(equals, words[i].size() - 1) + 1);
        if (name == "name") package.name = value;
        else if (name == "signer") package.signer = value;
        else if (name == "version") package.version = Number(value);
        else throw std::runtime_error("a package has no " + name);
    }
    return package;
}

const ScriptCommandEntry command("platform", [](const std::vector<std::string> &words) {
    if (words.empty()) throw std::runtime_error("platform WHAT …");
    // The rest of the words become one text, and it may be empty: a bare "key" silences the key, a
    // bare "installer" lifts the refusal.
    const std::string what = words[0], text = Join({words.begin() + 1, words.end()}, " ");
    if (what == "key") desktop.key = text;
    else if (what == "message") Send(text);
    else if (what == "playtime" && desktop.guard.status) desktop.guard.status(Number(text), "");
    else if (what == "level") desktop.level = Number(text);
    else if (what == "installer") desktop.refusal = text;
    else if (what == "package") desktop.package = ReadWords(words);
    else throw std::runtime_error("the platform cannot " + what + " now");
});

}  // namespace

void SetListener(Listener listener) { desktop.listener = std::move(listener); }

void Call(const std::string &method) {
    if (method != "GetCKey") return Log::Warn("the device has no " + method);
    const std::string key = desktop.key.value_or(Settings::Text("channel_key"));
    if (key.empty()) return;
    // The server has to know the key before the game hears it and signs requests with it.
    LocalServer::Accept(key);
    Send(key);
}

void CallStatic(const std::string &method) { Call(method); }
void Greet(std::string_view text) { Log::Info(text); }

void BeginPlayTimeGuard(PlayTimeGuard guard) { desktop.guard = std::move(guard); }
// Nobody checks ages on a desktop: it reports that the player may play.
void StartPlayTimeGuard(const std::string &, bool) {
    constexpr int MayPlay = 500;
    // Needs BeginPlayTimeGuard first, otherwise nobody is told. Unlike Send, it reports at once,
    // within this call.
    if (desktop.guard.status) desktop.guard.status(MayPlay, "");
}

int SystemLevel() { return desktop.level; }
Package OwnPackage() { return {std::string(GameName), std::string(Signer), OwnVersion()}; }
// The file is never opened; what counts is the package that a script described, or else a newer
// one of this game.
Package ReadPackage(const std::string &) { return desktop.package.value_or(ReadWords({})); }

void Install(const std::string &file, const std::string &) {
    // AppDownLoad::Install catches this and returns its text as the reason.
    if (!desktop.refusal.empty()) throw std::runtime_error(desktop.refusal);
    desktop.installed = file;
    Log::Info("a new version lies in " + file);
}

const std::string &InstalledFile() { return desktop.installed; }

}  // namespace Orvane::Game::Lumbrell::Platform
