// What has come of a request: the one place where the server's text becomes a typed reply or a reason.
#pragma once

#include <string>
#include <string_view>

#include "engine/json.h"
#include "foundation/net/BaseModel.h"

namespace Orvane::Game::Lumbrell {

// The reason for nonsense, for no answer, and for a refusal that gives none.
constexpr std::string_view BrokenReason = "网络数据异常！";

// `Reply` is the record that the endpoint sends, a BaseModel.
template <class Reply> struct ServerAnswer {
    static constexpr int Unreadable = -1;

    // Decodes the server's text; an empty one stands for no answer.
    explicit ServerAnswer(const std::string &text) : text(text) {
        isReadable = Json::Read(text, reply);
        if (!isReadable) reply.error_code = Unreadable;
    }

    // Whether the server has done what it was asked.
    bool IsAccepted() const { return reply.error_code >= 0; }
    // Why the reply does not count; empty when it does.
    std::string Reason() const {
        if (IsAccepted()) return "";
        return reply.error_reason.empty() ? std::string(BrokenReason) : reply.error_reason;
    }

    std::string text;
    Reply reply;
    // Whether the text is a reply at all, be it a refusal.
    bool isReadable = false;
};

}  // namespace Orvane::Game::Lumbrell
