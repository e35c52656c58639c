#include <gtest/gtest.h>

#include "app/ads/ADController.h"
#include "app/ads/AdHelper.h"
#include "app/ads/AdManager.h"
#include "app/ads/AdStandIn.h"
#include "app/ads/RewardAdManager.h"
#include "app/ads/ScreenAds.h"
#include "app/start/SplashController.h"
#include "data/player/EmpUser.h"
#include "engine/format.h"
#include "engine/game.h"
#include "engine/internal/world.h"
#include "engine/log.h"
#include "engine/time.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/PlayerPrefsUtils.h"
#include "foundation/util/TimeHelper.h"
#include "support/SceneTest.h"

using namespace Orvane::Game::Lumbrell;

namespace {

// What the callers were told, in order: "first:yes second:no".
std::string told;
// The name is captured by value, because the answer can come long after the argument is gone.
AdHelper::Callback Tell(const std::string &name) {
    return [name](bool earned) { told += (told.empty() ? "" : " ") + name + (earned ? ":yes" : ":no"); };
}
std::string Told() { return std::exchange(told, ""); }

void Order(const std::string &words) {
    AdStandIn::Order(words.empty() ? std::vector<std::string>() : Split(words, " "));
}

Ref<AdCard> Card() { return FindFirst<AdCard>(); }

// A network that only writes down what it is asked for and says what the test lets it say.
class Diary : public AdNetwork {
public:
    void Init(const std::string &) override {}
    void Load(const AdRequest &request, Listener listener) override {
        requests.push_back(request);
        loading = std::move(listener);
        // A new load starts without a video; only Arrives makes one available.
        loaded = false;
    }
    bool IsLoaded(AdType) const override { return loaded; }
    void Show(AdType, Listener listener) override {
        ++shown;
        loaded = false;
        showing = std::move(listener);
    }
    void Release(AdType) override { loaded = false; }
    Price PriceOf(AdType) const override { return {}; }

    void Arrives() {
        // Must come before the listener is called: the listener may show the video at once, and
        // Show then clears the flag.
        loaded = true;
        loading(AdNotice::Loaded, "");
    }

    std::vector<AdRequest> requests;
    Listener loading, showing;
    bool loaded = false;
    int shown = 0;
};

Diary &Watch(AdSource source) {
    auto diary = std::make_unique<Diary>();
    // Taken before the move; it stays valid because moving a unique_ptr leaves the object where it
    // is.
    Diary &network = *diary;
    AdNetwork::Use(source, std::move(diary));
    return network;
}

class Ads : public SceneTest {
protected:
    void SetUp() override {
        WallClock::Set(1'790'000'000);
        Enter("BaseScene");
        RunFrames(2);
    }
};

}  // namespace

// Plays each course on both networks and compares the answer, the toast and the overlay. Among the
// courses that are spelled out, those with completed or verified pay; a later unverified does not
// undo completed.
TEST_F(Ads, WhatTheNetworkReportsDecidesWhetherThePlayerHasEarned) {
    const std::pair<std::string, bool> cases[] = {{"", true},
                                                  {"shown completed closed", true},
                                                  {"shown verified closed", true},
                                                  {"shown clicked completed closed", true},
                                                  {"shown completed unverified closed", true},
                                                  {"shown closed", false},
                                                  {"shown clicked closed", false},
                                                  {"shown broken", false},
                                                  {"failed", false}};
    for (const auto &[order, earned] : cases) {
        Order(order);
        // Requests alternate between the networks, beginning with CSJ, and each case makes two, so
        // every case starts at the same turn.
        for (const AdSource network : {AdSource::CSJ, AdSource::GDT}) {
            bool toast = false;
            AdHelper::OnAd(AdUserActionType::HeroRevive, [&toast](bool earned) {
                Tell("it")(earned);
                // Looked up inside the callback, so the toast has to be there when the caller is
                // told.
                toast = bool(Find("Toast(Clone)"));
            });
            EXPECT_EQ(RewardAdManager::adn_type, network);
            EXPECT_TRUE(Find("Loading(Clone)"));
            RunSeconds(3);
            EXPECT_EQ(Told(), earned ? "it:yes" : "it:no") << order;
            EXPECT_EQ(toast, !earned) << order;
            EXPECT_FALSE(Card() || Find("Loading(Clone)")) << order;
            // Gives the toast time to go, so that the next round does not find it.
            RunSeconds(2);
        }
    }

    // What never ends is answered by the next request.
    for (const char *order : {"silent", "shown"}) {
        Order(order);
        AdHelper::OnAd(AdUserActionType::HeroRevive, Tell("it"));
        RunSeconds(9);
        // Nine seconds bring no answer, yet the overlay is gone; the answer comes inside the next
        // OnAd, before a frame runs.
        EXPECT_EQ(Told(), "");
        EXPECT_FALSE(Find("Loading(Clone)"));
        Order("");
        AdHelper::OnAd(AdUserActionType::HeroRevive, Tell("next"));
        EXPECT_EQ(Told(), "it:no");
        EXPECT_TRUE(Find("Loading(Clone)")) << "the new request's overlay stays";
        RunSeconds(3);
        EXPECT_EQ(Told(), "next:yes");
    }

    // Without a verification that holds, only a completed video pays.
    Order("shown unverified closed");
    AdHelper::OnAd(AdUserActionType::HeroRevive, Tell("unverified"));
    RunSeconds(3);
    EXPECT_EQ(Told(), "unverified:no");
}

// Checks that a card sets the time scale to 0 and puts the earlier value back when it closes, even
// across a change of scene.
TEST_F(Ads, TheGameStandsStillUnderTheCardAndGoesOnAfterIt) {
    // Half speed shows that the old value is restored; a reset to 1 would be noticed.
    Time::SetScale(0.5f);
    AdHelper::OnAd(AdUserActionType::HeroReward, Tell("closed"));
    RunSeconds(1);
    ASSERT_TRUE(Card());
    EXPECT_EQ(Time::Scale(), 0);
    // Another scene does not end it.
    World::Get().Enter("BaseScene");
    RunSeconds(0.1);
    ASSERT_TRUE(Card());
    Card()->OnClose();
    EXPECT_EQ(Time::Scale(), 0.5f);
    RunSeconds(0.1);
    EXPECT_EQ(Told(), "closed:no");

    // A dialog that has stopped the time can still show a video.
    Time::SetScale(0);
    AdHelper::OnAd(AdUserActionType::HeroReward, Tell("stopped"));
    // The video has to run on although the scaled time stands still, and the scale afterwards is 0
    // again, not 1.
    RunSeconds(3);
    EXPECT_EQ(Told(), "stopped:yes");
    EXPECT_EQ(Time::Scale(), 0);
}

// Follows which request a video belongs to when requests replace each other. Turns alternate, so
// the first and third request go to CSJ and the second to GDT.
TEST_F(Ads, AReplacedRequestIsAnsweredOnceAndItsVideoCountsNoMore) {
    Diary &first = Watch(AdSource::CSJ);
    Diary &second = Watch(AdSource::GDT);
    AdHelper::OnAd(AdUserActionType::HeroRevive, Tell("first"));
    AdHelper::OnAd(AdUserActionType::LuckyRevive, Tell("second"));
    EXPECT_EQ(Told(), "first:no");
    first.Arrives();
    EXPECT_EQ(first.shown, 0) << "nobody waits for it any more";
    second.Arrives();
    ASSERT_EQ(second.shown, 1);

    // The third shows what the first has loaded; what the second still says is not about it.
    AdHelper::OnAd(AdUserActionType::HeroReward, Tell("third"));
    EXPECT_EQ(Told(), "second:no");
    // The video that arrived for the first request is still loaded, so it is shown at once and no
    // second Load is made.
    ASSERT_EQ(first.shown, 1);
    EXPECT_EQ(first.requests.size(), 1u);
    second.showing(AdNotice::Completed, "");
    second.showing(AdNotice::Closed, "");
    RunSeconds(0.1);
    EXPECT_EQ(Told(), "");
    EXPECT_TRUE(Ad::GetDayAdForPlayDay().empty());

    // Earned in the same frame in which the next request comes.
    first.showing(AdNotice::Completed, "");
    first.showing(AdNotice::Closed, "");
    // No frame has run since the video closed, so the third request is still open; replacing it
    // must hand over the yes it has earned.
    AdHelper::OnAd(AdUserActionType::HeroReward, [](bool earned) {
        Tell("fourth")(earned);
        AdHelper::OnAd(AdUserActionType::HeroReward, Tell("again"));
    });
    EXPECT_EQ(Told(), "third:yes");
    // Whoever is replaced may ask again, and replaces in turn.
    AdHelper::OnAd(AdUserActionType::HeroReward, Tell("fifth"));
    // The fifth replaces the fourth, whose callback asks again and thereby replaces the fifth
    // before its OnAd returns; only the last one is left waiting.
    EXPECT_EQ(Told(), "fourth:no fifth:no");
    first.loading(AdNotice::Failed, "");
    second.loading(AdNotice::Failed, "");
    RunSeconds(0.1);
    EXPECT_EQ(Told(), "again:no");
}

// A no after an error is not final: when the same video completes and closes, the caller hears a
// yes as well, but a further close adds nothing.
TEST_F(Ads, AVideoThatBrokeOffMayStillPayButOnlyOnce) {
    AdHelper::OnAd(AdUserActionType::HeroReward, Tell("it"));
    const auto say = [](AdEvent event) { RewardAdManager::OnRewardCallback(event, AdSource::CSJ, "1"); };
    say(AdEvent::OnError);
    RunSeconds(0.02);
    EXPECT_EQ(Told(), "it:no");
    say(AdEvent::OnVideoComplete);
    say(AdEvent::OnClose);
    RunSeconds(0.02);
    EXPECT_EQ(Told(), "it:yes");
    say(AdEvent::OnClose);
    RunSeconds(0.02);
    EXPECT_EQ(Told(), "");
}

// A video that arrives after 11.5 seconds is still shown, one after 12.5 is not, so the limit lies
// between.
TEST_F(Ads, EveryRequestWaitsItsFullTime) {
    Diary &first = Watch(AdSource::CSJ);
    Diary &second = Watch(AdSource::GDT);
    for (int round = 0; round < 3; ++round) {
        AdHelper::OnAd(AdUserActionType::HeroReward, {});
        RunSeconds(11.5);
        first.Arrives();
        EXPECT_EQ(first.shown, round + 1);
        AdHelper::OnAd(AdUserActionType::HeroReward, {});
        // This ends 14 seconds after the request before; a timer left over from that one would
        // have cut this one off.
        RunSeconds(2.5);
        second.Arrives();
        EXPECT_EQ(second.shown, round + 1);
    }
    AdHelper::OnAd(AdUserActionType::HeroReward, Tell("late"));
    RunSeconds(12.5);
    first.Arrives();
    EXPECT_EQ(first.shown, 3);
    // The first of these goes to GDT, the second to CSJ, which still holds the late video and
    // shows it without waiting.
    AdHelper::OnAd(AdUserActionType::HeroReward, {});
    AdHelper::OnAd(AdUserActionType::HeroReward, {});
    EXPECT_EQ(first.shown, 4) << "it is kept for the next request";
}

// From the start, the four videos take the seconds 0 to 3, 3 to 6, 28 to 31 and 33 to 36. All of
// them pay, but only the first and the last are logged.
TEST_F(Ads, AWatchedVideoIsLoggedAtMostOnceInThirtySeconds) {
    EmpUser::SetMonth(7);
    AppConstant::gameType = GameSceneType::Hero;
    const auto watch = [](AdUserActionType action) {
        AdHelper::OnAd(action, Tell("it"));
        RunSeconds(3);
        EXPECT_EQ(Told(), "it:yes");
    };
    watch(AdUserActionType::HeroRevive);
    watch(AdUserActionType::HeroReward);
    RunSeconds(22);
    watch(AdUserActionType::LuckyRevive);
    EXPECT_FALSE(Ad::Get(AdUserActionType::LuckyRevive)) << "30 seconds from the last one's end, not from its start";
    RunSeconds(2);
    watch(AdUserActionType::HeroSign);

    const std::vector<Ad> ads = Ad::GetDayAdForPlayDay();
    ASSERT_EQ(ads.size(), 2u);
    const Ad &ad = ads[0];
    EXPECT_EQ(ad.action_type, AdUserActionType::HeroRevive);
    EXPECT_EQ(ad.adn_type, AdSource::CSJ);
    EXPECT_EQ(ad.ad_type, AdType::RewardAd);
    EXPECT_EQ(ad.ad_event, AdEvent::OnClose);
    EXPECT_EQ(ad.scene_type, GameSceneType::Hero);
    EXPECT_EQ(ad.month, 7);
    EXPECT_EQ(ad.slot_id.size(), 9u);
    EXPECT_EQ(ad.reported, 0) << "no server has answered";
    // Only the second network tells what it pays, and only for its own videos.
    EXPECT_EQ(ad.ecpm, "");
    EXPECT_EQ(ads[1].adn_type, AdSource::GDT);
    EXPECT_EQ(ads[1].ecpm, "120");
}

TEST_F(Ads, AreLoggedAfterTheClockWasSetBack) {
    AdHelper::AdsReport(Ad());
    // The last row now lies an hour in the future. A bare comparison of the difference, -3600,
    // with 30 would keep rows out for more than an hour.
    WallClock::Set(WallClock::Now() - 3600);
    AdHelper::AdsReport(Ad());
    AdHelper::AdsReport(Ad());
    // One row from before the change and one after it; the third report falls within 30 seconds of
    // the second.
    EXPECT_EQ(Ad::GetCountByActionAndFlag(AdUserActionType::EMPTY, 0).count, 2);
}

TEST_F(Ads, DevelopersEarnWithoutAnAd) {
    const_cast<Options &>(GameOptions()).developer = true;
    AdHelper::OnAd(AdUserActionType::HeroRevive, Tell("it"));
    FullScreenAdManager::ShowAndroidFullScreenAd(AdUserActionType::FullScreen, Tell("screen"));
    EXPECT_EQ(Told(), "it:yes screen:yes");
    EXPECT_FALSE(Find("Loading(Clone)"));
    RunSeconds(3);
    EXPECT_EQ(Told(), "");
    EXPECT_TRUE(Ad::GetDayAdForPlayDay().empty());
}

TEST_F(Ads, RowsOfTheDayAreCountedByReasonAndMark) {
    Ad::Add(AdUserActionType::HeroMysteryBox, 0);
    WallClock::Set(WallClock::Now() + 86400);
    EXPECT_FALSE(Ad::GetDayAd(AdUserActionType::HeroMysteryBox));
    EXPECT_TRUE(Ad::Get(AdUserActionType::HeroMysteryBox));
    Ad::Add(AdUserActionType::HeroMysteryBox, 0);
    Ad::Add(AdUserActionType::HeroMysteryBox, 0);
    Ad::Add(AdUserActionType::HeroMysteryBox, 1);
    // Of four rows with this reason, yesterday's is left out by its day and one by its mark.
    EXPECT_EQ(Ad::GetCountByActionAndFlag(AdUserActionType::HeroMysteryBox, 0).count, 2);

    std::optional<Ad> today = Ad::GetDayAd(AdUserActionType::HeroMysteryBox);
    ASSERT_TRUE(today);
    EXPECT_EQ(today->play_d, TimeHelper::PlayDay());
    today->num += 4;
    Ad::Update(*today);
    // A new row starts with num 1, and 4 were added.
    EXPECT_EQ(Ad::GetDayAd(AdUserActionType::HeroMysteryBox)->num, 5);
    // Takes away one row only, yesterday's, so Get now finds the first of today.
    Ad::Delete(AdUserActionType::HeroMysteryBox);
    EXPECT_EQ(Ad::Get(AdUserActionType::HeroMysteryBox)->ad_id, today->ad_id) << "the first of all days goes";
}

TEST_F(Ads, PlacementsComeFromTheStoredListOrAreTheNetworksOwn) {
    const auto code = [](AdUserActionType action, AdSource network) { return AdCode::GetAdCode(action, network); };
    const std::string first = code(AdUserActionType::HeroRevive, AdSource::CSJ);
    const std::string second = code(AdUserActionType::HeroRevive, AdSource::GDT);
    EXPECT_EQ(first.size(), 9u);
    EXPECT_EQ(second.size(), 16u);

    const auto entry = [](AdSource network, AdUserActionType action, const std::string &id) {
        AdCode code;
        code.adn_type = network;
        code.act = action;
        code.code_id = id;
        return code;
    };
    AdCode::SetAdCodes({entry(AdSource::CSJ, AdUserActionType::HeroRevive, "old"),
                        entry(AdSource::CSJ, AdUserActionType::HeroRevive, "new"),
                        entry(AdSource::KS, AdUserActionType::HeroRevive, "other"),
                        entry(AdSource::GDT, AdUserActionType::HeroReward, "")});
    const std::string stored = PlayerPrefsUtils::GetString("ad_helper_ads");
    EXPECT_TRUE(stored.starts_with(R"([{"id":0,"adn_type":1,"ad_type":0,"act":8002,"code_id":"old"})")) << stored;
    // Of two entries for the same network and reason the later wins.
    EXPECT_EQ(code(AdUserActionType::HeroRevive, AdSource::CSJ), "new");
    // The entry stored under KS also serves GDT.
    EXPECT_EQ(code(AdUserActionType::HeroRevive, AdSource::GDT), "other");
    // A reason that is not listed gets the built-in number, here the same as for HeroRevive.
    EXPECT_EQ(code(AdUserActionType::HeroSign, AdSource::CSJ), first);

    // An entry without a number falls back to what is built in, for some reasons to one of their own.
    Diary &network = Watch(AdSource::GDT);
    AdManager &manager = AdManager::Of("GDTRewardAdManager");
    manager.Request(AdUserActionType::HeroReward);
    EXPECT_EQ(network.requests.back().slot_id.size(), 16u);
    AdCode::SetAdCodes({entry(AdSource::GDT, AdUserActionType::MinerRevive, "")});
    manager.Request(AdUserActionType::MinerRevive);
    EXPECT_EQ(network.requests.back().slot_id, "1080600000005102");

    PlayerPrefsUtils::SetString("ad_helper_ads", "no list");
    // Text that is no list counts as no entries, so the built-in number is back.
    EXPECT_EQ(code(AdUserActionType::HeroRevive, AdSource::CSJ), first);

    // The first network confirms rewards by player and reason.
    EmpUser::Data().id = 4711;
    Diary &confirming = Watch(AdSource::CSJ);
    AdManager::Of("CSJRewardAdManager").Request(AdUserActionType::HeroRevive);
    EXPECT_EQ(confirming.requests.back().extra, "herorevive-4711");
    EXPECT_EQ(confirming.requests.back().user_id, "4711");
}

// Turn 1 loads on CSJ and turn 2 on GDT without showing; turn 3 shows what turn 1 loaded and turn
// 4 what turn 2 loaded. A turn that only loads gives its caller no answer.
TEST_F(Ads, FullScreenAdsTakeTurnsAndShowWhatTheLastTurnHasLoaded) {
    RewardAdManager::Get();
    const auto ask = [](AdSource network, bool shows, const std::string &answer) {
        FullScreenAdManager::ShowAndroidFullScreenAd(AdUserActionType::FullScreen, Tell("it"));
        EXPECT_EQ(FullScreenAdManager::adn_type, network);
        RunSeconds(1);
        EXPECT_EQ(bool(Card()), shows);
        RunSeconds(3);
        EXPECT_EQ(Told(), answer);
    };
    ask(AdSource::CSJ, false, "");
    ask(AdSource::GDT, false, "");
    ask(AdSource::CSJ, true, "it:yes");
    Order("shown closed");
    ask(AdSource::GDT, true, "it:no");
    EXPECT_TRUE(FullScreenAdManager::isCSJ());
}

TEST_F(Ads, ASplashEndsWithItsFirstSecondAndLeavesForTheStartScreen) {
    // Without a SplashController nothing is shown, the caller hears nothing and the turn is not
    // used up.
    SplashAdManager::ShowAndroidSplashAd(AdUserActionType::Splash, Tell("nowhere"));
    RunSeconds(3);
    EXPECT_FALSE(Card());
    EXPECT_TRUE(SplashAdManager::IsCSJ());

    RewardAdManager::Get();
    NewObject("splash")->Add<SplashController>()->SetEnabled(false);
    SplashAdManager::ShowAndroidSplashAd(AdUserActionType::Splash, Tell("splash"));
    EXPECT_EQ(SplashAdManager::adn_type, AdSource::CSJ);
    EXPECT_FALSE(SplashAdManager::IsCSJ());
    RunSeconds(0.9);
    EXPECT_TRUE(Card());
    EXPECT_EQ(Told(), "");
    // 0.9 seconds have passed before this and 1.5 after it, so the card closes in between, unpaid.
    RunSeconds(0.6);
    EXPECT_EQ(Told(), "splash:no");
    EXPECT_EQ(World::Get().SceneName(), "Login");
}

// Unlike a reward card, a strip leaves the time scale at 1, and hiding it takes effect without
// another frame.
TEST_F(Ads, StripsStandAtTheEdgeAndLeaveTheGameRunning) {
    RewardAdManager::Get();
    AdManager::Of("CSJFeedAdManager").Request();
    RunSeconds(1);
    ASSERT_TRUE(Card());
    EXPECT_EQ(Card()->panel->Size(), Vec2(1080, 150));
    EXPECT_EQ(Time::Scale(), 1);
    FeedAdManager::HideFeedAd();
    EXPECT_FALSE(Card());
    EXPECT_TRUE(ADController::Get());
}

TEST_F(Ads, ACallerCanNameThePlacementAndAskForSilence) {
    Diary &network = Watch(AdSource::CSJ);
    AdManager &fullScreen = AdManager::Of("CSJFullScreenAdManager");
    fullScreen.RequestAt("77");
    network.Arrives();
    EXPECT_EQ(network.shown, 0);
    // The first request only loads. The second finds the video and shows it without another Load,
    // which is why only two requests in all are counted below.
    fullScreen.RequestAt("77");
    EXPECT_EQ(network.shown, 1);

    AdManager &splash = AdManager::Of("CSJSplashAdManager");
    splash.volumeOn = false;
    splash.RequestAt("78");
    splash.volumeOn = true;
    ASSERT_EQ(network.requests.size(), 2u);
    EXPECT_EQ(network.requests[0].slot_id, "77");
    EXPECT_FALSE(network.requests[0].muted);
    EXPECT_EQ(network.requests[1].slot_id, "78");
    EXPECT_TRUE(network.requests[1].muted);
}
