/*
 * Keeps a guard busy with one intruder at a time. SearchRobber finds him a target, ToFighttingWay
 * walks up to it step by step, and OnFightting takes the stance from which SwordPlay strikes. Each
 * of these asks HasEnemy first, because the target may have left or fallen since the last step.
 */
#include "court/hall/actors/BlockNormalSolider.h"

#include "court/hall/OfficersController.h"
#include "court/hall/PeopleController.h"
#include "foundation/assets/DeathEffectController.h"
#include "foundation/ui/AudioController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(BlockNormalSolider, "ZurezaDeru.BlockNormalSolider");

namespace {

constexpr Vec2 Post{3, -8};
constexpr float Size = 0.5f, SearchSeconds = 2, NearerThanTarget = 996;

}  // namespace

void BlockNormalSolider::FirstFrame() {
    scale = Size;
    ScaleRoot();
    BaseOfficerBlock::FirstFrame();
    PlayIdle(PeopleStatus::IdleUp);
    SetPosition(Post);
    OfficersController::Add(this);
    Run(SearchRobber());
}

Routine BlockNormalSolider::SearchRobber() {
    for (;;) {
        co_await SearchSeconds;
        // Without this, a new target would be picked every two seconds in the middle of a walk or
        // a fight.
        if (PeopleController::IsInHall(target)) continue;
        target = PeopleController::Spot(Position());
        OnRoadToFightting();
    }
}

// More than a question: on false it has already dropped the target and made him idle, so callers
// just return.
bool BlockNormalSolider::HasEnemy() {
    if (PeopleController::IsInHall(target) && !IsGameOver()) return true;
    target = {};
    PlayIdle();
    return false;
}

void BlockNormalSolider::OnRoadToFightting() {
    if (!HasEnemy()) return;
    if (DistanceTo(target->Position()) > Reach) ToFighttingWay();
    else OnFightting(PeopleStatus::Empty);
}

void BlockNormalSolider::ToFighttingWay() {
    if (!HasEnemy()) return;
    SetStatus(OfficerStatus::ToFighttingOnRoad);
    Walk({StepTowards(target->Position(), 1.f / 3, GetZ())}, [this] {
        if (!HasEnemy()) return;
        if (DistanceTo(target->Position()) > Reach) ToFighttingWay();
        else OnFightting(SwordAhead());
    });
}

void BlockNormalSolider::OnFightting(PeopleStatus swordStatus) {
    if (!HasEnemy()) return;
    Halt();
    SetStatus(OfficerStatus::ToFightting);
    TakeStance(swordStatus);
    // Applies only to an enemy higher up in the hall: from a depth of -986 he goes to -1982.
    if (target->Position().y > Position().y) SetDepth(Position().z - NearerThanTarget);
}

void BlockNormalSolider::SwordPlay() {
    if (HasEnemy()) Strike(atk);
}

void BlockNormalSolider::Clean() {
    DeathEffectController::Display(object);
    AudioController::PlayShootting(1);
    OfficersController::Remove(this);
    OnDeath();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
