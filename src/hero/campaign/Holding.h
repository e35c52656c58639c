// What the purse held of a kind when a request left whose answer names the new amount.
//
// A late answer may find that the purse has changed, and nothing says whether the server read it before or after that.
// Setting its amount would then undo the change, so the answer's own effect is applied instead. The same
// holds for a change that was asked again, whose answer may date from the first time.
#pragma once

#include <algorithm>

#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "hero/campaign/AskServer.h"

namespace Orvane::Game::Lumbrell::Hero {

class Holding {
public:
    // Notes what is held now.
    explicit Holding(BlockPropType kind) : type(kind), before(Now()) {}

    // What was held then.
    float Before() const { return before; }
    // What is held now.
    float Now() const { return EmpResource::GetResourceNum(type, 0); }
    // Holds the answered amount, or, if that may be out of date, adds the answer's effect to it.
    void Settle(float answered, float effect, int stamp = 0) const {
        const bool isCurrent = Now() == before && !IsAskedAgain();
        EmpResourceAddHelper::UpdateItem(type, isCurrent ? answered : std::max(0.f, Now() + effect), stamp);
    }

private:
    BlockPropType type;
    float before;
};

}  // namespace Orvane::Game::Lumbrell::Hero
