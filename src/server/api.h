// What the game asks its server. An endpoint is a row and a function:
//
//     std::string TakePraise(Call &call) {
//         call.db.Execute("UPDATE ServerUser SET praise = praise + ? WHERE id = ?", call.Int("num"), call.user.id);
//         return Json::Write(Envelope());
//     }
//     const AddEndpoint praise({"hero/praise", "num:int", true, TakePraise});
//
// Any .cpp file of src/server can add some; the checks are made before the function is called.
#pragma once

#include <map>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>

#include "engine/database.h"
#include "server/http.h"

// What every answer carries; a record of its own adds to it with MORE_FIELDS(Envelope, …).
struct Envelope {
    // Below 0 the call was refused, and error_reason is for the player.
    int error_code = 0;
    std::string error_reason;
    FIELDS(error_code, error_reason)
};

enum class RefusalCode {
    Ordered = -1,
    Signature = -2,
    UnknownSession = -3,
    Field = -4,
    UnknownEndpoint = -5,
    Broken = -6
};

// Thrown anywhere below an endpoint: its changes are undone, and the game is told the reason.
struct Refusal : std::runtime_error {
    Refusal(RefusalCode code, const std::string &reason) : std::runtime_error(reason), code(code) {}
    RefusalCode code;
};

// A guest, found by the number of the device.
struct ServerUser {
    int id = 0;
    std::string dno;
    // A fingerprint of the sign-in id; the id itself is only known to the game.
    std::string session;
    std::string invitation;
    int active_seven_task_at = 0, active_today_task_at = 0, created_at = 0, login_at = 0;
    FIELDS(id, dno, session, invitation, active_seven_task_at, active_today_task_at, created_at, login_at)
    KEY(id)
};

// One request that has passed the checks.
struct Call {
    Database &db;
    const std::map<std::string, std::string> &fields;
    // Whoever is signed in; empty where an endpoint needs nobody.
    ServerUser user;
    // The address that this server is reached under.
    std::string base;

    std::string Text(std::string_view name) const;
    int64_t Int(std::string_view name) const;
    // The caller's own time, so that a game that plays another day gets fitting answers.
    int Now() const { return int(Int("tz")); }
};

struct Endpoint {
    std::string path;
    // Names of the call fields: "type:int lv:int note?". A "?" marks what may be left out.
    std::string fields;
    bool needsSession;
    std::string (*answer)(Call &call);
};
struct AddEndpoint {
    explicit AddEndpoint(Endpoint endpoint);
};

// The signature over all fields but "h".
std::string Signature(const std::map<std::string, std::string> &fields, const std::string &channelKey);

class Api {
public:
    // Keeps its database and its settings in this folder. Channel keys that are accepted stand in its file
    // "server.keys", one a line.
    explicit Api(const std::string &folder);
    ~Api();

    HttpResponse Answer(const HttpRequest &request);

    // Orders for scripts: an endpoint, or "*" for all, shall refuse, answer nonsense or fail; an empty answer ends it.
    struct Order {
        std::string answer, text;
    };
    void Give(const std::string &endpoint, const Order &order);
    // Whoever sends this along may give orders over the network.
    const std::string &Token() const { return token; }
    // Where the game reaches this server.
    std::string base;

private:
    HttpResponse Post(const std::string &path, const HttpRequest &request);
    std::string Serve(const Endpoint &endpoint, const std::map<std::string, std::string> &fields);
    HttpResponse Control(const HttpRequest &request);
    bool Accepts(const std::string &channelKey) const;

    std::string folder, token;
    std::unique_ptr<Database> db;
    std::map<std::string, Order> orders;
};

// What "versions/get" answers; scripts set it through the control address.
std::map<std::string, std::string> &OfferedVersion();
