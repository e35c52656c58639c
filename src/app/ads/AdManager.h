// One kind of ad of one network: under which placement it asks, how long it waits, and whom it tells what happens.
#pragma once

#include <string>
#include <string_view>

#include "app/ads/AdNetwork.h"

namespace Orvane::Game::Lumbrell {

struct AdSettings;

class AdManager {
public:
    // By name: CSJRewardAdManager, CSJFullScreenAdManager, CSJFeedAdManager and CSJSplashAdManager for the first
    // network, GDTRewardAdManager, GDTFullScreenManager, GDTFeedAdManager and GDTSplashManager for the second.
    static AdManager &Of(std::string_view name);
    // Starts a network under the game's number there.
    static void InitNetwork(AdSource source);
    explicit AdManager(const AdSettings &settings) : settings(settings) {}

    // Shows the ad that is loaded, or loads one; most kinds show it if it comes in time, the others at the next
    // request. Only rewarded videos have a reason and a number of their own.
    void Request(AdUserActionType reason = AdUserActionType::EMPTY, int number = 0);
    // The same under a placement of the caller's own, instead of the server's.
    void RequestAt(std::string placement, AdUserActionType reason = AdUserActionType::EMPTY, int number = 0);
    void Show();
    bool IsLoaded() const { return Network().IsLoaded(kind()); }
    // Forgets the loaded ad.
    void Reset() { Network().Release(kind()); }
    // An ad that is still loading is kept for the next request.
    void StopWaiting() { waitsUntil = -1; }

    // The placement of the current request.
    std::string slot_id;
    // Without it ads are asked for without their sound.
    bool volumeOn = true;

private:
    AdNetwork &Network() const;
    AdType kind() const;
    AdRequest Order(AdUserActionType reason) const;
    void Hear(AdNotice notice, const std::string &message, int number);
    void Tell(AdEvent event, int number);

    const AdSettings &settings;
    int number = 0;
    double waitsUntil = -1, loadsAgainAt = 0;
};

}  // namespace Orvane::Game::Lumbrell
