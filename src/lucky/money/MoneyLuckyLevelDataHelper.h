// The random draw of one's parents among the women and men of the level.
#pragma once

#include <memory>

#include "lucky/rules/LuckyPropSymbol.h"

namespace Orvane::Game::Lumbrell::Lucky {

class MoneyLuckyLevelDataHelper {
public:
    // The definition of a woman of a drawn quality; nothing when the level has none of that quality.
    static std::shared_ptr<LuckyPropSymbol> GetRandomMaMa() {
        return Draw(PropType::PeopleNvHuShi, PropType::PeopleNvgMingXing);
    }
    // The definition of a man of a drawn quality; nothing when the level has none of that quality.
    static std::shared_ptr<LuckyPropSymbol> GetRandomBaBa() {
        return Draw(PropType::PeopleNongMin, PropType::PeopleNanMingXing);
    }

private:
    // Draws a quality, and then one of the types of a range.
    static std::shared_ptr<LuckyPropSymbol> Draw(PropType first, PropType last);
};

}  // namespace Orvane::Game::Lumbrell::Lucky
