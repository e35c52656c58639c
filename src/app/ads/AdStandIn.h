// The ad network of a machine that has none: a card that counts two seconds down. Play scripts say what its ads do:
//
//     ad                                the usual: shown completed verified closed
//     ad shown closed                   nothing is earned; so when the player taps the card's close button
//     ad shown clicked completed closed
//     ad failed / ad silent             nothing loads, with or without a word
//     ad 5 shown completed closed       loads in 5 seconds
//     ad watch HeroRevive               asks for a video without a screen that offers one
//
// Each order holds for all later ads. The first notice comes as the card opens, the others at its end.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "app/ads/AdCard.h"
#include "app/ads/AdNetwork.h"
#include "engine/routine.h"

namespace Orvane::Game::Lumbrell {

class AdStandIn : public AdNetwork {
public:
    explicit AdStandIn(AdSource source) : source(source) {}

    // The operations of a network, as AdNetwork describes them.
    void Init(const std::string &) override { started = true; }
    void Load(const AdRequest &request, Listener listener) override;
    bool IsLoaded(AdType type) const override;
    void Show(AdType type, Listener listener) override;
    void Release(AdType type) override;
    Price PriceOf(AdType type) const override;

    // Takes the words of a script's command as the plan for all later ads.
    static void Order(const std::vector<std::string> &words);

private:
    // The ad of one kind, numbered so that a late load is known.
    struct Held {
        int number = 0;
        bool loaded = false;
        Vec2 size;
    };
    // Waits for the planned time and tells how the load has ended.
    static Routine Arrive(AdStandIn *network, AdRequest request, int number, Listener listener);

    AdSource source;
    bool started = false;
    std::map<AdType, Held> held;
    Ref<AdCard> strip;
};

}  // namespace Orvane::Game::Lumbrell
