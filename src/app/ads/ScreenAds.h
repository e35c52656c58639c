// Ads that nobody is rewarded for: a splash at the start, one that covers the screen, and a strip among other things.
#pragma once

#include <functional>
#include <set>
#include <string>

#include "app/ads/AdTypes.h"
#include "engine/routine.h"

namespace Orvane::Game::Lumbrell {

// Only while the splash scene is there, which the ad's end leaves for the start screen.
class SplashAdManager {
public:
    using Callback = std::function<void(bool)>;

    // Starts the first network, but not in development mode.
    static void Init();
    // Asks for a splash ad; the callback hears at its end whether it was watched.
    static void ShowAndroidSplashAd(AdUserActionType actType, Callback callback);
    // Takes an event of the ad; one that ends it leaves the splash scene.
    static void OnSplashCallback(AdEvent rewardAdEvent, AdSource adSource, const std::string &slot_Id);
    // Forgets the loaded splash ad.
    static void Reset();
    // Leaves the splash scene a second later; whoever runs it is its host.
    static Routine WaittingForSplash();

    // Whose turn it is. The first network's turns go to the second one too, which alone has splash ads in use.
    static bool IsCSJ();
    // Stores whose turn it is.
    static void SetIsCSJ(bool value);
    static inline AdSource adn_type{};

private:
    static inline Callback splashCallback;
    static inline std::set<AdEvent> SplashAdEventCache;
};

// The networks take turns, also from one start of the game to the next. A request shows what that network has loaded in
// its last turn; when there is nothing yet, it only loads.
class FullScreenAdManager {
public:
    using Callback = std::function<void(bool)>;

    // The callback hears at the ad's end whether it was watched to its end.
    static void ShowAndroidFullScreenAd(AdUserActionType actType, Callback callback);
    // Takes an event of the ad.
    static void OnRewardCallback(AdEvent rewardAdEvent, AdSource adSource, const std::string &slot_Id);
    // Forgets the loaded splash ad too.
    static void Reset() { SplashAdManager::Reset(); }

    // Whether it is the first network's turn.
    static bool isCSJ();
    // Stores that.
    static void SetisCSJ(bool value);
    static inline AdUserActionType act{};
    static inline AdSource adn_type{};

private:
    static inline Callback adCallback;
    static inline std::set<AdEvent> AdEventCache;
};

// No screen has a place for a strip yet, so asking for one does nothing.
class FeedAdManager {
public:
    static void ShowAndroidFeedAd(AdUserActionType, std::function<void(bool)>) {}
    // Takes the first network's strip off the screen.
    static void HideFeedAd();
    static void OnFeedAdCallback(AdEvent, AdSource, const std::string &) {}
    // Forgets the loaded splash ad.
    static void Reset() { SplashAdManager::Reset(); }

    // Whether it is the first network's turn.
    static bool IsCSJ();
    // Stores that.
    static void SetIsCSJ(bool value);
};

}  // namespace Orvane::Game::Lumbrell
