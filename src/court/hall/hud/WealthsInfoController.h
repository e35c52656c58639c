// The bamboo slips that fly to the emperor's desk, and coins that fly to the treasury.
#pragma once

#include <string>
#include <vector>

#include "foundation/assets/DeathEffectController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class WealthsInfoController : public Dialog<WealthsInfoController, EffectController> {
public:
    static constexpr std::string_view Template = "WealthsInfoController";

    // Forgets what earlier coins were worth.
    void Created() override;
    // Drops slips at a place, from where they fly to the pile; with `isInitialize` they lie there at once.
    static void DisplayNote(Vec3 pos, int num, bool isInitialize);

    // Lets the coins of a prize fly, each worth so much.
    void DisplayReward(Vec3 pos, float reward_gold, int num);
    // Lets coins fly that also count for the defence's level.
    void Display(Vec3 pos, float reward_gold, int num);
    // Lets an officer's small coins fly, each worth gold and land.
    void DisplayOfficer(Vec3 pos, float reward_gold, float reward_area, int num);
    // The gold that has flown.
    static float _GetGold() { return reward_golds; }
    // The land that has flown.
    static float _GetArea() { return reward_areas; }
    // Forgets both.
    static void Reset() { reward_golds = reward_areas = 0; }

    // Pictures, and template names.
    std::vector<std::string> golds, bambooSlips;
    std::string goldObj, bambooSlipObj;

    MORE_FIELDS(EffectController, golds, bambooSlips, goldObj, bambooSlipObj)

private:
    // The ranges from which a coin draws its height, size, wait and flight.
    struct Flight {
        Vec2 height, size, delay, seconds;
    };

    // Drops a coin near a place, from where it flies to the counter.
    Ref<Sprite> Toss(Vec3 pos, const Flight &flight);
    // A spot on the pile, in front of all slips so far.
    static Vec3 SpotOnPile();

    static inline float reward_golds = 0, reward_areas = 0;
    // The depth of the next slip.
    static inline int z = -1;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
