// Artisans, builders and farmers. They have no table: the row of their ability says how many the player owns.
#pragma once

#include <algorithm>
#include <optional>

#include "data/purse/BlockPropType.h"
#include "empire/army/DefencePropAbility.h"

namespace Orvane::Game::Lumbrell {

template <BlockPropType Kind> class DefencePeople {
public:
    // Those who stand on the board in the running battle.
    static inline int used = 0;

    // The row of their ability as it was last read.
    static std::optional<DefencePropAbility> &Data() { return row; }
    // Reads the row for a battle in which nobody is placed yet.
    static void Init() {
        used = 0;
        row = DefencePropAbility::GetData(Kind);
    }
    // Counts one who is placed.
    static void Deploy() { ++used; }
    // Counts one dead, whatever the number.
    static void Delete(int /*num*/ = 1) {
        used = std::max(used - 1, 0);
        DefencePropAbility::Delete(Kind);
        row = DefencePropAbility::GetData(Kind);
    }
    // Adds some without saving.
    static void Buy(int num) {
        if (row) row->num += num;
    }
    // Those who can still be placed.
    static int Num() { return row ? std::max(row->num - used, 0) : 0; }
    // How fast they work together.
    static float Speed() { return row ? float(row->num) : 0; }
    // Above 0 once they are unlocked.
    static int Status() { return row ? row->status : -1; }

private:
    static inline std::optional<DefencePropAbility> row;
};

using DefenceArtisan = DefencePeople<BlockPropType::PeopleArtisan>;
using DefenceBuilder = DefencePeople<BlockPropType::PeopleBuilder>;
using DefenceFarmer = DefencePeople<BlockPropType::PeopleFarmer>;

}  // namespace Orvane::Game::Lumbrell
