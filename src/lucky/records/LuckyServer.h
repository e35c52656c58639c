// The mode's one road to its server.
#pragma once

#include <functional>
#include <string>

#include "engine/hook.h"
#include "engine/json.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell::Lucky {

class LuckyServer {
public:
    using Answer = std::function<void(const std::string &text)>;
    static constexpr int Unreadable = -1;

    // Sends a request. When it cannot be built, that is logged under `errorName`, or else under its endpoint.
    static void Request(const std::string &api, const HttpFields &fields, const Answer &answer,
                        std::string_view errorName = {});
    // Posts a request over HTTP, with the debug field in development mode.
    static void Send(const std::string &api, HttpFields fields, Answer answer);
    // What carries the requests. Tools that play without a server replace it.
    static inline Hook<void(const std::string &, HttpFields, Answer)> post{Send};

    // The field that names the theme which is played.
    static HttpFields::value_type Theme();

    // Decodes a reply; one that is no JSON counts as a refusal.
    template <class Reply> static Reply Read(const std::string &text) {
        Reply reply;
        if (!text.starts_with('{') || !Json::Read(text, reply)) reply.error_code = Unreadable;
        return reply;
    }
};

}  // namespace Orvane::Game::Lumbrell::Lucky
