// Rewarded videos for every mode: AdHelper::OnAd(AdUserActionType::HeroRevive, [](bool earned) { … }).
#pragma once

#include <functional>
#include <string>

#include "app/ads/Ad.h"
#include "app/ads/AdTypes.h"
#include "engine/ref.h"

namespace Orvane::Game::Lumbrell {

class AdHelper {
public:
    // Whether the player has earned the reward.
    using Callback = std::function<void(bool)>;

    // Shows a rewarded video. The callback comes on a later frame, with a toast when nothing was earned; in development
    // mode it gets true at once and there is no video. Of a video that never loads nobody hears until the next request,
    // which answers this one false.
    static void OnAd(AdUserActionType actionType, Callback callback);
    // A video for a reward. When it is earned, `book` runs whatever has become of the view, so it captures only values;
    // then `show` runs if the view is still there, so it may capture `this`.
    static void OnAdReward(AdUserActionType actionType, const Ref<Entity> &view, std::function<void()> book,
                           std::function<void()> show);

    // Logs a video that was watched and reports it to the server, at most once in 30 seconds.
    static void AdsReport(Ad ad);
    // Only reports it. The callback gets the network that the server names, and is not called when it refuses.
    static void AdsReport(const Ad &ad, std::function<void(AdSource)> callback);

    // Fetches the list of placements. The callback gets the reply's text, or false and nothing.
    static void AdCodeConfigsGetList(std::function<void(bool, const std::string &)> callback);
    // The network to begin with, as the server names it.
    static int begin_adn_type();
    // Stores that network.
    static void Setbegin_adn_type(int network);

    // When the last report was accepted, by the wall clock.
    static inline double adReportTimeAt = -1e18;
};

}  // namespace Orvane::Game::Lumbrell
