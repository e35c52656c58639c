// A shot of the hero: it flies as its Flight says, hits until its budget is spent, and ends with its time.
#pragma once

#include "foundation/assets/ObjectPool.h"
#include "foundation/shots/Covered.h"
#include "foundation/shots/Flight.h"
#include "hero/battle/BaseHeroBlock.h"

namespace Orvane::Game::Lumbrell::Hero {

// What touching a monster's bullet means: nothing, a hit like any other, or a hit that costs none of the budget.
ENUM(BulletRule, Ignored, Counted, Free)

class BlockWepon : public BaseHeroBlock {
public:
    // A new shot of a template, armed and at its beginning; from a pool if one is given.
    static Ref<BlockWepon> Create(std::string_view prefab, const WeaponRow &row, const Launch &launch,
                                  NamedPool *pool = nullptr);

    // Arms it with a row, also when it comes from a pool.
    void SetWeapon(const WeaponRow &row) override;
    // Ages and flies while the battle runs.
    void Frame() override;
    // Hits what has really come in.
    void ContactEnter(const Contact &contact) override;
    // Notes who leaves.
    void ContactExit(const Contact &contact) override { covered.Exit(contact); }
    // Ends it: back to its pool, or destroyed.
    virtual void Died();

    Ref<Flight> flight;
    // The pool that it came from, if any.
    NamedPool *home = nullptr;
    // Its age, the hits that it may deal (below 0: any number), and the age at which it ends.
    float lifeTime = 0, realBp = 0, realTd = 0;

    // ---- What templates say
    // The age at which it begins, and a lifetime in place of the row's.
    float startAge = 0, fixedLife = 0;
    // If above 0, the seconds that are left to it once it touches the edge of the view.
    float frameSeconds = 0;
    // Whether it ends with its time, has a budget of hits, grows with the reach, and stands still in a pause.
    bool ages = true, hasBudget = true, grows = true, pauses = true;
    BulletRule bullets = BulletRule::Ignored;

    MORE_FIELDS(BaseHeroBlock, startAge, fixedLife, frameSeconds, ages, hasBudget, grows, pauses, bullets)

protected:
    // One frame of its life.
    virtual void Fly() { flight->Step(Speed()); }
    // A contact with a block, or with something else: it ends when its budget is spent, else counts and strikes.
    virtual void Touch(const Ref<BaseHeroBlock> &target, bool counts);
    // It has reached the edge of the view, which costs a hit.
    virtual void TouchFrame();
    // Deals its hit; true when that killed.
    virtual bool Strike(BaseHeroBlock &target);
    // The contact after its last hit.
    virtual void Spent() { Died(); }
    // Whether it has dealt all the hits that it may.
    bool IsSpent() const { return realBp > 0 && bp >= realBp; }

    Covered covered;
};

}  // namespace Orvane::Game::Lumbrell::Hero
