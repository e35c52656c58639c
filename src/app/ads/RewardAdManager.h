// The one way to a rewarded video. The two networks take turns, and whoever asked hears once whether it was earned.
#pragma once

#include <functional>
#include <set>
#include <string>

#include "app/ads/AdTypes.h"
#include "engine/object.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell {

// Made at first need; outlives every scene. Screens call AdHelper::OnAd, which also says when a video has failed.
class RewardAdManager : public LazySingleton<RewardAdManager> {
public:
    static constexpr std::string_view Template = "RewardAdManager";
    static constexpr bool KeptAcrossScenes = true;

    using Callback = std::function<void(bool)>;

    // Screens with videos call this early, so that the networks are ready in time.
    void Load() {}
    // Starts both networks, but not in development mode.
    static void Init();

    // A request that is still open when the next one comes is answered first.
    static void ShowAndroidRewardAd(AdUserActionType actType, Callback callback);
    // What the networks tell; what belongs to an earlier request than the current one counts no more.
    static void OnRewardCallback(AdEvent rewardAdEvent, AdSource adSource, const std::string &slot_Id, int number = 0);
    // Forgets the second network's loaded video.
    static void Reset();

    // Starts the networks.
    void FirstFrame() override { Init(); }
    // Tells a result that waits.
    void Frame() override;

    static inline AdUserActionType act{};
    static inline AdSource adn_type{}, adSource{};
    // Requests since the start.
    static inline int ad_type_num = 0;
    // What the current video pays, where the network tells.
    static inline std::string ecpm, ecpm_lv;

private:
    // Notes the result, to be told on the next frame.
    static void Decide(bool earned);
    // Calls whoever asked.
    static void Answer(bool earned);

    static inline Callback rewardCallback;
    static inline std::set<AdEvent> rewardAdEventCache;
    // A result waits to be told on the next frame; the request has been answered at all.
    static inline bool isRewardSuccessed = false, NoUpdate = true, answered = true;
};

}  // namespace Orvane::Game::Lumbrell
