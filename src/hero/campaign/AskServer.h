// How the hero's screens ask the server, and how they ask for a video first. What is paid or earned goes by Deal.h.
//
//     AskServer<GoldInfoResp>({.api = "activity/get_extra_gold_by_ad",
//                              .view = this,
//                              .show = [this](GoldInfoResp &reply) { … }});
#pragma once

#include <algorithm>
#include <functional>
#include <initializer_list>
#include <string>
#include <utility>
#include <vector>

#include "app/ads/AdTypes.h"
#include "engine/object.h"
#include "foundation/net/CallServer.h"

namespace Orvane::Game::Lumbrell::Hero {

enum class Asking {
    // Behind the loading overlay; a failure is toasted.
    Openly,
    // Nobody waits for it: no overlay, and no toast.
    Quietly,
    // Quietly, and answered in the middle of a battle too. For what changes only the purse and cannot be recalled.
    EvenInBattle,
};

// A form of whole numbers, after the field that development mode adds.
HttpFields Form(std::initializer_list<std::pair<const char *, int>> numbers = {});

// The ids of records as a field takes them: each once, with commas between them.
template <class Record> std::string JoinedIds(const std::vector<Record> &records) {
    std::string ids;
    for (auto record = records.begin(); record != records.end(); ++record)
        if (std::ranges::find(records, record->id, &Record::id) == record)
            ids += (ids.empty() ? "" : ",") + std::to_string(record->id);
    return ids;
}

// Exactly one of `book` and `failed` runs, however late the answer comes.
template <class Reply> struct Question {
    std::string api;
    HttpFields fields = Form();
    Asking mode = Asking::Openly;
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

// Whether a request to an endpoint waits for its answer.
bool IsAsking(const std::string &api);
// Counts a request as waiting, and puts the overlay up for an open one. The result is called once, to end that.
std::function<void()> BeginAsking(const std::string &api, Asking mode);
// Makes a callback wait for the end of the battle scene if its answer comes there. Nothing that the screens have asked
// for may change the hero, or show anything, in the middle of a run.
BaseHttpHelper::Callback OutsideBattle(BaseHttpHelper::Callback answered);
// The carrier that sends a request when no deal is left open. Its answer, empty when there is none, comes once.
Carrier AfterDeals(Asking mode);
// Tells the player why a request has failed: the server's reason, or `broken` where there is none and that is given.
void TellFailure(const std::string &reason, const std::string &broken = "");

// Asks the server.
template <class Reply> void AskServer(const Question<Reply> &question) {
    const auto answered = [question](ServerAnswer<Reply> &answer) {
        if (!answer.IsAccepted()) {
            if (question.mode == Asking::Openly) TellFailure(answer.Reason(), question.broken);
            if (question.failed) question.failed(answer.Reason());
            return;
        }
        if (question.book) question.book(answer.reply);
        if (question.view && question.show) question.show(answer.reply);
    };
    CallServer<Reply>(question.api, question.fields, answered, AfterDeals(question.mode));
}

// Shows a rewarded video and claims once it is earned, even when the view has gone: `claim` captures only values and
// handles. A deal that it asks for is `isEarned`. A video that fails is toasted, with `failure` where that is given.
void WatchThenClaim(AdUserActionType action, std::function<void()> claim, std::string failure = "");

}  // namespace Orvane::Game::Lumbrell::Hero
