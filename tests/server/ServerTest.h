// The fixture of the tests of endpoints: a server in this process, a guest who is signed in, a new player's database.
#pragma once

#include <memory>
#include <string>

#include <gtest/gtest.h>

#include "server/api.h"

namespace Orvane::Game::Lumbrell {

class ServerTest : public testing::Test {
protected:
    static constexpr int Hour = 3600, Day = 24 * Hour;
    static inline const std::string key = "0123456789abcdef0123456789abcdef01234567";

    ServerTest();

    // Asks an endpoint as the game does, and decodes the reply.
    template <class Reply = BaseModel> Reply Ask(const std::string &path, const FormFields &call = {}) {
        ++requestNumber;
        return AskAgain<Reply>(path, call);
    }
    // The same as a re-send of the last request.
    template <class Reply = BaseModel> Reply AskAgain(const std::string &path, const FormFields &call = {}) {
        Reply reply;
        EXPECT_TRUE(Json::Read(Post("/api/" + path, Signed(call)).body, reply)) << path;
        return reply;
    }
    // Signs in as the guest of the device `dno`, and gives that guest's id.
    int Login();
    // The player's database, in which a test plays the game's part.
    Database &Player();
    // The server's own database.
    Database &Own();
    // Ends the server and starts it again on the same folder.
    void Restart();

    // The common fields, those of a call, and the signature.
    FormFields Signed(FormFields call) const;
    // Posts these fields and no others.
    HttpResponse Post(const std::string &address, const FormFields &fields);

    // The caller's time: 16:00 local time, which is eight hours ahead of UTC.
    int now = 1800000000;
    // With the number of the request it makes the server's random numbers.
    int seed = 7;
    int requestNumber = 0;
    std::string sid, dno = "first device";
    const std::string folder;
    std::unique_ptr<Api> api;

private:
    std::unique_ptr<Database> player, own;
};

}  // namespace Orvane::Game::Lumbrell
