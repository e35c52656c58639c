// The typed call with which every mode asks its server.
//
//     CallServer<HeroGift>("hero/claim_gift", {{"lv", "1"}}, [](ServerAnswer<HeroGift> &answer) {
//         if (!answer.IsAccepted()) return Toast::Show(answer.Reason(), 2);
//         …answer.reply.num…
//     });
#pragma once

#include <functional>
#include <string>
#include <utility>

#include "foundation/net/BaseHttpHelper.h"
#include "foundation/net/ServerAnswer.h"

namespace Orvane::Game::Lumbrell {

// What takes a request to the server and brings its text back. A mode's own holds its policy: the fields that it adds,
// an overlay, and whether a request that is given up is answered.
using Carrier = std::function<void(const std::string &api, const HttpFields &fields, BaseHttpHelper::Callback done)>;

// The carrier that answers every request once, one that is given up with an empty text.
inline void AnswerAlways(const std::string &api, const HttpFields &fields, BaseHttpHelper::Callback done) {
    BaseHttpHelper::Ask(api, fields, std::move(done));
}

// Sends a request and decodes what comes back. The answer may come late, so `answered` captures values and handles.
template <class Reply>
void CallServer(const std::string &api, const HttpFields &fields, std::function<void(ServerAnswer<Reply> &)> answered,
                const Carrier &carrier = AnswerAlways) {
    carrier(api, fields, [answered = std::move(answered)](const std::string &text) {
        ServerAnswer<Reply> answer(text);
        answered(answer);
    });
}

}  // namespace Orvane::Game::Lumbrell
