// The bowman among the bosses. He hardly moves, and his death wins nothing.
#pragma once

#include "hero/monsters/BaseMonster.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockMonsterBossShooter : public BaseMonster {
public:
    // Starts shooting.
    void FirstFrame() override;
    // Takes one step every two seconds.
    void PhysicsStep() override;
    // Shrinks back from the hero.
    void ContactEnter(const Contact &contact) override;
    // Recoils from a hit, or dies at once.
    bool GetHurt(float value, float hitTime, HurtType hurtType) override;
    // Is gone, as one kill, and with `isEnergy` always leaves an orb.
    void Clean(bool isEnergy, HurtType hurtType) override;

    // Draws his bow in a direction.
    void PlayBow(PeopleStatus peopleStatus);
    // His clip lets the arrow go.
    void OnShooting();

    METHODS(OnShooting)

private:
    // He also has clips for shooting up and down.
    std::string_view OwnTrigger(PeopleStatus peopleStatus) const override;
    // Shoots to the hero's side every few seconds.
    Routine SearchShooting();
    // Comes from ahead again when he is out of sight behind the hero.
    void CatchUp();

    // Seconds since his last step.
    float sinceStep = 0;
};

}  // namespace Orvane::Game::Lumbrell::Hero
