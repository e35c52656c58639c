/*
 * Drives rewarded, full-screen, feed and splash ads of two networks from one table, with one
 * manager per row. A request picks a placement, then shows an ad that is already loaded or starts
 * a load. The network's notices come back through Hear, which may show a toast, show the ad or
 * reset the manager, and which translates them into events for Tell. Tell passes an event to the
 * code for that kind of ad. Requests to one manager share its placement, number and two deadlines.
 */
#include "app/ads/AdManager.h"

#include <algorithm>
#include <map>
#include <stdexcept>
#include <vector>

#include "app/ads/Ad.h"
#include "app/ads/RewardAdManager.h"
#include "app/ads/ScreenAds.h"
#include "data/player/EmpUser.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/ui/Loading.h"
#include "foundation/ui/Toast.h"

namespace Orvane::Game::Lumbrell {

// One row of the table. Rows are filled by position, so a field that is moved or inserted here
// shifts the values of every row.
struct AdSettings {
    std::string_view name;
    AdSource source;
    AdType type;
    // The reason under which the server lists the placement; rewarded videos bring their own.
    AdUserActionType reason;
    // The placement when the server's is empty.
    std::string_view slot;
    // Seconds in which a loaded ad is still shown by the request that asked for it; below 0 the next one shows it.
    float patience;
    // Seconds in which a second request leaves a load alone.
    float pause;
    // Loads anew for every request.
    bool fresh;
    // As the network is asked for it.
    float timeOut;
    Vec2 size;
    // What the game is told, and what the player reads.
    std::map<AdNotice, AdEvent> events;
    // Independent of events: GDTFullScreenManager shows a toast for Shown but tells the game
    // OnShow only at Started.
    std::map<AdNotice, std::string> toasts;
    std::string notReady;
};

namespace {

using enum AdNotice;
using enum AdEvent;

// About 31 years in seconds, so a load with this patience is shown whenever it arrives.
constexpr float Always = 1e9f;

// clang-format off
const AdSettings table[] = {
    {"CSJRewardAdManager", AdSource::CSJ, AdType::RewardAd, AdUserActionType::EMPTY, "945008001", 12, 0, false, 0, {},
     {{Failed, OnError}, {Shown, OnShow}, {Clicked, OnVideoBarClick}, {Completed, OnVideoComplete},
      {Verified, OnRewardVerify}, {Unverified, OnVideoVerifyFail}, {Broken, OnError}, {Closed, OnClose}}},
    {"CSJFullScreenAdManager", AdSource::CSJ, AdType::InterstitialAd, AdUserActionType::FullScreen, "945001401", -1, 3,
     false, 0, {},
     {{Shown, OnShow}, {Clicked, OnAdClicked}, {Skipped, OnVideoSkip}, {Completed, OnVideoComplete}, {Broken, OnError},
      {Closed, OnClose}}},
    {"CSJFeedAdManager", AdSource::CSJ, AdType::FeedAd, AdUserActionType::FullScreen, "945001201", 3, 3, false, 0,
     {1080, 150},
     {{Failed, OnError}, {Shown, OnShow}, {Clicked, OnAdClicked}, {Broken, OnError}, {Closed, OnClose}}},
    {"CSJSplashAdManager", AdSource::CSJ, AdType::SplashAd, AdUserActionType::Splash, "945001601", Always, 0, true, 3,
     {},
     {{Failed, OnError}, {Clicked, OnAdClicked}, {Closed, OnClose}}},

    {"GDTRewardAdManager", AdSource::GDT, AdType::RewardAd, AdUserActionType::EMPTY, "1080600000008001", 3, 0, false, 0,
     {},
     {{Failed, OnError}, {Shown, OnShow}, {Clicked, OnAdClicked}, {Completed, OnVideoComplete},
      {Verified, OnRewardVerify}, {Broken, OnError}, {Closed, OnClose}}},
    {"GDTFullScreenManager", AdSource::GDT, AdType::InterstitialAd, AdUserActionType::EMPTY, "1080600000001401", -1, 0,
     false, 0, {},
     {{Started, OnShow}, {Clicked, OnAdClicked}, {Completed, OnVideoComplete}, {Broken, OnError}, {Closed, OnClose}},
     {{Loaded, "OnAdLoaded"}, {Failed, "OnError"}, {Shown, "OnAdShown"}, {Exposed, "OnAdExposured"}}, "等待广告加载完成"},
    {"GDTFeedAdManager", AdSource::GDT, AdType::FeedAd, AdUserActionType::EMPTY, "1080600000001401", Always, 0, true, 0,
     {375, 60}, {{Exposed, OnShow}, {Clicked, OnAdClicked}, {Closed, OnClose}}},
    // Each second of its countdown counts as the end: the start-up does not wait for the rest.
    {"GDTSplashManager", AdSource::GDT, AdType::SplashAd, AdUserActionType::EMPTY, "1080600000001601", 3, 0, false, 3,
     {},
     {{Failed, OnError}, {Broken, OnError}, {Shown, OnShow}, {Clicked, OnAdClicked}, {Tick, OnClose},
      {Closed, OnClose}}},
};
// clang-format on

// Reasons for which the second network has a placement of their own, also without the server's list.
constexpr AdUserActionType known[] = {AdUserActionType::ChooseResource,       AdUserActionType::OfficerEnroll,
                                      AdUserActionType::DebitPayment,         AdUserActionType::IdiomChallengeReward,
                                      AdUserActionType::DefenseReward,        AdUserActionType::DefenseUpgradeSword,
                                      AdUserActionType::DefenseUpgradeArmour, AdUserActionType::MinerReward,
                                      AdUserActionType::MinerRevive,          AdUserActionType::TrainUpgradeSword,
                                      AdUserActionType::TrainUpgradeArmour,   AdUserActionType::TrainSoldierAbility};

// The placement for a reason when the server's is empty.
std::string BuiltInSlot(const AdSettings &settings, AdUserActionType reason) {
    // Only a GDT reason from the list above gets a placement of its own; everything else shares
    // the row's slot.
    const bool own = settings.source == AdSource::GDT && std::ranges::find(known, reason) != std::end(known);
    return own ? Format("108060000000{0}", reason) : std::string(settings.slot);
}

// A reason's name in small letters.
std::string LowerName(AdUserActionType reason) {
    std::string name = EnumName(reason);
    // Goes through unsigned char because tolower is undefined for negative values other than EOF.
    std::ranges::transform(name, name.begin(), [](unsigned char letter) { return char(std::tolower(letter)); });
    return name;
}

}  // namespace

AdManager &AdManager::Of(std::string_view name) {
    // Built on the first call and never resized, so the returned references and the `this`
    // captured by listeners stay valid.
    static std::vector<AdManager> managers(std::begin(table), std::end(table));
    for (AdManager &manager : managers)
        if (manager.settings.name == name) return manager;
    throw std::logic_error("no ad manager " + std::string(name));
}

void AdManager::InitNetwork(AdSource source) {
    AdNetwork::Of(source).Init(source == AdSource::CSJ ? "5208660" : "1208660001");
}

AdNetwork &AdManager::Network() const { return AdNetwork::Of(settings.source); }
AdType AdManager::kind() const { return settings.type; }

void AdManager::Request(AdUserActionType reason, int number) {
    // Whatever reason comes in, CSJFeedAdManager looks up FullScreen and CSJSplashAdManager looks
    // up Splash.
    if (settings.type != AdType::RewardAd) reason = settings.reason;
    const std::string listed = AdCode::GetAdCode(reason, settings.source, settings.type);
    // GetAdCode has its own fallback for a missing list or reason, so listed is empty only when
    // the server's entry has an empty code_id.
    RequestAt(listed.empty() ? BuiltInSlot(settings, reason) : listed, reason, number);
}

void AdManager::RequestAt(std::string placement, AdUserActionType reason, int number) {
    // Set before the check for a loaded ad, so an ad left over from an earlier request is told
    // under this request's placement and number.
    slot_id = std::move(placement);
    this->number = number;
    if (!settings.fresh && IsLoaded()) return Show();

    const double now = Time::UnscaledNow();
    // With a pause of 3, a load at 10 makes a request at 12 return here, while one at 13 loads
    // again. The dropped request does not extend the patience of the running load.
    if (now < loadsAgainAt) return;
    loadsAgainAt = now + settings.pause;
    // Also while the game stands still: most videos are asked for in a dialog.
    waitsUntil = now + settings.patience;
    // The number is captured by value, so notices of this load keep it even if a later request
    // changes the member.
    Network().Load(Order(reason),
                   [this, number](AdNotice notice, const std::string &message) { Hear(notice, message, number); });
}

AdRequest AdManager::Order(AdUserActionType reason) const {
    AdRequest order{settings.type, slot_id, "", "", settings.size, settings.timeOut, !volumeOn};
    if (settings.type != AdType::RewardAd) return order;
    // CSJ gets the player's id and the reason, GDT two fixed texts. For HeroRevive and the id 42,
    // the CSJ extra is "herorevive-42".
    const bool confirms = settings.source == AdSource::CSJ;
    order.user_id = confirms ? std::to_string(EmpUser::Uid()) : "UserId";
    order.extra = confirms ? LowerName(reason) + "-" + order.user_id : "lumbrell-rewarded-view";
    return order;
}

void AdManager::Show() {
    if (!IsLoaded()) return Toast::Show(settings.notReady, 2);
    // Lies before any current time, so a further Loaded notice cannot show an ad again without a
    // new load.
    waitsUntil = -1;
    Loading::Hide();
    if (settings.type == AdType::RewardAd) {
        // The price is stored before Show, so it is in place when the events of this video arrive.
        const AdNetwork::Price price = Network().PriceOf(settings.type);
        RewardAdManager::ecpm = price.ecpm;
        RewardAdManager::ecpm_lv = price.level;
    }
    Network().Show(settings.type, [this, number = number](AdNotice notice, const std::string &message) {
        Hear(notice, message, number);
    });
}

void AdManager::Hear(AdNotice notice, const std::string &message, int number) {
    if (const auto toast = settings.toasts.find(notice); toast != settings.toasts.end())
        Toast::Show(toast->second + message, 2);
    // An ad that arrives too late is kept without telling the game, as no row maps Loaded to an
    // event.
    if (notice == Loaded && Time::UnscaledNow() <= waitsUntil) return Show();
    if (notice == Disliked) Reset();
    if (const auto event = settings.events.find(notice); event != settings.events.end()) Tell(event->second, number);
}

void AdManager::Tell(AdEvent event, int number) {
    if (settings.type == AdType::RewardAd)
        return RewardAdManager::OnRewardCallback(event, settings.source, slot_id, number);
    // Rewarded videos have returned above, so this runs for errors of the GDT full-screen ad as
    // well as for the splash ad's own.
    if (settings.source == AdSource::GDT && event == OnError) Of("GDTSplashManager").Reset();
    if (settings.type == AdType::SplashAd) return SplashAdManager::OnSplashCallback(event, settings.source, slot_id);
    if (settings.type == AdType::FeedAd) return FeedAdManager::OnFeedAdCallback(event, settings.source, slot_id);
    FullScreenAdManager::OnRewardCallback(event, settings.source, slot_id);
}

}  // namespace Orvane::Game::Lumbrell
