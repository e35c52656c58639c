// The group that carries and drives the members of a grid, a flock or a ring.
#pragma once

#include "hero/battle/BaseHeroBlock.h"
#include "hero/monsters/FormationMonster.h"

namespace Orvane::Game::Lumbrell::Hero {

class BlockFormationMonster : public BaseHeroBlock {
public:
    // A new group without members, of the template that fits a formation.
    static Ref<BlockFormationMonster> GetFormationGroupPrefab(const FormationMonster &formation);
    // The latest ring, while it has soldiers.
    static Ref<Object> GetObstacleEnemyParent();

    // Gathers its members, and makes them too heavy to push.
    void FirstFrame() override;
    // Marches, flies, turns or waits, as its sub-type says.
    void PhysicsStep() override;

    using BaseHeroBlock::Display;
    // Walks to the right, and aims a little beside the hero.
    void Display() override;
    // Takes a formation's numbers and builds its members.
    void Display(const FormationMonster &record);
    // Lets every member play a state.
    void Play(PeopleStatus peopleStatus);

    // Releases the members, who go on alone, and ends.
    void Dismiss(bool isDied) override;
    // Removes the members without orbs, and ends.
    void DismissAndClean();
    // A hit breaks it up; clearing the field destroys it with all members.
    bool GetHurt(float value, float hitTime, HurtType hurtType) override;
    // Breaks it up.
    void Clean(bool, HurtType) override { Dismiss(true); }
    // Breaks it up, and freezes the members.
    void FrozenFormation(float duration) override;

    std::vector<Ref<BaseHeroBlock>> monsters;
    // Only grids have one.
    Ref<Box> boxCollider2D;
    FormationMonster formation;
    // Seconds until a grid's next volley, and until a ring is cleared.
    float shootingTime = 0, deathTime = 60;
    // Degrees a second.
    float v3rotationSpeed = 0;
    // Where a flock aims, measured from the hero.
    Vec2 v3posOffset;
    bool isToRight = true;

    MORE_FIELDS(BaseHeroBlock, boxCollider2D, deathTime)

private:
    // Fills `monsters` with the blocks below it.
    void Gather();
    // A grid's step: it walks between its volleys.
    void March();
    // A flock's step: across the view, or at the hero.
    void Fly();
    // A ring's step.
    void Besiege();
    // One step towards the hero.
    void Approach();
    // Turns all members to the hero's side.
    void FaceHero();

    static inline Ref<Object> ring;
};

}  // namespace Orvane::Game::Lumbrell::Hero
