// The explosion of a fireball. Finished ones are used again.
#pragma once

#include "engine/animator.h"
#include "foundation/assets/ObjectPool.h"

namespace Orvane::Game::Lumbrell::Hero {

class BaseHeroBlock;

class MonsterFireBallBomb : public Component {
public:
    // Explodes at a place; a hero who stands near is hit by the fireball.
    static void Create(BaseHeroBlock &block, Vec2 place);
    // Its clip is over: it waits for the next fireball.
    void OnBombFinished();
    // Is gone for good.
    void OnClose() { Destroy(object); }

    Ref<Animator> animator;

    FIELDS(animator)
    METHODS(OnBombFinished, OnClose)

private:
    // One that has finished, or a new one.
    static Ref<MonsterFireBallBomb> GetBomb();

    static inline Parked<MonsterFireBallBomb> queueFireBallBombs;
};

}  // namespace Orvane::Game::Lumbrell::Hero
