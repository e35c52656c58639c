/*
 * Builds, signs and posts requests to the server, and judges by the reply whether a request is
 * answered, sent again or given up. HttpMethod, Ask and Call all enter through Send, which fixes
 * what a request keeps across its tries. Post adds the common fields and the signature, and calls
 * itself again after a reply that does not count. The failure counts are shared by all requests to
 * one endpoint, and an accepted reply clears them.
 */
#include "foundation/net/BaseHttpHelper.h"

#include <algorithm>
#include <map>

#include "data/player/EmpUser.h"
#include "engine/format.h"
#include "engine/hash.h"
#include "engine/log.h"
#include "engine/net.h"
#include "engine/time.h"
#include "foundation/net/Protocol.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/Logs.h"

namespace Orvane::Game::Lumbrell {

namespace {

constexpr float TimeOut = 30;
constexpr int RequestNumberBytes = 16, FurtherTries = 2;

// Failed replies in a row, by endpoint.
std::map<std::string, int> failures;

// Whether an endpoint is given as a whole address.
bool IsAddress(const std::string &api) {
    return api.find("http://") != std::string::npos || api.find("https://") != std::string::npos;
}

// Whether a reply counts as an answer, so that its request is not sent again.
bool Accepts(const Http::Reply &reply) {
    // Status 200 is enough whatever the body; another 2xx or a 304 needs the text "error_reason"
    // in it. An empty 204 therefore counts as a failure, and so does a 500 that gives a reason.
    if (reply.status == 200) return true;
    const bool arrived = (reply.status >= 200 && reply.status <= 299) || reply.status == 304;
    return arrived && reply.body.find("error_reason") != std::string::npos;
}

// The common fields first; a call field of the same name loses.
HttpFields Merged(const HttpFields &call) {
    HttpFields merged = BaseModel::GetCommonHttpFields();
    for (const auto &field : call) {
        // Searches the growing list, so among call fields of one name the first wins and
        // GetAppSignEx gets no name twice.
        const auto same = [&](const auto &known) { return known.first == field.first; };
        if (std::none_of(merged.begin(), merged.end(), same)) merged.push_back(field);
    }
    return merged;
}

// Forgets a session that the server does not know, so that the next start-up signs in again. A late refusal of an older
// session leaves the present one alone.
void ForgetRefusedSession(const std::string &text, const std::string &sentSid) {
    BaseModel reply;
    Json::Read(text, reply);
    if (reply.error_code != int(RefusalCode::UnknownSession) || sentSid != EmpUser::Sid()) return;
    EmpUser::Data().sid.clear();
    EmpUser::Update();
}

}  // namespace

// What stays the same when a request is sent again.
struct BaseHttpHelper::Request {
    std::string api;
    HttpFields param;
    Http::Fields headers;
    GivenUp givenUp;
    Callback callback;
};

void BaseHttpHelper::HttpMethod(const std::string &api, const HttpFields &param, Callback callback, bool) {
    Send(api, param, GivenUp::Nothing, std::move(callback));
}

void BaseHttpHelper::Ask(const std::string &api, const HttpFields &param, Callback callback,
                         const std::string &number) {
    Send(api, param, GivenUp::AnswerEmpty, std::move(callback), number);
}

std::string BaseHttpHelper::NewNumber() { return SecretHex(RequestNumberBytes); }

void BaseHttpHelper::Send(const std::string &api, const HttpFields &param, GivenUp givenUp, Callback callback,
                          const std::string &number) {
    if (api.empty()) return;
    // Made here and not in Post, so that a re-send carries the same number and seed.
    const Http::Fields headers{{std::string(RequestNumberHeader), number},
                               {std::string(RequestSeedHeader), std::to_string(Random::Bits())}};
    Post({api, param, headers, givenUp, std::move(callback)});
}

void BaseHttpHelper::Post(const Request &request) {
    // Read anew for each try; the lambda keeps it, so that a failure is charged to the address
    // read for that try.
    const std::string address = AppConstant::IP();
    const HttpFields merged = Merged(request.param);
    Http::Fields form;
    for (const auto &[key, value] : merged)
        if (value) form.emplace_back(key, *value);
    // The signature covers `merged`, not `form`, so a field without a value counts in it; `h`
    // itself does not.
    form.emplace_back("h", GetAppSignEx(merged));

    const auto done = [request, address, sid = EmpUser::Sid()](const Http::Reply &reply) {
        if (Accepts(reply)) {
            SetApinum(request.api);
            // Comes before the callback, so that a request sent from there no longer carries the
            // refused session.
            ForgetRefusedSession(reply.body, sid);
            return request.callback(reply.body);
        }
        Logs::DebugLog(Format("{0} {1} {2}", request.api, reply.status, reply.error));
        if (reply.status == 0) unanswered();
        // GivenUp::Nothing matches neither branch below, so such a request ends without a word to
        // its caller.
        if (CheckDic(request.api)) {
            if (request.givenUp == GivenUp::LeaveReason) error_reason = Broken;
            if (request.givenUp == GivenUp::AnswerEmpty) request.callback("");
            return;
        }
        AppConstant::ChargeIP(address);
        Post(request);
    };
    Http::Post(IsAddress(request.api) ? request.api : address + request.api, form, TimeOut, done, request.headers);
}

bool BaseHttpHelper::CheckDic(const std::string &api) {
    // A new endpoint starts at 0. Two failures raise the count to 1 and 2 and answer false; the
    // third finds 2 and answers true. The count then stays at 2 until SetApinum clears it.
    int &count = failures[api];
    if (count >= FurtherTries) return true;
    ++count;
    return false;
}

void BaseHttpHelper::SetApinum(const std::string &api) {
    if (const auto found = failures.find(api); found != failures.end()) found->second = 0;
}

bool BaseHttpHelper::IsNothing(const std::string &text) {
    const std::string content = Trimmed(text);
    return content.empty() || content == "null";
}

HttpFields BaseHttpHelper::DebugFields() { return AppConstant::IsDebug() ? HttpFields{{"debug", "1"}} : HttpFields{}; }

std::string BaseHttpHelper::GetAppSignEx(const HttpFields &fields) {
    HttpFields sorted = fields;
    // Sorting by name makes the signature independent of the order in which fields were added. The
    // fields b=2 and a without a value give the text "a=&b=2", once the last "&" is dropped.
    std::sort(sorted.begin(), sorted.end(), [](const auto &a, const auto &b) { return a.first < b.first; });
    std::string text;
    for (const auto &[key, value] : sorted) text += key + "=" + value.value_or("") + "&";
    if (!text.empty()) text.pop_back();
    const std::string key = EmpUser::CKEY();
    return GetMD5(GetMD5(text) + key + key);
}

std::string BaseHttpHelper::GetMD5(std::string_view text) { return Md5(text); }

}  // namespace Orvane::Game::Lumbrell
