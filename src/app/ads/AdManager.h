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
    // Requests an ad under a placement of the caller's own, instead of the server's.
    void RequestAt(std::string placement, AdUserActionType reason = AdUserActionType::EMPTY, int number = 0);
    // Shows the loaded ad; without one, some kinds say so in a toast.
    void Show();
    // Whether an ad is ready to be shown.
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
    // The network of this manager.
    AdNetwork &Network() const;
    // The kind of its ads.
    AdType kind() const;
    // What the network is asked for.
    AdRequest Order(AdUserActionType reason) const;
    // Takes a notice of the network about the request with this number.
    void Hear(AdNotice notice, const std::string &message, int number);
    // Passes an event on to whoever asks for this kind of ad.
    void Tell(AdEvent event, int number);

    const AdSettings &settings;
    int number = 0;
    double waitsUntil = -1, loadsAgainAt = 0;
};

}  // namespace Orvane::Game::Lumbrell
