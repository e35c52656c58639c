// One request as an endpoint sees it: its fields, its caller, its time, and the three databases.
#pragma once

#include <cstdint>
#include <limits>
#include <map>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/database.h"
#include "foundation/net/Protocol.h"

namespace Orvane::Game::Lumbrell {

using FormFields = std::map<std::string, std::string, std::less<>>;

// Thrown anywhere below an endpoint: its changes are undone, and the player is told the reason.
struct Refusal : std::runtime_error {
    Refusal(RefusalCode code, const std::string &reason) : std::runtime_error(reason), code(code) {}
    RefusalCode code;
};

// Refuses the call with this reason unless a rule of the game holds.
void Require(bool holds, const std::string &reason);
// Refuses the call because of the value of a field.
[[noreturn]] void RefuseField(std::string_view name);

// A guest, found by the number of the device.
struct ServerUser {
    int id = 0;
    std::string dno;
    std::string invitation;
    int active_seven_task_at = 0, active_today_task_at = 0, created_at = 0, login_at = 0;
    FIELDS(id, dno, invitation, active_seven_task_at, active_today_task_at, created_at, login_at)
    KEY(id)
};

class Call {
public:
    static constexpr int Least = std::numeric_limits<int>::min(), Most = std::numeric_limits<int>::max();

    Call(Database &db, FormFields fields, std::string folder);

    // ---- Fields. A value that is missing or does not fit refuses the call.
    // Whether the field came with a value.
    bool Has(std::string_view name) const { return !Text(name).empty(); }
    // Any text; empty when the field is missing.
    std::string Text(std::string_view name) const;
    // A whole number from low to high, both included.
    int Int(std::string_view name, int low = Least, int high = Most) const;
    // A number that may have a fraction and thousands separators, from low to high.
    double Number(std::string_view name, double low, double high) const;
    // Different ids above 0 with commas between them, at least one and at most so many.
    std::vector<int> Ids(std::string_view name, size_t most = 1000) const;
    // The number of a member of an enum.
    template <NamedEnum T> T Enum(std::string_view name) const {
        const int number = Int(name);
        for (const EnumMember &member : EnumMembers<T>())
            if (member.value == number) return T(number);
        RefuseField(name);
    }

    // ---- The caller's own time, so that a game that plays another day gets fitting answers.
    // Seconds since 1970.
    int Now() const { return Int("tz", 0); }
    // The game's play day, which changes at 12:00 UTC.
    int PlayDay() const;
    // The day that changes at local midnight; TimeHelper::LocalDayAt gives that of a stored moment.
    int LocalDay() const;

    // ---- Databases
    // The rows that ship with the game, to read.
    Database &Shipped();
    // The player's database as the game last committed it, to read. Writing to it throws.
    Database &Player();
    // The server's own. All that a call writes is one transaction.
    Database &db;

    // Whoever is signed in; empty where an endpoint needs nobody.
    ServerUser user;
    // The address that this server is reached under.
    std::string base;
    // A hash that nobody else can work out, the same for a request and its re-sends.
    std::string secret;

private:
    FormFields fields;
    std::string folder;
    std::unique_ptr<Database> shipped, player;
};

}  // namespace Orvane::Game::Lumbrell
