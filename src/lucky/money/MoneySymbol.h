// The catalogue of the money theme. Its rows stand beside the classical ones, in lucky/rules.
#pragma once

#include <memory>

#include "lucky/rules/PropInfo.h"

namespace Orvane::Game::Lumbrell::Lucky {

class MoneySymbol {
public:
    // A new entry of a type, or nothing.
    static std::shared_ptr<PropInfo> GetSymbolPropInfo(PropType propType);
};

}  // namespace Orvane::Game::Lumbrell::Lucky
