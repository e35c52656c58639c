/*
 * Asks for splash and full-screen ads and tells the caller at the end whether they were watched. A
 * request stores the callback, empties the event set and goes through Ask; the events then gather
 * in the set until one ends the ad, and Watched reads the answer from them. Whose turn it is lives
 * in the player's preferences and moves on only after a request that could be made.
 */
#include "app/ads/ScreenAds.h"

#include "app/ads/AdManager.h"
#include "app/start/SplashController.h"
#include "engine/log.h"
#include "foundation/ui/Loading.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/PlayerPrefsUtils.h"

namespace Orvane::Game::Lumbrell {

namespace {

// Whether the events say that an ad was watched to its end.
bool Watched(const std::set<AdEvent> &events) {
    return events.contains(AdEvent::OnVideoComplete) || events.contains(AdEvent::OnRewardVerify);
}

// Asks a network for an ad; false, also for the callback, when it can't even be asked.
bool Ask(std::string_view manager, const std::function<void(bool)> &callback) {
    if (Log::Guard(manager, [&] { AdManager::Of(manager).Request(); })) return true;
    // The caller of Ask therefore needn't report the failure itself; it only leaves the turn where
    // it was.
    if (callback) callback(false);
    return false;
}

}  // namespace

void SplashAdManager::Init() {
    if (!AppConfig::IsDebug()) AdManager::InitNetwork(AdSource::CSJ);
}

void SplashAdManager::ShowAndroidSplashAd(AdUserActionType, Callback callback) {
    if (AppConfig::IsDebug() || !SplashController::Get()) return;
    splashCallback = callback;
    // A completion left over from the last ad would make this one count as watched.
    SplashAdEventCache.clear();
    Loading::Show(LoadingStyle::clear);
    adn_type = IsCSJ() ? AdSource::CSJ : AdSource::GDT;
    if (Ask("GDTSplashManager", callback)) SetIsCSJ(!IsCSJ());
}

void SplashAdManager::OnSplashCallback(AdEvent rewardAdEvent, AdSource, const std::string &) {
    // An event that comes after the splash scene has gone is dropped, and the callback with it.
    if (!SplashController::Get()) return;
    SplashAdEventCache.insert(rewardAdEvent);
    Loading::Hide();
    // The ending event is already in the set: a completion gives true, while a skip or click with
    // no completion or verification before it gives false.
    static const std::set<AdEvent> ends{AdEvent::OnError, AdEvent::OnClose, AdEvent::OnVideoComplete,
                                        AdEvent::OnAdClicked, AdEvent::OnSplashSkip};
    if (!ends.contains(rewardAdEvent)) return;
    Reset();
    SplashController::HideSplash();
    if (splashCallback) splashCallback(Watched(SplashAdEventCache));
}

void SplashAdManager::Reset() { AdManager::Of("GDTSplashManager").Reset(); }

Routine SplashAdManager::WaittingForSplash() {
    co_await 1;
    SplashController::HideSplash();
}

// With nothing stored yet, the first network begins.
bool SplashAdManager::IsCSJ() { return PlayerPrefsUtils::GetBool("isCSJ_SPLASH", true); }
void SplashAdManager::SetIsCSJ(bool value) { PlayerPrefsUtils::SetBool("isCSJ_SPLASH", value); }

void FullScreenAdManager::ShowAndroidFullScreenAd(AdUserActionType actType, Callback callback) {
    if (AppConfig::IsDebug()) {
        // In development mode the caller hears true at once, without an ad.
        if (callback) callback(true);
        return;
    }
    // Read once, since the turn is changed below while the source and the manager must both follow
    // the old value.
    const bool first = isCSJ();
    act = actType;
    adCallback = callback;
    AdEventCache.clear();
    adn_type = first ? AdSource::CSJ : AdSource::GDT;
    if (Ask(first ? "CSJFullScreenAdManager" : "GDTFullScreenManager", callback)) SetisCSJ(!first);
}

void FullScreenAdManager::OnRewardCallback(AdEvent rewardAdEvent, AdSource, const std::string &) {
    AdEventCache.insert(rewardAdEvent);
    // Only the close brings the answer; other events are just kept for it.
    if (rewardAdEvent != AdEvent::OnClose || !adCallback) return;
    adCallback(Watched(AdEventCache));
    Reset();
}

bool FullScreenAdManager::isCSJ() { return PlayerPrefsUtils::GetBool("isCSJ_FullScreen", true); }
void FullScreenAdManager::SetisCSJ(bool value) { PlayerPrefsUtils::SetBool("isCSJ_FullScreen", value); }

void FeedAdManager::HideFeedAd() { AdManager::Of("CSJFeedAdManager").Reset(); }
bool FeedAdManager::IsCSJ() { return PlayerPrefsUtils::GetBool("isCSJ_Feed", true); }
void FeedAdManager::SetIsCSJ(bool value) { PlayerPrefsUtils::SetBool("isCSJ_Feed", value); }

}  // namespace Orvane::Game::Lumbrell
