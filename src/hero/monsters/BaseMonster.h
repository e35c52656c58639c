// What all living enemies share: how they get their look, walk, recoil, turn and show a hit.
#pragma once

#include "hero/battle/BaseHeroBlock.h"
#include "hero/monsters/MonsterKind.h"

namespace Orvane::Game::Lumbrell::Hero {

class BaseMonster : public BaseHeroBlock {
public:
    // Targets the hero, and remembers its place in a formation.
    void FirstFrame() override;
    using BaseHeroBlock::Display;
    // Stands up alive, and walks to the right.
    void Display() override;
    // Stands up alive with the numbers of an enemy row.
    void Display(const HeroLevelEnemy &enemy) override;
    // Turns without cutting a throw short.
    void PlayAnimator(PeopleStatus peopleStatus, float pace) override;
    // Takes the numbers and look of a kind.
    virtual void Become(const MonsterKind &kind, const std::string &picture);

    float animSpeed = 1;
    bool isToRight = true;
    // Its place in the formation that carries it.
    Vec3 v3posOffset;

protected:
    // The trigger that stands for a state in its clips, where that is not the usual one.
    virtual std::string_view OwnTrigger(PeopleStatus) const { return {}; }

    // ---- The pieces of a physics step
    // Does what comes before walking: standing still, being carried, sliding away dead. True when none of it applies.
    bool IsFreeToWalk();
    // Stays where it is, whoever pushes.
    void HoldStill() { rb2d->MoveTo(Position()); }
    // One step towards its target; backwards at a negative pace.
    void Advance(float pace);
    // One step towards its target as a solid.
    void Walk(float pace);
    // One step back, as a trigger, while a timer runs; false once it has run out.
    bool Recoil(float &timer, float pace);
    // The recoil after a hit.
    bool RecoilFromHit();
    // The recoil after touching the hero.
    bool RecoilFromTouch(float pace = TouchRecoilSpeed) { return Recoil(attackTime, pace); }
    // Turns to the hero's side.
    void FaceHero();
    // Lets the flash of a hit fade.
    void FadeFlash();

    // ---- The pieces of a hit
    // Whether a hit comes too late.
    bool IsGone() const { return IsDestroyed() || isDeath; }
    // Removes it if the hit is a knock-out or clears the field; true if so.
    bool IsRemovedBy(HurtType hurtType);
    // Shows the number and the flash, and loses health; true when it lives on.
    bool Survives(float value, HurtType hurtType);
    // Starts the recoil of a hit, as long as the hero's knock-back makes it.
    void KnockBack(float hitTime);
    // Dies on the spot; always true.
    bool Die();

    // From this distance on, one who has fallen behind comes from ahead again.
    static constexpr float StrayDistance = 21;
    static constexpr float TouchRecoilSpeed = 2;

private:
    // Whether its clip is in the middle of a throw.
    bool IsThrowing() const { return animator->State().ends_with("shoot"); }
};

}  // namespace Orvane::Game::Lumbrell::Hero
