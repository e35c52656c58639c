#include "hero/campaign/Deal.h"

#include <algorithm>
#include <map>
#include <set>
#include <utility>
#include <vector>

#include "data/DBController.h"
#include "engine/log.h"
#include "foundation/net/Protocol.h"
#include "foundation/net/Recall.h"
#include "foundation/ui/Loading.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/CallIfThere.h"

namespace Orvane::Game::Lumbrell::Hero::Deals {

namespace {

// A deal that has left, and whose answer is not booked yet.
struct HeroOpenDeal {
    int id = 0;
    std::string kind, api, number, terms;
    FIELDS(id, kind, api, number, terms)
    KEY(id)
};
RECORD(HeroOpenDeal);

// The open deals of this run, by their request numbers: what follows their booking, and those still on their way.
std::map<std::string, std::function<void(const std::string &)>> followers;
std::set<std::string> onTheirWay;
// Who waits for the recalls that are under way.
std::vector<std::function<void(const Settled &)>> waiters;
// How many deals that cost gold wait for their answers.
int goldDeals = 0;

// How each kind is booked.
std::map<std::string, Booking> &Kinds() {
    static std::map<std::string, Booking> kinds;
    return kinds;
}

// Why a text is no accepted reply; empty when it is one.
std::string Reason(const std::string &text) { return ServerAnswer<BaseModel>(text).Reason(); }

// Ends a deal by its answer, and books one that the server has accepted.
void Close(const HeroOpenDeal &deal, const std::string &answer) {
    DBController::DB().Delete(deal);
    const auto follower = followers.extract(deal.number);
    if (!Reason(answer).empty()) return;
    try {
        Kinds().at(deal.kind)(deal.terms, answer);
    } catch (const BadReply &bad) { return TellFailure(bad.what()); }
    if (follower) follower.mapped()(answer);
}

// Tells why a deal has failed, if it has.
void TellIfFailed(const Request &request, const std::string &answer) {
    const std::string reason = Reason(answer);
    if (reason.empty()) return;
    TellFailure(reason, request.broken);
    CallIfThere(request.failed, reason);
}

// Saves a deal and sends it. Without a final answer it stays open, since the server may have made it.
void Open(const Request &request, const std::function<void()> &end) {
    HeroOpenDeal deal{0, request.kind, request.api, BaseHttpHelper::NewNumber(), request.terms};
    DBController::DB().Insert(deal);
    followers[deal.number] = request.done;
    onTheirWay.insert(deal.number);
    const auto answered = [request, deal, end](const std::string &text) {
        end();
        onTheirWay.erase(deal.number);
        const ServerAnswer<BaseModel> answer(text);
        if (answer.isReadable && IsFinal(answer.reply.error_code)) Close(deal, text);
        TellIfFailed(request, text);
    };
    BaseHttpHelper::Ask(request.api, request.fields, OutsideBattle(answered), deal.number);
}

// The oldest open deal to which no answer is on its way.
std::optional<HeroOpenDeal> FirstLost() {
    for (const HeroOpenDeal &deal : DBController::DB().List<HeroOpenDeal>("SELECT * FROM HeroOpenDeal ORDER BY id"))
        if (!onTheirWay.contains(deal.number)) return deal;
    return {};
}

// Counts a deal as waiting behind the overlay, and its gold as promised. The result is called once, to end that.
std::function<void()> BeginWaiting(const Request &request) {
    goldDeals += request.costsGold;
    return [costsGold = request.costsGold, end = BeginAsking(request.api, Asking::Openly)] {
        goldDeals -= costsGold;
        end();
    };
}

// What an endpoint's deals are about: all of the bag's change the same pieces, and any other stands alone.
std::string_view Subject(std::string_view api) {
    constexpr std::string_view Bag = "hero_equipments/";
    return api.starts_with(Bag) ? Bag : api;
}

// Lets all who wait go on.
void Release(const Settled &settled) {
    for (const auto &then : std::exchange(waiters, {})) Log::Guard("a request after a recall", [&] { then(settled); });
}

// Recalls the lost answers, one after the other.
void RecallNext(const std::vector<std::string> &booked) {
    const std::optional<HeroOpenDeal> deal = FirstLost();
    if (!deal) return Release({booked});
    const auto answered = [deal, booked](const std::string &text) {
        const ServerAnswer<Recall> recall(text);
        const Recall &reply = recall.reply;
        // A server that keeps no answers, or does not know the endpoint, will never have one.
        const bool isInVain = reply.error_code == int(RefusalCode::UnknownEndpoint);
        if (!recall.IsAccepted() && !isInVain) return Release({booked, text});
        const bool wasMade = Reason(reply.answer).empty();
        if (wasMade) Toast::Show("上次未办完的事，已经补办！", 2);
        Log::Guard(deal->kind, [&] { Close(*deal, reply.answer); });
        std::vector<std::string> more = booked;
        if (wasMade) more.push_back(deal->api);
        RecallNext(more);
    };
    BaseHttpHelper::Ask(Recall::Api, {{"api", deal->api}, {"number", deal->number}}, OutsideBattle(answered));
}

}  // namespace

void AddKind(const std::string &kind, Booking book) {
    if (!Kinds().emplace(kind, std::move(book)).second) Log::Error("two kinds of deals " + kind);
}

void Send(const Request &request) {
    const bool isTooEarly = IsAsking(request.api) || (request.costsGold && goldDeals > 0);
    if (isTooEarly && !request.isEarned) return TellToWait();
    const auto end = BeginWaiting(request);
    if (request.isEarned) {
        Open(request, end);
        return Settle([](const Settled &) {});
    }
    Settle([request, end](const Settled &settled) {
        // A booking about the same thing voids the tap: the screen that the player went by was out of date.
        const bool isVoid = std::ranges::count(settled.booked, Subject(request.api), Subject) > 0;
        if (!settled.failure && !isVoid) return Open(request, end);
        end();
        if (settled.failure) TellIfFailed(request, *settled.failure);
    });
}

void SpendGold(const Ref<Entity> &view, const std::function<void()> &spend) {
    if (goldDeals > 0 || IsAsking(Recall::Api)) return TellToWait();
    if (!FirstLost()) return spend();
    Settle([view, spend, end = BeginAsking(Recall::Api, Asking::Openly)](const Settled &settled) {
        end();
        if (settled.failure) TellFailure(Reason(*settled.failure));
        else if (view) SpendGold(view, spend);
    });
}

void TellToWait() {
    if (!FindFirst<Loading>()) Toast::Show("正在等待回应，请稍候！", 2);
}

void Settle(std::function<void(const Settled &)> then) {
    if (waiters.empty() && !FirstLost()) return then({});
    waiters.push_back(std::move(then));
    if (waiters.size() == 1) RecallNext({});
}

}  // namespace Orvane::Game::Lumbrell::Hero::Deals
