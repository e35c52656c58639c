// A soldier of the guard, who is sent in against a crowd and stays until he falls.
#pragma once

#include "court/hall/actors/BaseOfficerBlock.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class BlockNormalSolider : public BaseOfficerBlock {
public:
    // Takes his post beside the throne, where the crowd can find him.
    void FirstFrame() override;
    // Looks for an intruder whenever he has none, for ever.
    Routine SearchRobber();
    // Goes for his target, or fights it where he stands.
    void OnRoadToFightting();
    void ToFighttingWay() override;
    // Takes a sword stance at his target.
    void OnFightting(PeopleStatus swordStatus);
    // His blow lands.
    void SwordPlay();
    bool GetHurt(const Actor &, float value) override { return DiesOf(value); }
    void Clean() override;
    // The depth at which he walks.
    float GetZ() { return positionZ = float(index * 2 - 990); }

    METHODS(SwordPlay)

private:
    // Whether there is somebody to fight; he stands still when there isn't.
    bool HasEnemy();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
