// Rewarded videos: one call for every screen that offers something for watching.
#pragma once

#include <functional>

#include "engine/fields.h"

namespace Orvane::Game::Lumbrell {

// Why a video is shown. The numbers are stored and sent to the server.
ENUM(AdUserActionType, EMPTY = 0, ChooseResource = 1102, Feed = 1201, FullScreen = 1401, Splash = 1601,
     OfficerEnroll = 2100, DebitPayment = 2101, IdiomChallengeReward = 3100, DefenseReward = 4100,
     DefenseUpgradeSword = 4101, DefenseUpgradeArmour = 4102, MinerReward = 5101, MinerRevive = 5102,
     TrainUpgradeSword = 6101, TrainUpgradeArmour = 6102, TrainSoldierAbility = 6103, TrainUpgradeGun = 6104,
     HeroReward = 8001, HeroRevive = 8002, HeroUpgradeKey = 8003, HeroUpgradeBook = 8004, HeroMysteryBox = 8005,
     HeroTreasureBox = 8006, HeroDevelopmentMain = 8021, HeroDevelopmentMaster = 8022, HeroGameOverExit = 8050,
     HeroGameOverFailed = 8051, HeroGameOverSuccessed = 8052, HeroDayTask = 8100, HeroSignBox = 8101,
     HeroSevenChallenge = 8102, HeroSign = 8103, HeroDayGold = 8104, HeroAddEnergy = 8105, HeroUpgradeSkip = 8107,
     HeroUpgradeChange = 8108, HeroUpgradeGetAll = 8109, LuckyRevive = 9101, LuckyReSelect = 9102, LuckySpinInfo = 9103)

class AdHelper {
public:
    // Calls back with true when the player has earned the reward.
    static void OnAd(AdUserActionType actionType, std::function<void(bool)> callback);
};

}  // namespace Orvane::Game::Lumbrell
