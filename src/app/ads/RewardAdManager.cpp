/*
 * Sends requests for rewarded videos to two networks by turns and makes a yes or no of the events
 * that come back. Events gather in a set until an error or the close lets Decide note the result,
 * which Frame passes to the caller through Answer. The state is static and belongs to the current
 * request alone, so a new request first settles the old one and then takes over.
 */
#include "app/ads/RewardAdManager.h"

#include <stdexcept>

#include "app/ads/Ad.h"
#include "app/ads/AdHelper.h"
#include "app/ads/AdManager.h"
#include "engine/log.h"
#include "foundation/ui/Loading.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(RewardAdManager);

void RewardAdManager::Init() {
    if (AppConfig::IsDebug()) return;
    AdManager::InitNetwork(AdSource::GDT);
    AdManager::InitNetwork(AdSource::CSJ);
}

void RewardAdManager::ShowAndroidRewardAd(AdUserActionType actType, Callback callback) {
    // Both are read before the fields below are overwritten. A result that was decided but not yet
    // told is passed on as it is; a request still undecided hears false.
    const Callback previous = answered && NoUpdate ? Callback() : rewardCallback;
    const bool earned = !NoUpdate && isRewardSuccessed;
    for (const char *manager : {"CSJRewardAdManager", "GDTRewardAdManager"}) AdManager::Of(manager).StopWaiting();

    const int number = ++ad_type_num;
    // The count is raised first, so request 1 goes to CSJ, 2 to GDT and 3 to CSJ again.
    adSource = adn_type = number % 2 ? AdSource::CSJ : AdSource::GDT;
    act = actType;
    rewardCallback = std::move(callback);
    rewardAdEventCache.clear();
    ecpm.clear();
    ecpm_lv.clear();
    answered = false;
    NoUpdate = true;

    if (previous) Log::Guard("the request for the last video", [&] { previous(earned); });
    // It may have asked for a video itself, and has then taken this one's place.
    if (number != ad_type_num) return;

    try {
        if (!Get()) throw std::runtime_error("there is no ad manager");
        Loading::Show(LoadingStyle::clear);
        AdManager::Of(adSource == AdSource::CSJ ? "CSJRewardAdManager" : "GDTRewardAdManager").Request(actType, number);
    } catch (const std::exception &error) {
        Log::Warn(std::string("no video: ") + error.what());
        // Answers within this call, without waiting for a frame.
        Answer(false);
    }
}

void RewardAdManager::OnRewardCallback(AdEvent rewardAdEvent, AdSource source, const std::string &slot_Id, int number) {
    // Number 0 is taken as belonging to the current request.
    if (AppConfig::IsDebug() || (number && number != ad_type_num)) return;
    rewardAdEventCache.insert(rewardAdEvent);
    if (rewardAdEvent == AdEvent::OnError) return Decide(false);
    if (rewardAdEvent != AdEvent::OnClose) return;

    // Either event is enough, in whatever order they came before the close.
    const bool earned =
        rewardAdEventCache.contains(AdEvent::OnVideoComplete) || rewardAdEventCache.contains(AdEvent::OnRewardVerify);
    Decide(earned);
    Reset();
    if (!earned) return;
    Ad ad;
    ad.action_type = act;
    ad.adn_type = source;
    ad.ad_event = AdEvent::OnClose;
    ad.ad_type = AdType::RewardAd;
    ad.ecpm = ecpm;
    ad.slot_id = slot_Id;
    AdHelper::AdsReport(ad);
}

void RewardAdManager::Reset() { AdManager::Of("GDTRewardAdManager").Reset(); }

void RewardAdManager::Decide(bool earned) {
    isRewardSuccessed = earned;
    NoUpdate = false;
}

void RewardAdManager::Frame() {
    if (!NoUpdate) Answer(isRewardSuccessed);
}

// A video that broke off may still be completed and pay then; what has paid never does so again.
void RewardAdManager::Answer(bool earned) {
    // The flags are set and the callback copied before the call, because the callback may request
    // another video, which sets all of these anew.
    answered = NoUpdate = true;
    const Callback callback = rewardCallback;
    if (earned) rewardCallback = {};
    if (callback) callback(earned);
}

}  // namespace Orvane::Game::Lumbrell
