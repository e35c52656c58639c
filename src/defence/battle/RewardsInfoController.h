// The gold and food for a fallen enemy, and the coins that fly from it to the counter.
#pragma once

#include <string>

#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell {

// It is made like a dialog, but never shown.
class RewardsInfoController : public Dialog<RewardsInfoController> {
public:
    static constexpr std::string_view Template = "RewardsInfoController";

    // Begins with an empty tally.
    void Created() override;
    // Empties the tally.
    static void Reset();
    // The sums of the tally.
    static float _GetGold() { return reward_golds; }
    static float _GetArea() { return reward_foods; }

    // Drops coins, each of which credits the level with the whole amounts at once.
    static void Display(Vec3 position, float gold, float food, int num);
    // Lets coins fly that credit nothing.
    static void Display(Vec3 position, float gold, int num);
    // Drops coins, each of which brings the gold into the treasury.
    static void DisplayOfficer(Vec3 position, float gold, float area, int num);
    // Where in the world the running game's gold counter is.
    static Vec3 GetGoldPos();

    // The path of the coin's template.
    std::string goldObj = "RewardCoin";

    MORE_FIELDS(BaseDialogController, goldObj)

private:
    // Tallies and drops coins, and books each of them.
    static void Drop(Vec3 position, float gold, float food, int num, void (*book)(float gold, float food));
    // Makes a coin that lies for a while, flies to the counter and ends there.
    void ShowCoin(Vec2 place, float size, float delay, float seconds) const;

    static inline float reward_golds = 0, reward_foods = 0;
};

}  // namespace Orvane::Game::Lumbrell
