// Somebody of a crowd. The hungry rob the stores while there is anything in them; robbers, and then they too, fight.
#pragma once

#include <deque>

#include "court/hall/actors/BaseOfficerBlock.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class BlockNormalPeople : public BaseOfficerBlock {
public:
    // Where people wait outside the door.
    static constexpr Vec3 Outside{0, 10, -16};

    // Takes a name and a pace.
    void FirstFrame() override;
    // Comes in through the door: by way of one point to the stores at another, or to fight.
    void OnSteal(bool steals, const Actor &targetObj, const Actor &endObj);

    // ---- Stealing
    // Takes a step towards the stores.
    void OnRoad();
    // Decides after each step whether to go on, to take, or to fight.
    void OnRoadChooseIsStealOrFightting();
    // Takes a good and turns to the door.
    void OnTakeGood();
    // Carries it out.
    void ToTakeGoodGoBack();
    // Leaves empty-handed.
    void ToDirectlyGoBackHome();

    // ---- Fighting
    // Goes for the nearest officer or guard, and when there is none for the emperor.
    void ToFighttingReady();
    void ToFighttingWay() override;
    // Takes a sword stance at his target.
    void OnFightting(PeopleStatus swordStatus);
    // His blow lands.
    void SwordPlay();
    bool GetHurt(const Actor &, float value) override { return DiesOf(value); }
    void Clean() override;
    // The depth at which he walks.
    float GetZ() { return positionZ = 0; }

    // What he has stolen, and what he came with.
    Ref<Sprite> good, sr_sword;

    MORE_FIELDS(BaseOfficerBlock, good, sr_sword)
    METHODS(SwordPlay)

private:
    // A step at his own pace.
    Leg Hurry(DirectionType heading);
    // Makes the next point of his way the target; false when there is none.
    bool TakeNextWaypoint();
    // Draws him a little off his place, so that all who go for one point look like a crowd.
    void StandApart();
    // Shows the basket or the knife.
    void Hold(bool basket);

    bool isSteal = false;
    // Seconds for a step.
    float _speed = 1;
    std::deque<Actor> targetBlocks;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
