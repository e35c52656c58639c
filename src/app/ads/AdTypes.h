// The numbers of advertising. They are stored and sent to the server.
#pragma once

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell {

// The network that an ad comes from. Only the first two are in use.
ENUM(AdSource, Empty = 0, CSJ = 1, GDT = 2, KS = 3, BD = 4)

ENUM(AdType, RewardAd = 1, FeedAd = 2, BannerAd = 3, FullscreenVideoAd = 4, InterstitialAd = 5, SplashAd = 6)

// What happens to an ad.
ENUM(AdEvent, OTHERS = 0, OnError = 1, OnVideoCached = 2, OnLoad = 3, OnShow = 4, OnVideoBarClick = 5, OnClose = 6,
     OnVideoSkip = 7, OnVideoComplete = 8, OnRewardVerify = 9, OnAdExposured = 10, OnAdClicked = 11,
     OnVideoVerifyFail = 25, OnVideoRenderFail = 26, OnSplashSkip = 50, OnSplashError = 51)

// Why the player watches an ad.
ENUM(AdUserActionType, EMPTY = 0, ChooseResource = 1102, Feed = 1201, FullScreen = 1401, Splash = 1601,
     OfficerEnroll = 2100, DebitPayment = 2101, IdiomChallengeReward = 3100, DefenseReward = 4100,
     DefenseUpgradeSword = 4101, DefenseUpgradeArmour = 4102, MinerReward = 5101, MinerRevive = 5102,
     TrainUpgradeSword = 6101, TrainUpgradeArmour = 6102, TrainSoldierAbility = 6103, TrainUpgradeGun = 6104,
     HeroReward = 8001, HeroRevive = 8002, HeroUpgradeKey = 8003, HeroUpgradeBook = 8004, HeroMysteryBox = 8005,
     HeroTreasureBox = 8006, HeroDevelopmentMain = 8021, HeroDevelopmentMaster = 8022, HeroGameOverExit = 8050,
     HeroGameOverFailed = 8051, HeroGameOverSuccessed = 8052, HeroDayTask = 8100, HeroSignBox = 8101,
     HeroSevenChallenge = 8102, HeroSign = 8103, HeroDayGold = 8104, HeroAddEnergy = 8105, HeroUpgradeSkip = 8107,
     HeroUpgradeChange = 8108, HeroUpgradeGetAll = 8109, LuckyRevive = 9101, LuckyReSelect = 9102, LuckySpinInfo = 9103)

}  // namespace Orvane::Game::Lumbrell
