// A year of the life, from the stop of the reels to its sentence in the log.
#pragma once

#include <optional>
#include <vector>

#include "foundation/ui/SceneSingleton.h"
#include "lucky/board/EffectRecords.h"

namespace Orvane::Game::Lumbrell::Lucky {

class MoneySymbolEffectController : public SceneSingleton<MoneySymbolEffectController> {
public:
    // One cell has stopped; with the last of them the year is resolved.
    static void CountReelStop();
    // Lets items and symbols act, and then counts the gold.
    static void OnSpinFinished();
    // Whether a life is between two years, with every symbol placed, all gold paid and the sentence written.
    static bool IsAtRest();

private:
    // What the cells have earned in one year.
    struct Year {
        int age = 0, totalGold = 0;
        float totalMultiple = 0;
        std::vector<EarningData> earningDatas;
    };

    // Lets each cell earn and carry out its actions.
    static Year CountGold();
    // Counts the gold, banks it, frees the next spin and writes the sentence.
    Routine FinishYear();
    // Writes the sentence that is still owed, if any.
    void WriteYear();

    int spinNum = 0;
    std::optional<Year> untold;
    Running yearEnd;
};

}  // namespace Orvane::Game::Lumbrell::Lucky
