// Makes the symbols of a life: the parents by a draw, and all others in a quality that follows the parents'.
// The level's definitions are never changed; every symbol is built from a copy.
#pragma once

#include <memory>
#include <string>

#include "lucky/rules/LuckyPropSymbol.h"

namespace Orvane::Game::Lumbrell::Lucky {

class MoneyController {
public:
    using Symbol = std::shared_ptr<LuckyPropSymbol>;

    // Forgets the age, the attributes and the facts of the last life.
    static void BeginLife();
    // Gives the player so many symbols of a type; the result is the last of them, or nothing.
    static Symbol AddMoneyPropSymbol(PropType propType, int num);

    // The mother, with the type and quality of a drawn woman; nothing when the level lacks either.
    static Symbol AddMaMa(PropType propType);
    // The father, in the same way.
    static Symbol AddBaBa(PropType propType);
    // Any other symbol, with the text of the family's quality; nothing when the level or the catalogue lacks it.
    static Symbol AddSymbol(PropType propType);
    // An entry's text for a quality, which chance may raise by one. An entry with stages takes its first.
    static std::string GetQualityInfo(PropQualityType qualityType, PropInfo &propInfo);
};

}  // namespace Orvane::Game::Lumbrell::Lucky
