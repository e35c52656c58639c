#include "foundation/util/Settings.h"

#include <map>
#include <sstream>
#include <stdexcept>

#include "engine/storage.h"

namespace Orvane::Game::Lumbrell::Settings {

namespace {

using Table = std::map<std::string, std::string, std::less<>>;

// The defaults, with the file's lines over them.
Table Load() {
    Table table{
        // The local game server under its two names; start-up puts the port in.
        {"server_first", "http://127.0.0.1:8600/api/"},
        {"server_second", "http://localhost:8600/api/"},
        {"server_development", "http://127.0.0.1:8600/api/"},
        // Sent and signed with until the platform has given a channel key of its own.
        {"channel_key", "5f0c2a7d94be13868e41d7a90b6c35f2e8d17a46"},
        {"channel_tag", "desktop_00"},
        {"product_code", "lumbrell"},
        {"app_version", "1.0.0"},
        {"user_agreement", "http://127.0.0.1:8600/lumbrell/protocoluser3.html"},
        {"privacy_policy", "http://127.0.0.1:8600/lumbrell/protocolPrivacy3.html"},
        {"play_time_client", "desktopplaytime001"},
    };
    std::istringstream lines(DataFolder::Read("settings").value_or(""));
    for (std::string line; std::getline(lines, line);)
        if (const size_t equals = line.find('='); equals != std::string::npos)
            if (const auto found = table.find(line.substr(0, equals)); found != table.end())
                found->second = line.substr(equals + 1);
    return table;
}

// The value of a name, loaded at first need.
std::string &Entry(std::string_view name) {
    static Table table = Load();
    const auto found = table.find(name);
    if (found == table.end()) throw std::logic_error("no setting " + std::string(name));
    return found->second;
}

}  // namespace

const std::string &Text(std::string_view name) { return Entry(name); }
void Set(std::string_view name, std::string_view value) { Entry(name) = value; }

}  // namespace Orvane::Game::Lumbrell::Settings
