#include "app/ads/AdStandIn.h"

#include <cctype>
#include <stdexcept>

#include "app/ads/AdHelper.h"
#include "engine/game.h"
#include "foundation/ui/Timer.h"

namespace Orvane::Game::Lumbrell {

namespace {

using enum AdNotice;

struct Plan {
    float loading = 0.3f;
    std::vector<AdNotice> notices{Shown, Completed, Verified, Closed};
};
Plan plan;

// The notice that a word of a script names.
AdNotice Notice(std::string word) {
    // Scripts write "shown" while the enum says Shown, so the first letter is raised before the
    // lookup.
    if (!word.empty()) word[0] = char(std::toupper(word[0]));
    if (const auto notice = EnumValue<AdNotice>(word)) return *notice;
    throw std::invalid_argument("an ad knows no \"" + word + "\"");
}

const ScriptCommandEntry command("ad", [](const std::vector<std::string> &words) {
    if (words.size() != 2 || words[0] != "watch") return AdStandIn::Order(words);
    const auto reason = EnumValue<AdUserActionType>(words[1]);
    if (!reason) throw std::invalid_argument("no reason for an ad: " + words[1]);
    AdHelper::OnAd(*reason, {});
});

}  // namespace

AdNetwork &AdNetwork::Of(AdSource source) {
    static AdStandIn first(AdSource::CSJ), second(AdSource::GDT);
    if (const auto own = platform.find(source); own != platform.end()) return *own->second;
    return source == AdSource::CSJ ? first : second;
}

void AdStandIn::Order(const std::vector<std::string> &words) {
    Plan ordered;
    auto word = words.begin();
    // "ad 5" changes just the loading time and keeps the usual notices, because the list is
    // emptied only when more words follow the number.
    if (word != words.end() && std::isdigit(word->front())) ordered.loading = std::stof(*word++);
    if (word != words.end()) ordered.notices.clear();
    for (; word != words.end(); ++word)
        if (*word != "silent") ordered.notices.push_back(Notice(*word));
    // Set only after every word was understood; an unknown one throws before this and leaves the
    // old plan in force.
    plan = ordered;
}

void AdStandIn::Load(const AdRequest &request, Listener listener) {
    Held &ad = held[request.type];
    ad = {ad.number + 1, false, request.size};
    TimerController::Get()->Run(Arrive(this, request, ad.number, std::move(listener)));
}

Routine AdStandIn::Arrive(AdStandIn *network, AdRequest request, int number, Listener listener) {
    // An order that comes during the wait doesn't alter this load, but Show reads the plan in
    // force when the card opens.
    const Plan ordered = plan;
    co_await Until([network] { return network->started; });
    // With a limit of 3 seconds and a planned 5, the load fails after 3; a limit of 0 never makes
    // it late.
    const bool late = request.timeOut > 0 && ordered.loading > request.timeOut;
    co_await Unscaled{late ? request.timeOut : ordered.loading};
    Held &ad = network->held[request.type];
    if (ad.number != number || ordered.notices.empty()) co_return;
    ad.loaded = !late && ordered.notices.front() != Failed;
    listener(ad.loaded ? Loaded : Failed, ad.loaded ? "" : "没有广告");
}

bool AdStandIn::IsLoaded(AdType type) const {
    const auto ad = held.find(type);
    return ad != held.end() && ad->second.loaded;
}

void AdStandIn::Show(AdType type, Listener listener) {
    if (!IsLoaded(type)) return;
    Held &ad = held[type];
    // Used up before the card is made, so a second Show finds nothing.
    ad.loaded = false;
    const bool covers = ad.size == Vec2();
    const Ref<AdCard> card = Make<AdCard>(covers ? "AdCard" : "AdStrip");
    if (!card) return;
    card->Play(plan.notices, type == AdType::SplashAd, std::move(listener));
    if (covers) return;
    card->panel->SetSize(ad.size);
    strip = card;
}

void AdStandIn::Release(AdType type) {
    Held &ad = held[type];
    ad = {ad.number + 1};
    if (type == AdType::FeedAd && strip) Destroy(strip->object);
}

AdNetwork::Price AdStandIn::PriceOf(AdType) const { return source == AdSource::GDT ? Price{"120", "1"} : Price{}; }

}  // namespace Orvane::Game::Lumbrell
