// What the whole game agrees on: request constants, tuning numbers, object tags, the running game type.
#pragma once

#include <array>
#include <string>
#include <vector>

#include "engine/hook.h"
#include "engine/maths.h"
#include "foundation/util/GameEnums.h"

namespace Orvane::Game::Lumbrell {

ENUM(GameSceneStatus, Empty = 0, Init = 1, ExecuteTask = 2, LuckyMoneyMain = 3, LuckyMain = 4, MinerMain = 5)
ENUM(ThemeType, WuDaLang = 1, Money = 2)

// One server address and how often it has failed in this run.
struct IPConfig {
    std::string ip, api;
    int error_count = 0;
};

struct AppConstant {
    // Development mode of the server client; start with --developer.
    static bool IsDebug();

    // The version that players see.
    static std::string AppVersion();
    static constexpr std::string_view appVersionCode = "230707003";
    // Takes the place of the player's sign-in id in debug builds.
    static inline std::string sid;
    // The tag of the channel through which the game came.
    static std::string Fr();
    // The product's code.
    static std::string Code();
    // The addresses of the two policies.
    static std::string UserAgreement();
    static std::string PrivacyPolicy();

    static inline GameSceneType gameType = GameSceneType::Empty;
    // Hand-over between the slot machine's money theme and the mine.
    static inline GameSceneStatus gameSceneStatus = GameSceneStatus::Empty;

    // The slot machine's theme; setting the code sets the type too.
    static std::string LuckyThemeCode();
    static void SetLuckyThemeCode(std::string_view code);
    static ThemeType LuckyThemeType() { return luckyThemeType; }
    static void SetLuckyThemeType(ThemeType type) { luckyThemeType = type; }

    // ---- Hero: gold, and probabilities in per cent or (the holy attack) per mille
    static inline int BuffQDGold = 200, TreasureBoxRewardGold = 200, DroppedGold = 200;
    static inline float DropGoldRate = 1, DropDpRate = 1, DropChickenRate = 1, DropEquipmentRate = 1,
                        HolyAttackRate = 8;

    // ---- Court
    static inline float foodConsumption = 1.158e-4f, foodConsumptionSimulation = 0.0333f, areaYield = 600;
    static inline float foodStore = 100000, goldStore = 100000, landUseRate = 0.1f;
    static inline int daySecond = 60, reliefFood = 200000;
    static inline bool isLineUp = false;

    // Hints left in the idiom games.
    static inline int hint = 4;

    // Left, right, up, down.
    static constexpr std::array<Vec2, 4> Vector2s{Vec2{-1, 0}, {1, 0}, {0, 1}, {0, -1}};
    static constexpr std::array<Vec2, 4> Vector2Directions = Vector2s;

    static constexpr std::string_view TagHeroWeapon = "HeroWeapon", TagEnemy = "HeroEnemy", TagEnemyBird = "HeroEnemy",
                                      TagPlayer = "Player", TagBoss = "Boss", TagFrame = "Frame", TagBullet = "Bullet",
                                      TagWall = "Wall", TagDroppedExp = "HeroDroppedExp",
                                      TagDroppedItem = "HeroDroppedItem", TagDroppedBox = "HeroDroppedBox",
                                      TagDroppedBoxItem = "HeroDroppedBoxItem", TagArrowBomb = "ArrowBomb",
                                      TagTreasureBox = "TreasureBox", TagHeroMagicBox = "HeroMagicBox",
                                      TagHealingGrape = "HealingGrape", TagCharacter = "Character",
                                      TagHeroBlockFrame = "HeroBlockFrame";

    // ---- Servers, in order of preference
    // The servers that the settings name now.
    static std::vector<std::string> GetAllUrl();
    // Those that they named at first need.
    static const std::vector<std::string> &IP_LIST();
    // The addresses with their failures.
    static std::vector<IPConfig> &IPS();
    // The address with the fewest failures, and one more failure for an address.
    static std::string IP();
    static void ChargeIP(std::string_view address);

private:
    static inline std::string luckyThemeCode = "wudalang";
    static inline ThemeType luckyThemeType = ThemeType::WuDaLang;
};

struct AppConfig {
    // Grants rewarded videos without an ad and leaves the platform's services out; start with --developer.
    static bool IsDebug();
    static constexpr bool IsAndroid = true, IsLocal = false, isSimulation = true;
    static constexpr int GroupLevelNum = 16;

    // The grain that one person eats in a second.
    static float FoodConsumption() {
        return isSimulation ? AppConstant::foodConsumptionSimulation : AppConstant::foodConsumption;
    }
    static void SetFoodConsumption(float value) { AppConstant::foodConsumption = value; }

    // Seconds of the running court month.
    static inline float progressValue = 0;
    static float ProgressValue() { return progressValue; }
    static void SetProgressValue(float value) { progressValue = value; }

    // The upper right corner of the camera's view in the world, and its distance from the middle.
    static inline float screenX = 6, screenY = 12, screenDistince = 18;
    static float ScreenWidth() { return screenX; }
    static float ScreenHeight() { return screenY; }
    static float ScreenMaxDistince() { return screenDistince; }

    // The values of AppConstant under their second names.
    static GameSceneType SenceType() { return AppConstant::gameType; }
    static void SetSenceType(GameSceneType type) { AppConstant::gameType = type; }
    static int Hint() { return AppConstant::hint; }
    static void SetHint(int hint) { AppConstant::hint = hint; }
    static float StoreFood() { return AppConstant::foodStore; }
    static float StoreGold() { return AppConstant::goldStore; }
    static float LandUseRate() { return AppConstant::landUseRate; }
    static bool IsLineUp() { return AppConstant::isLineUp; }
    static int MonthValue() { return AppConstant::daySecond; }
    static int ReliefFood() { return AppConstant::reliefFood; }
    static float AreaYield() { return AppConstant::areaYield; }

    // Asks whether a newer version is out. The application fills it.
    static inline Hook<void()> checkVersion;
    // Asks that now.
    static void CheckData() { checkVersion(); }
};

}  // namespace Orvane::Game::Lumbrell
