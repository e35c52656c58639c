// A builder. He walks to and fro along his row and leaves a barrier on every cell that can take one.
#pragma once

#include "defence/units/Fighter.h"

namespace Orvane::Game::Lumbrell::Defence {

class BlockBuilder : public Fighter {
public:
    static constexpr int HighestLevel = 3;

    // Joins the workers and begins where he stands.
    void FirstFrame() override;
    // Makes him faster, up to the highest level, and gives his level.
    int OnUpgrade();
    // True when he is dead; he is then taken off the stock.
    bool GetHurt(float value, BlockPropType subType) override;

private:
    // Builds on his cell and walks on.
    Routine Work();
    // Puts a new barrier in the place of what is on his cell. A `WeaponBarrier`, which is not his, hurts him and stays.
    void Build();
    // Whether he may build on his cell.
    bool CanBuild() const;
    // Whether he has to turn round.
    bool IsAtEnd() const;
    // Plays a clip at his pace.
    void Play(std::string_view trigger);
};

}  // namespace Orvane::Game::Lumbrell::Defence
