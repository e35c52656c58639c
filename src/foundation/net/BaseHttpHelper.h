// The only road from the game to its server: signed form posts, sent again to the address with the fewest failures.
// The modes use it through CallServer.h.
#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/hook.h"
#include "foundation/net/BaseModel.h"
#include "foundation/net/ServerAnswer.h"

namespace Orvane::Game::Lumbrell {

// What an endpoint's handler gets: success, and the reply's text or why it failed.
using HttpResult = std::function<void(bool, const std::string &)>;

class BaseHttpHelper {
public:
    using Callback = std::function<void(const std::string &text)>;

    // Sends a request to an endpoint ("users/login") or a whole address. The callback gets an accepted reply's text, at
    // most once; it is never called when the request is given up after two further tries.
    static void HttpMethod(const std::string &api, const HttpFields &param, Callback callback, bool isReload = false);

    // Like HttpMethod, for whoever must hear of every request once: one that is given up is answered with an empty
    // text. Whoever gives it its number can recall a lost answer by that (Recall.h).
    static void Ask(const std::string &api, const HttpFields &param, Callback callback,
                    const std::string &number = NewNumber());
    // A number that no request has had, in this run or another.
    static std::string NewNumber();

    // The call of the start-up's steps: a reply that is empty, or refuses by its error_code,
    // leaves its reason in error_reason and goes to `refused`; any other goes decoded to `accepted`. A request that is
    // given up, or answered with nonsense, calls nobody, but leaves a reason too, for whoever waits.
    template <class Reply>
    static void Call(const std::string &api, const HttpFields &param,
                     std::function<void(Reply &, const std::string &text)> accepted,
                     std::function<void(const std::string &reason)> refused = {}) {
        Send(api, param, GivenUp::LeaveReason,
             [accepted = std::move(accepted), refused = std::move(refused)](const std::string &text) {
                 ServerAnswer<Reply> answer(text);
                 if (answer.IsAccepted()) return accepted(answer.reply, text);
                 error_reason = answer.Reason();
                 if (refused && (answer.isReadable || IsNothing(text))) refused(answer.Reason());
             });
    }

    // Whether a reply is empty or says "null".
    static bool IsNothing(const std::string &text);

    // Call fields begin with this in development mode.
    static HttpFields DebugFields();

    // The signature over these fields, made with the channel key.
    static std::string GetAppSignEx(const HttpFields &fields);
    // The MD5 hash of a text, in hexadecimal.
    static std::string GetMD5(std::string_view text);

    // One more failure of an endpoint; true when its request is to be given up.
    static bool CheckDic(const std::string &api);
    // Forgets an endpoint's failures.
    static void SetApinum(const std::string &api);

    // The last reason that a handler met. The start-up queue shows and clears it.
    static inline std::string error_reason;
    static constexpr std::string_view Broken = BrokenReason;

    // Told of every request that got no answer at all, before it is sent again.
    static inline Hook<void()> unanswered;

private:
    struct Request;
    // What happens when a request is given up.
    enum class GivenUp { Nothing, LeaveReason, AnswerEmpty };
    // Sends a request under a number.
    static void Send(const std::string &api, const HttpFields &param, GivenUp givenUp, Callback callback,
                     const std::string &number = NewNumber());
    // Signs a request and posts it, for the first time or again.
    static void Post(const Request &request);
};

}  // namespace Orvane::Game::Lumbrell
