// How the hero's screens ask the server, and how they ask for a video first.
//
//     AskServer<Book>({.api = "hero_level/get_book",
//                      .fields = Form({{"region_type", 2}, {"watch_ad", 0}}),
//                      .book = [](Book &reply) { … },
//                      .view = this,
//                      .show = [this](Book &reply) { … }});
#pragma once

#include <functional>
#include <initializer_list>
#include <string>
#include <string_view>
#include <utility>

#include "app/ads/AdTypes.h"
#include "engine/object.h"
#include "foundation/net/BaseHttpHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

enum class Asking {
    // Changes something: behind the loading overlay, and refused while the same endpoint has not answered.
    Change,
    // Only reads: behind the loading overlay.
    Read,
    // Nobody waits for it: no overlay, and no toast.
    Quietly,
};

// Exactly one of `book` and `failed` runs, however late the answer comes; neither for a change that is not sent.
template <class Reply> struct Question {
    std::string api;
    HttpFields fields = {};
    Asking mode = Asking::Change;
    // Gets an accepted reply whatever has become of the view, so it captures only values.
    std::function<void(Reply &)> book = {};
    // Gets it next if the view is still there, so it may capture `this`.
    Ref<Entity> view = {};
    std::function<void(Reply &)> show = {};
    // Gets the reason of a refusal, of nonsense or of a request that was given up, after it was toasted.
    std::function<void(const std::string &reason)> failed = {};
    // What is toasted for nonsense or no answer, in the place of the general reason.
    std::string broken = {};
};

// A form of whole numbers, after the field that development mode adds.
HttpFields Form(std::initializer_list<std::pair<const char *, int>> numbers = {});
// Whether a request to an endpoint waits for its answer.
bool IsAsking(const std::string &api);
// Whether the answer that is being booked is to a change that was asked again, and so may be an old one.
bool IsAskedAgain();
// Lets go of the unanswered changes whose endpoints begin so, because their answers have become wrong.
void ForgetUnanswered(std::string_view api);
// Sends a request whose answer, empty when there is none, comes once; false when it is not sent. A change that gets no
// readable answer keeps its number for the day, so that asking the same again brings the answer that was lost.
bool SendQuestion(const std::string &api, const HttpFields &fields, Asking mode, BaseHttpHelper::Callback answered);
// Tells the player why a request has failed, unless it was a quiet one.
void TellFailure(Asking mode, const std::string &reason);

// Asks the server; false when the same change is still on its way.
template <class Reply> bool AskServer(const Question<Reply> &question) {
    return SendQuestion(question.api, question.fields, question.mode, [question](const std::string &text) {
        Reply reply;
        const bool isJson = Json::Read(text, reply);
        if (const std::string reason = BaseHttpHelper::Refusal(text, reply, isJson); !reason.empty()) {
            TellFailure(question.mode, isJson || question.broken.empty() ? reason : question.broken);
            if (question.failed) question.failed(reason);
            return;
        }
        if (question.book) question.book(reply);
        if (question.view && question.show) question.show(reply);
    });
}

// Shows a rewarded video and claims once it is earned, even when the view has gone: `claim` captures only values and
// handles. A video that fails is toasted, with `failure` where that is given.
void WatchThenClaim(AdUserActionType action, std::function<void()> claim, std::string failure = "");

}  // namespace Orvane::Game::Lumbrell::Hero
