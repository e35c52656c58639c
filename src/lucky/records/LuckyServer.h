// The mode's one road to its server.
#pragma once

#include <functional>
#include <string>

#include "engine/hook.h"
#include "foundation/net/CallServer.h"

namespace Orvane::Game::Lumbrell::Lucky {

class LuckyServer {
public:
    using Callback = BaseHttpHelper::Callback;

    // Sends a request; one that is given up calls nobody. When it cannot be built, that is logged under `errorName`, or
    // else under its endpoint.
    template <class Reply>
    static void Request(const std::string &api, const HttpFields &fields,
                        std::function<void(ServerAnswer<Reply> &)> answered, std::string_view errorName = {}) {
        CallServer<Reply>(api, fields, std::move(answered), Guarded(errorName.empty() ? api : std::string(errorName)));
    }
    // Sends a request whose answer nobody needs.
    static void Tell(const std::string &api, const HttpFields &fields);
    // Posts a request over HTTP, with the debug field in development mode.
    static void Send(const std::string &api, HttpFields fields, Callback answer);
    // What carries the requests. Tools that play without a server replace it.
    static inline Hook<void(const std::string &, HttpFields, Callback)> post{Send};

    // The field that names the theme which is played.
    static HttpFields::value_type Theme();

private:
    // The carrier that logs an error under this name instead of passing it on.
    static Carrier Guarded(std::string errorName);
};

}  // namespace Orvane::Game::Lumbrell::Lucky
