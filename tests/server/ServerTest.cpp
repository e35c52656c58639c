/*
 * Runs a server inside the test process and plays its client. The constructor puts a key file and
 * a copy of the game's database into the data folder before it starts the server, then signs a
 * guest in. A call gets its common fields and signature in Signed, and Post encodes it and hands
 * it straight to the server object. The session id of the last Login goes into the calls that
 * follow.
 */
#include "ServerTest.h"

#include <cstdlib>
#include <ctime>
#include <filesystem>

#include "data/player/EmpUser.h"
#include "engine/format.h"
#include "engine/resources.h"
#include "engine/storage.h"

namespace Orvane::Game::Lumbrell {

namespace {

// Fields as a url-encoded form.
std::string Encoded(const FormFields &fields) {
    std::vector<std::string> pairs;
    // "%" is replaced first. Done last, it would encode the signs of the other two again: "a&b"
    // would become "a%2526b" and not "a%26b".
    for (const auto &[name, value] : fields)
        pairs.push_back(name + "=" + Replace(Replace(Replace(value, "%", "%25"), "&", "%26"), "+", "%2B"));
    return Join(pairs, "&");
}

}  // namespace

ServerTest::ServerTest() : folder(DataFolder::Path()) {
    // In a POSIX TZ the hours count westwards, so "CST-8" lies eight hours ahead of UTC.
    setenv("TZ", "CST-8", 1);
    tzset();
    DataFolder::Write("server.keys", "another\n" + key + "\n");
    std::filesystem::copy_file(Resources::BuildPath("game.db"), folder + "/game.db",
                               std::filesystem::copy_options::overwrite_existing);
    Restart();
    Login();
}

int ServerTest::Login() {
    const auto reply = Ask<EmpUser>("users/login", {{"register_type", "tourist"}, {"c_sid", ""}});
    sid = reply.sid;
    return reply.id;
}

Database &ServerTest::Player() {
    if (!player) player = std::make_unique<Database>(folder + "/game.db");
    return *player;
}

Database &ServerTest::Own() {
    if (!own) own = std::make_unique<Database>(folder + "/server.db");
    return *own;
}

void ServerTest::Restart() {
    // The old server must be gone before the new one opens the same folder; a plain assignment
    // would build the new one while the old still lives. Own opens its database again at the next
    // use.
    own.reset();
    api.reset();
    api = std::make_unique<Api>(folder);
}

FormFields ServerTest::Signed(FormFields call) const {
    // An insert leaves names that are already there, so a call can bring its own "ckey" or other
    // common field.
    call.insert({{"pf", "android"},
                 {"pf_ver", "Linux 6"},
                 {"man", "PC"},
                 {"mod", "PC"},
                 {"sid", sid},
                 {"verc", "230707003"},
                 {"ver", "1.0"},
                 {"ckey", key},
                 {"dno", dno},
                 {"net", "wifi"},
                 {"fr", "local_00"},
                 {"code", "lumbrell"},
                 {"oaid", ""},
                 {"tz", std::to_string(now)}});
    // This comes last, since the signature covers the fields above, and it uses the call's own
    // key.
    call["h"] = Signature(call, call["ckey"]);
    return call;
}

HttpResponse ServerTest::Post(const std::string &address, const FormFields &fields) {
    // The server reads through its own connection and would not see writes that the test has not
    // committed.
    if (player) player->Commit();
    if (own) own->Commit();
    HttpRequest request{"POST", address, "application/x-www-form-urlencoded", Encoded(fields)};
    request.headers.emplace_back(RequestNumberHeader, std::to_string(requestNumber));
    request.headers.emplace_back(RequestSeedHeader, Format("{0}-{1}", seed, requestNumber));
    return api->Answer(request);
}

}  // namespace Orvane::Game::Lumbrell
