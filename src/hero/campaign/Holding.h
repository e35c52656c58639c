// What the purse held of a kind when a request left whose answer names the new amount.
//
// A late answer may find that the purse has changed, and nothing says whether the server read it before or after that.
// Setting its amount would then undo the change, so the answer's own effect is applied instead. So it is
// for an amount that is too large for the answer's 32-bit number.
#pragma once

#include <algorithm>
#include <limits>

#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceAddHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

class Holding {
public:
    Holding() = default;
    // Notes what is held now.
    explicit Holding(BlockPropType kind) : type(kind), before(Now()) {}

    // What was held then.
    float Before() const { return before; }
    // What is held now.
    float Now() const { return EmpResource::GetResourceNum(type, 0); }
    // Holds the answered amount, or, if that may be out of date or cut, adds the answer's effect to it.
    void Settle(float answered, float effect, int stamp = 0) const {
        const bool fits = std::max(before, before + effect) < float(std::numeric_limits<int>::max());
        EmpResourceAddHelper::UpdateItem(type, fits && Now() == before ? answered : std::max(0.f, Now() + effect),
                                         stamp);
    }

    FIELDS(type, before)

private:
    BlockPropType type{};
    float before = 0;
};

}  // namespace Orvane::Game::Lumbrell::Hero
