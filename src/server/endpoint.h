// What the game can ask its server. An endpoint is a function and a row, in any .cpp file of this folder:
//
//     BaseModel Praise(Call &call) { … }
//     const AddEndpoint praise("hero/praise", "num", Praise);
#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/json.h"
#include "foundation/net/BaseModel.h"
#include "server/call.h"

namespace Orvane::Game::Lumbrell {

// Who may call an endpoint.
enum class Access { SignedIn, Anyone };

struct Endpoint {
    // The names of its own fields, with blanks between. One that is not sent counts as empty in the signature.
    std::string fields;
    Access access;
    // Does the work, and gives the reply as JSON.
    std::function<std::string(Call &)> answer;
};

// The endpoint of a path, or none.
const Endpoint *FindEndpoint(std::string_view path);

class AddEndpoint {
public:
    // The reply is a record of the game, or any other that is built on BaseModel.
    template <class Reply>
    AddEndpoint(std::string_view path, std::string_view fields, Reply (*answer)(Call &),
                Access access = Access::SignedIn) {
        Add(path, {std::string(fields), access, [answer](Call &call) {
                       Reply reply = answer(call);
                       reply.now_at = call.Now();
                       return Json::Write(reply);
                   }});
    }

private:
    // Registers the row; a second one of the same path is an error.
    static void Add(std::string_view path, Endpoint endpoint);
};

}  // namespace Orvane::Game::Lumbrell
