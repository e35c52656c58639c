// How symbols, items and assets look: their pictures, and the colour and name of their quality.
#pragma once

#include <string>

#include "engine/maths.h"
#include "lucky/rules/PropInfo.h"

namespace Orvane::Game::Lumbrell::Lucky {

class BaseProp;

class ResController {
public:
    // The picture called "lucky_" and the type's name, from any table of pictures; empty when there is none.
    static std::string GetPropSprite(PropType propType);
    // The picture that stands for a type: a die shows its highest face, and all bags or slips share one.
    static std::string DrawnSprite(PropType propType);
    // What is written on that picture: the label of a bag or slip, or the character of a word.
    static std::string Caption(PropType propType);
    // The colour of a quality's frame.
    static Colour QualityColour(PropQualityType quality);
    // The name of a quality; each of its characters is the name of a word type.
    static std::string QualityName(PropQualityType quality);
    // What a card shows of a record.
    static PropInfo InfoOf(const BaseProp &prop);
};

}  // namespace Orvane::Game::Lumbrell::Lucky
