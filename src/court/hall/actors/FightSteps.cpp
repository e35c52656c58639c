// How an officer goes into a fight, comes back from it, and leaves the hall.

#include <cmath>

#include "court/hall/BasePlaceBlock.h"
#include "court/hall/OfficersController.h"
#include "court/hall/actors/BaseOfficerAction.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

constexpr float NearShare = 0.5f, LongStep = 2, ShortStep = 0.5f, SearchRange = 20;

// The next step of a walk back, of which this distance is left; 0 at its end.
float NextStep(float distance) {
    // With 5 left he takes 2, with 2 or less he takes 0.5, and within reach he stops. The short
    // steps keep him from overshooting.
    if (distance > LongStep) return LongStep;
    return distance > Stepper::Reach ? ShortStep : 0;
}

}  // namespace

void BaseOfficerAction::LookForTarget(bool returns) {
    if (target) return;
    target = OfficersController::GetClosest(this, SearchRange);
    if (target) return DistanceTo(target->Position()) > Reach ? ToFighttingWay() : AimSword(target->Position());
    // The flag lets only the first fruitless search start the walk back; later ones would restart
    // it. ToGroupFighting clears it.
    if (!returns || isGobacking) return;
    isGobacking = true;
    ToFighttingBack(1);
}

void BaseOfficerAction::ToFighttingWay() {
    if (!target) return;
    Walk({StepTowards(target->Position(), NearShare, GetLocalRootZ())}, [this] {
        SetDepth(0);
        // The target may have gone during the step, so it is checked again before its position is
        // read.
        if (!target) PlayIdle();
        else if (DistanceTo(target->Position()) > Reach) ToFighttingWay();
        else OnFightting(SwordAhead());
    });
}

void BaseOfficerAction::OnFightting(PeopleStatus swordStatus) {
    if (target) TakeStance(swordStatus);
}

// Needs a basePlace. The heading is chosen anew at each step, so the walk corrects itself as it
// goes.
void BaseOfficerAction::ToFighttingBack(float distance) {
    Walk({Step(HeadingTo(basePlace->Position()), distance, Position().z)}, [this] {
        if (const float next = NextStep(DistanceTo(basePlace->Position())); next > 0) return ToFighttingBack(next);
        PlayAnimator(PeopleStatus::IdleDown);
        actionStatus = PeopleStatus::Empty;
    });
}

void BaseOfficerAction::ToGroupFighting() {
    Walk({StepTowards(battlefieldPos->Position(), NearShare, GetLocalRootZ())}, [this] {
        SetDepth(0);
        if (DistanceTo(battlefieldPos->Position()) > Reach) return ToGroupFighting();
        PlayAnimator(SwordAhead());
        // Scatters those who gather at the same point by up to Reach each way.
        object->Translate({Random::Range(-Reach, Reach), Random::Range(-Reach, Reach)});
        // Cleared before work starts, so that the search it begins can send him back to his seat
        // again.
        isGobacking = false;
        OnStartWorking();
    });
}

void BaseOfficerAction::OnGoHome() {
    Tweens::Kill(object);
    SetStatus(OfficerStatus::GoHome);
    // His lane lies on the side of his seat, 0.3 to 1 from the middle; he walks level with the
    // seat first and then out.
    const float lane = Random::Range(0.3f, 1.f) * (TowardsSeat() == PeopleStatus::WalkRight ? 1.f : -1.f);
    const Vec3 turn{lane, basePlace->Position().y, float(30 * index)};
    Leg out = Stroll(PeopleStatus::WalkUp, turn, {lane, ExitY, turn.z});
    out.clipSpeed = Random::Range(1.f, 2.f);
    Walk({Stroll(PeopleStatus::WalkUp, Position(), turn), out});
}

void BaseOfficerAction::OnGoHome(float distance) {
    SetStatus(OfficerStatus::GoHome);
    const Vec3 here = Position();
    // From (4, -2) he first makes for (0, -2); once his x is within 1 of the middle he turns to
    // homeObj.
    const Vec2 goal = std::abs(here.x) > 1 ? Vec2{0, here.y} : homeObj->Position().xy();
    Walk({Step(HeadingTo(goal), distance, here.z)}, [this] {
        if (const float next = NextStep(DistanceTo(homeObj->Position())); next > 0) OnGoHome(next);
    });
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
