// The state of a run: its spins, rents, targets, enemies and events.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "lucky/records/EnemyData.h"
#include "lucky/records/LuckyLevel.h"
#include "lucky/records/RandomData.h"

namespace Orvane::Game::Lumbrell::Lucky {

class LuckyLevelHelper {
public:
    // Reads the current level's rules, begins its first period, and gives the names of its starting symbols.
    static std::string Inits();

    // ---- Spins and rents
    // The spins that were made in this rent period.
    static inline int SpinCount = 0;
    // The spins that this period allows, and those of them that are left.
    static int CurrentSpinNum();
    static int SpinsLeft() { return CurrentSpinNum() - SpinCount; }
    // Counts a spin that begins.
    static void CountSpin();
    // Notes that an item has bought one more spin before the rent.
    static void BuySpin() { isSpinBought = true; }
    // The spins that the player still has before the rent: those left of the period, or the one that was bought.
    static int SpinsToCome() { return std::max(SpinsLeft(), int(isSpinBought)); }
    // The rents that are paid.
    static int CurrentPayIndex() { return LuckyLevel::CurrentLevel() ? payIndex : 0; }
    static void SetCurrentPayIndex(int index) { payIndex = index; }
    // The rents that the level asks for, at least 1.
    static int PayNum();
    // The rent of this period; it goes on rising in endless play.
    static int CurrentPayMoney();
    // Ends the period and takes the rent unless it is a revive. The last one is booked and opens the success view;
    // after any other the next period's dialogs open.
    static void OnPay(bool isRevive);
    // Goes back to the first period.
    static void OnFailed() { payIndex = SpinCount = 0; }
    // Passes the level and opens the next one, if the targets are met.
    static void OnSuccessed();
    // Whether all rents of the level are paid.
    static bool IsFinshedLevel() { return CurrentPayIndex() >= PayNum(); }

    // ---- Targets
    // How many random symbols a run begins with.
    static int InitTypeNum();
    // How the level treats its targets.
    static LuckyLevelTargetType TargetType();
    // Whether every target is met.
    static bool IsFinshedTarget();

    // ---- Enemies and events
    // The enemies of the coming spin.
    static std::optional<EnemyData> CurrentSpinEnemy();
    // The message or reward of this period.
    static std::optional<RandomData> CurrentSpinMessageReward();
    // Takes one extra event out of the list, once no re-select by video is left.
    static std::optional<RandomData> GetSpinMessageRewardEx();
    // Whether an extra event is due.
    static bool CheckSpinMessageRewardEx();
    // The level's terms for a revive.
    static std::optional<RandomData> CurrentSpinRevive();

private:
    friend class LuckyDataCache;

    // Reads the symbols whose removal ends the run.
    static void InitOvers(LuckyLevel &level);
    // Reads the symbols that are never offered.
    static void InitFilters(LuckyLevel &level);
    // Reads the spins and the rent of each period. A piece that is no number throws.
    static void InitSpinGolds(const LuckyLevel &level);

    static inline std::vector<int> payMoneys, spinNums;
    static inline std::vector<EnemyData> spinEnemys;
    static inline std::vector<RandomData> spinRandoms;
    static inline int payIndex = 0;
    static inline bool isSpinBought = false;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
