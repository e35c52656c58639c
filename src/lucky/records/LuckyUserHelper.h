// The random draw of an offer's quality, and the server call for the player's row.
#pragma once

#include <functional>

#include "lucky/records/LuckyUser.h"

namespace Orvane::Game::Lumbrell::Lucky {

class LuckyUserHelper {
public:
    // Draws the quality of one offered symbol or item.
    static PropQualityType GetPropQualityType();
    // Draws the quality of one offer of the money theme.
    static PropQualityType GetMoneyQualityType() { return GetPropQualityType(); }
    // Draws a quality, and writes its odds into the debug log of the HUD.
    static PropQualityType GetPropQualityTypeInfo();

    // The chances of the three better qualities; they grow with the rents that are paid.
    static float GoodRate() { return Grown(&LuckyUser::good_rate); }
    static float RareRate() { return Grown(&LuckyUser::rare_rate); }
    static float PerfectRate() { return Grown(&LuckyUser::perfect_rate); }
    // The player's own factor on these chances.
    static float HighMulti();
    // Multiplies that factor, without saving.
    static void MultiplyHighMulti(float factor);

    // Fetches and stores the player's row; calls back only on success.
    static void GetUser(std::function<void(const LuckyUser &)> callback);

private:
    // A base rate of the row as it stands in the present rent period.
    static float Grown(float LuckyUser::*rate);
};

}  // namespace Orvane::Game::Lumbrell::Lucky
