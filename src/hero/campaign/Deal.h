// A deal is a request whose answer the device has to book: a claim, a purchase, an upgrade. It is booked exactly once.
//
// Its terms are saved before it leaves, and deleted in the commit that books it. When the answer is lost, or the game
// ends before it comes, the deal stays open; the hero's next request, whatever it is, first recalls that answer from
// the server. So no list can show a deal as made that the purse knows nothing of. Only what a video has earned leaves
// before the recall: until it is saved, the game could be closed and the video would have been watched for nothing.
//
//     struct KeyTerms { int lv = 0; FIELDS(lv) };
//     void BookKey(const KeyTerms &terms, const BaseModel &reply) { … }
//     const Deal<KeyTerms, BaseModel> keyDeal("key", "hero_level/get_key", BookKey);
//
//     keyDeal.Ask({.terms = {2}, .fields = Form({{"lv", 2}}), .done = [](const BaseModel &) { … }});
#pragma once

#include <functional>
#include <optional>
#include <stdexcept>
#include <string>
#include <vector>

#include "hero/campaign/AskServer.h"

namespace Orvane::Game::Lumbrell::Hero {

// Thrown by a booking, before it changes anything, at a reply that makes no sense. Its text is toasted.
struct BadReply : std::runtime_error {
    explicit BadReply(std::string_view toast) : std::runtime_error(std::string(toast)) {}
};

// What all kinds of deals share, with terms and replies as JSON texts.
namespace Deals {

using Booking = std::function<void(const std::string &terms, const std::string &reply)>;
// Registers the function that books a kind of deal.
void AddKind(const std::string &kind, Booking book);

struct Request {
    std::string kind, api, terms;
    HttpFields fields;
    std::function<void(const std::string &reply)> done;
    std::function<void(const std::string &reason)> failed;
    std::string broken;
    bool costsGold = false, isEarned = false;
};
// Sends a deal, unless its endpoint has not answered the last one or a lost deal about the same thing is booked first.
// Of those that cost gold only one is on its way at a time. One that was earned is saved and leaves at once all the
// same, and lost deals are recalled behind it.
void Send(const Request &request);
// Runs a purchase that the device makes by itself, once the purse holds no gold that an open deal may have spent. Lost
// deals are booked first; `spend` then runs only if the view is still there, so it may capture `this`.
void SpendGold(const Ref<Entity> &view, const std::function<void()> &spend);
// Asks the player to wait for an answer that is still to come.
void TellToWait();

// How the open deals have ended.
struct Settled {
    // The endpoints of those that had been made, and are booked now.
    std::vector<std::string> booked = {};
    // The server's refusal, or an empty text, when one is still open.
    std::optional<std::string> failure = {};
};
// Recalls and books the deals whose answers were lost, and then goes on; without any, at once.
void Settle(std::function<void(const Settled &)> then);

}  // namespace Deals

// A kind of deal. Terms are a struct with FIELDS that holds all that the booking needs besides the reply.
template <class Terms, class Reply> class Deal {
public:
    struct Request {
        Terms terms;
        HttpFields fields = Form();
        // Runs after the booking, however late that is, so it captures only values and handles.
        std::function<void(const Reply &)> done = {};
        // Gets the reason of a refusal, of nonsense or of a request that was given up, after it was toasted.
        std::function<void(const std::string &reason)> failed = {};
        // What is toasted for nonsense or no answer, in the place of the general reason.
        std::string broken = {};
        // Its booking takes gold out of the purse.
        bool costsGold = false;
        // A video was watched for it, so it neither waits for another deal nor is refused because of one.
        bool isEarned = false;
    };

    // Registers the kind under a name, which is stored with its open deals.
    Deal(std::string kind, std::string api, void (*book)(const Terms &, const Reply &))
        : kind(std::move(kind)), api(std::move(api)) {
        Deals::AddKind(this->kind, [book](const std::string &terms, const std::string &reply) {
            book(Decoded<Terms>(terms), Decoded<Reply>(reply));
        });
    }

    // Asks for one, behind the loading overlay.
    void Ask(const Request &request) const {
        const auto done = [done = request.done](const std::string &reply) {
            if (done) done(Decoded<Reply>(reply));
        };
        Deals::Send({kind, api, Json::Write(request.terms), request.fields, done, request.failed, request.broken,
                     request.costsGold, request.isEarned});
    }
    // Whether one waits for its answer.
    bool IsWaiting() const { return IsAsking(api); }

private:
    // The record in a JSON text.
    template <class Record> static Record Decoded(const std::string &text) {
        Record record;
        if (!Json::Read(text, record)) throw BadReply(BaseHttpHelper::Broken);
        return record;
    }

    std::string kind, api;
};

}  // namespace Orvane::Game::Lumbrell::Hero
