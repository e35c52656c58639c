/*
 * Moves one of the crowd through the hall in short walks, each of which picks the next move when
 * it ends. OnSteal is the way in. While the stores hold something, a thief loops through OnRoad
 * until he takes a good and carries it out; otherwise ToFighttingReady chooses a victim,
 * ToFighttingWay closes in, and SwordPlay strikes until the victim is gone. Both ways share
 * target, the point or person he heads for, while targetBlocks queues the points still to come.
 */
#include "court/hall/actors/BlockNormalPeople.h"

#include "court/hall/OfficersController.h"
#include "court/hall/PeopleController.h"
#include "court/hall/actors/BaseOfficerAction.h"
#include "court/hall/actors/BlockOfficerEmperor.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/records/OfficerHelper.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "engine/time.h"
#include "foundation/assets/DeathEffectController.h"
#include "foundation/assets/IconResController.h"
#include "foundation/assets/ResourcesController.h"
#include "foundation/ui/AudioController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(BlockNormalPeople, "ZurezaDeru.BlockNormalPeople");

namespace {

using enum PeopleStatus;

constexpr float Size = 0.5f, SearchRange = 20, VictimDepth = -990, NameHeight = 0.95f;
// Thieves run straight down until they have passed the throne.
constexpr float PastThroneY = -7;
// At this hunger, in per cent, the hungry go home.
constexpr float BearableHunger = 5;

// The pose of one who carries something in a direction.
PeopleStatus Carrying(DirectionType heading) {
    if (heading == DirectionType::Top) return RobUp;
    if (heading == DirectionType::Bottom) return RobDown;
    return heading == DirectionType::Left ? RobLeft : RobRight;
}

}  // namespace

void BlockNormalPeople::FirstFrame() {
    scale = Size;
    ScaleRoot();
    const bool isRobber = sub_type == BlockOfficerType::MinRobber;
    info->text = Random::Pick(isRobber ? OfficerHelper::officerPeopleRobberNames : OfficerHelper::officerPeopleNames);
    BaseOfficerBlock::FirstFrame();
    PlayAnimator(WalkDown);
    SetPosition(Outside);
    _speed = Random::Range(0.3f, 0.6f);
}

void BlockNormalPeople::OnSteal(bool steals, const Actor &targetObj, const Actor &endObj) {
    isSteal = steals;
    Hold(steals);
    good->picture.clear();
    StandApart();
    SetPosition({Random::Range(-0.5f, 0.5f), BaseOfficerAction::ExitY});
    // The point on the way is the first target; the stores wait in the queue until
    // TakeNextWaypoint pops them.
    targetBlocks.push_back(endObj);
    target = targetObj;
    if (isSteal && EmpResourceHelper::IsAsset()) OnRoad();
    else ToFighttingReady();
}

void BlockNormalPeople::StandApart() {
    const Vec2 offset{Random::Range(-0.55f, 0.55f), Random::Range(-0.35f, 0.35f)};
    root->SetLocalPosition({offset, root->LocalPosition().z});
    info->object->SetLocalPosition(offset + Vec2{0, NameHeight});
    info->SetActive(false);
}

void BlockNormalPeople::Hold(bool basket) {
    const Ref<ResourcesController> pictures = ResourcesController::Get();
    sr_sword->picture = basket ? pictures->sp_hungryBasket : pictures->sp_hungryKnife;
}

Stepper::Leg BlockNormalPeople::Hurry(DirectionType heading) {
    Leg step = Step(heading, StepLength(target->Position(), 0.5f), GetZ());
    step.seconds = _speed;
    // Fits the clip to the pace: a step of 0.5 seconds plays at speed 1, one of 0.3 seconds at
    // about 1.67.
    step.clipSpeed = 1 / (_speed * 2);
    return step;
}

bool BlockNormalPeople::TakeNextWaypoint() {
    if (targetBlocks.empty()) return false;
    target = targetBlocks.front();
    targetBlocks.pop_front();
    return true;
}

void BlockNormalPeople::OnRoad() {
    const bool isHungry = sub_type == BlockOfficerType::MinHunger;
    // Asked before each step on the way in, so the hungry can still turn round in mid-hall once
    // the rate is down to 5. Robbers skip this.
    if (isHungry && LogicAgroProductivityController::GetHungerRate(false) <= BearableHunger)
        return ToDirectlyGoBackHome();
    if (IsGameOver()) return PlayIdle();
    SetStatus(OfficerStatus::OnRoad);
    // At y = -6 he still goes straight down, wherever his target is; from -7 on he turns towards
    // it.
    const DirectionType heading = Position().y > PastThroneY ? DirectionType::Bottom : HeadingTo(target->Position());
    Walk({Hurry(heading)}, [this] { OnRoadChooseIsStealOrFightting(); });
}

void BlockNormalPeople::OnRoadChooseIsStealOrFightting() {
    if (IsGameOver()) return PlayIdle();
    // The stores are asked again after each step, so a thief who finds them emptied on his way
    // goes to fight instead.
    if (!isSteal || !EmpResourceHelper::IsAsset()) return ToFighttingReady();
    // TakeNextWaypoint replaces the target, so it may run only within reach. At the first point it
    // pops the stores and he walks on; at the stores the queue is empty, it returns false, and he
    // takes a good.
    if (DistanceTo(target->Position()) <= Reach && !TakeNextWaypoint()) return OnTakeGood();
    OnRoad();
}

void BlockNormalPeople::OnTakeGood() {
    const std::optional<Rob> loot = EmpResourceHelper::GetRob();
    if (!loot) return PlayIdle();
    good->picture = IconResController::GetIcon(loot->sub_type);
    ToTakeGoodGoBack();
    for (const Actor &waypoint : PeopleController::GetBackBlocks()) targetBlocks.push_back(waypoint);
    PlayAnimator(RobUp);
    TakeNextWaypoint();
}

void BlockNormalPeople::ToTakeGoodGoBack() {
    const DirectionType heading = HeadingTo(target->Position());
    Leg step = Hurry(heading);
    step.pose = Carrying(heading);
    Walk({step}, [this] {
        // Goes on while the point is out of reach or another one follows; at the last point he is
        // handed to SetPeopleBack.
        if (DistanceTo(target->Position()) > Reach || TakeNextWaypoint()) return ToTakeGoodGoBack();
        PlayAnimator(RobUp);
        PeopleController::SetPeopleBack(this);
    });
}

void BlockNormalPeople::ToDirectlyGoBackHome() {
    Walk({{WalkUp, Outside, Distance(target->Position(), Outside) / (_speed * 7)}}, [this] {
        PeopleController::RemovePeople(this);
        OnDeath();
    });
}

void BlockNormalPeople::ToFighttingReady() {
    if (IsGameOver()) return PlayIdle();
    SetStatus(OfficerStatus::ToFighttingReady);
    Hold(false);
    target = OfficersController::GetClosest(this, SearchRange);
    if (target) {
        target->SetPosition({target->Position().xy(), VictimDepth});
        return ToFighttingWay();
    }
    const Ref<BlockOfficerEmperor> emperor = BlockOfficerEmperor::Get();
    target = emperor;
    if (!emperor) return PlayIdle();
    if (DistanceTo(emperor->Position()) > 1) return ToFighttingWay();
    OnFightting(Empty);
}

void BlockNormalPeople::ToFighttingWay() {
    if (IsGameOver()) return PlayIdle();
    // This can't go round in circles, since ToFighttingReady comes back here only with a target.
    if (!target) return ToFighttingReady();
    SetStatus(OfficerStatus::ToFighttingOnRoad);
    Walk({StepTowards(target->Position(), 1.f / 3, GetZ())}, [this] {
        if (!target || DistanceTo(target->Position()) > Reach) ToFighttingWay();
        else OnFightting(SwordAhead());
    });
}

void BlockNormalPeople::OnFightting(PeopleStatus swordStatus) {
    if (IsGameOver() || !target) return PlayIdle();
    SetStatus(OfficerStatus::ToFightting);
    TakeStance(swordStatus);
    if (const Ref<BlockOfficerEmperor> emperor = target->Get<BlockOfficerEmperor>()) emperor->OnStartFightting();
}

void BlockNormalPeople::SwordPlay() {
    // Without a target he looks for the next victim; once the game is over, the same path ends in
    // PlayIdle.
    if (target && !IsGameOver()) return Strike(atk);
    SetStatus(OfficerStatus::ToFighttingFinished);
    ToFighttingReady();
}

void BlockNormalPeople::Clean() {
    DeathEffectController::Display(object);
    AudioController::PlayShootting(1);
    PeopleController::RemovePeople(this);
    OnDeath();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
