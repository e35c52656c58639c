// Whoever fights hand to hand, and how two armies of them meet on the court's battlefield.
#pragma once

#include "defence/units/Fighter.h"

namespace Orvane::Game::Lumbrell {

class BaseSoldier : public Defence::Fighter {
public:
    // Takes the battlefield's look and keeps looking for an opponent until none is left.
    void SearchingEnemy(float size) override;
    // Picks the nearest opponent and sets off; without one it cheers, and the result is true.
    bool SearchEnemy();
    // Takes one step towards the target, and then another or begins the duel.
    void ToGroupFightingWay() override;
    // Trades blows with an opponent until he is gone, and looks for the next.
    Routine WaittinForFightingEnemy(Ref<BaseBlock> enemy) override;

private:
    // Looks for an opponent every second in which it has none.
    Routine CheckEnemy();
    // A step has ended.
    void Stepped();

    Running duel;
};

}  // namespace Orvane::Game::Lumbrell
