/*
 * Picks a random definition from the level's symbols that has a drawn quality and a type within a
 * range.
 */
#include "lucky/money/MoneyLuckyLevelDataHelper.h"

#include "engine/time.h"
#include "lucky/records/Amounts.h"
#include "lucky/records/LuckyLevelDataHelper.h"
#include "lucky/records/LuckyUserHelper.h"

namespace Orvane::Game::Lumbrell::Lucky {

std::shared_ptr<LuckyPropSymbol> MoneyLuckyLevelDataHelper::Draw(PropType first, PropType last) {
    const PropQualityType quality = LuckyUserHelper::GetPropQualityType();
    // The list is a copy, so erasing leaves the cache whole. Its pointers still lead to the shared
    // definitions, which callers must not change.
    auto candidates = LuckyLevelDataHelper::SymbolsCache();
    std::erase_if(candidates, [&](const auto &person) {
        return person->quality_type != quality || !IsWithin(person->type, first, last);
    });
    return candidates.empty() ? nullptr : Random::Pick(candidates);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
