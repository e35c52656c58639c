/*
 * Sorts types into groups by their numbers and turns quality words into quality values.
 * GetPropGroupType checks the item limit first and then walks a table of ranges, so a range below
 * ItemEnd would have no effect.
 */
#include "lucky/rules/PropType.h"

namespace Orvane::Game::Lumbrell::Lucky {

namespace {

// The ranges must not overlap, since the first one that holds a number decides.
struct GroupRange {
    int first, last;
    PropGroupType group;
};

// Both ends belong to the range. The markers before a family's first entry have no group.
constexpr GroupRange groupRanges[] = {
    {2001, 2047, PropGroupType::SymbolPeople},      {3001, 3013, PropGroupType::SymbolAnimal},
    {3101, 3108, PropGroupType::SymbolAnimalFarm},  {3110, 3119, PropGroupType::SymbolAnimalFish},
    {3121, 3133, PropGroupType::SymbolAnimalBird},  {4001, 4011, PropGroupType::SymbolPlant},
    {4013, 4020, PropGroupType::SymbolPlantFlower}, {4022, 4038, PropGroupType::SymbolPlantFruit},
    {5001, 5019, PropGroupType::SymbolMineral},     {6015, 6026, PropGroupType::SymbolFoodSpice},
    {6101, 6112, PropGroupType::SymbolFoodRaw},     {6114, 6526, PropGroupType::SymbolFoodMain},
    {7001, 8231, PropGroupType::SymbolGood},        {9001, 9011, PropGroupType::SymbolDice},
    {9013, 9022, PropGroupType::SymbolBag},         {9024, 9031, PropGroupType::SymbolSign},
};

}  // namespace

PropGroupType PropGroup::GetPropGroupType(PropType propType) {
    const int type = int(propType);
    if (type < int(PropType::ItemEnd)) return PropGroupType::Items;
    for (const GroupRange &range : groupRanges)
        if (type >= range.first && type <= range.last) return range.group;
    // Gaps between the ranges end here: 3108 is still SymbolAnimalFarm and 3110 is
    // SymbolAnimalFish, but 3109 has no group.
    return PropGroupType::Empty;
}

PropQualityType PropGroup::GetPropQualityTypeFromName(std::string_view name) {
    if (name == "good") return PropQualityType::Good;
    if (name == "rare") return PropQualityType::Rare;
    if (name == "perfect") return PropQualityType::Perfect;
    if (name == "main") return PropQualityType::Main;
    // Takes whatever is left, the empty name and other spellings included: "Good" with a capital
    // is Normal, because the comparison is exact.
    return PropQualityType::Normal;
}

}  // namespace Orvane::Game::Lumbrell::Lucky
