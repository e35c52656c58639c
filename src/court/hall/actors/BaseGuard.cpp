/*
 * Gives a guard his weapon, his targets and his way of walking. Targets come from PeopleController
 * and are kept in shootingObj, which the arrow's landing uses through Attack. A march is a chain:
 * DisplayGoal takes one step off the road, PlayMoving walks it, and its end calls DisplayGoal
 * again until no step is left.
 */
#include "court/hall/actors/BaseGuard.h"

#include "court/hall/OfficersController.h"
#include "court/hall/PeopleController.h"
#include "defence/battle/KingController.h"
#include "defence/board/Facing.h"
#include "defence/units/WeaponsController.h"
#include "engine/time.h"
#include "foundation/assets/DeathEffectController.h"
#include "foundation/assets/ResourcesController.h"
#include "foundation/ui/AudioController.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(BlockOfficerCatcherguard, "ZurezaDeru.BlockOfficerCatcherguard");

namespace {

constexpr float Size = 1.28f, ArrowSpeed = 5, ApproachDepth = -2;

// True two times in ten.
bool NowAndThen() { return Random::Range(0, 10) > 7; }

// The opposite of one of the four directions.
DirectionType Opposite(DirectionType way) {
    using enum DirectionType;
    if (way == Top || way == Bottom) return way == Top ? Bottom : Top;
    return way == Left ? Right : Left;
}

}  // namespace

void BaseGuard::SoundSword() {
    if (NowAndThen()) AudioController::PlaySwords(1);
}

void BaseGuard::Created() {
    scale = Size;
    ScaleRoot();
}

void BaseGuard::InitData() {
    data = EmpGuarder::Data();
    atk = EmpGuarder::Atk();
    hp = EmpGuarder::Def();
    const bool alwaysGlows = AppConstant::gameType == GameSceneType::EmojiFightting && data->sword_lv < 2;
    sp_sword->picture = WeaponsController::GetSword(data->sword_lv);
    // A level without a sword picture counts as unarmed, and then the light stays off too, even
    // where the glow is forced.
    const bool isArmed = !sp_sword->picture.empty();
    sp_sword_light->picture =
        isArmed ? WeaponsController::GetSwordLight(alwaysGlows ? 1 : EmpGuarder::SwordGrade()) : "";
    sp_sword->SetActive(isArmed);
    sp_sword_light->SetActive(isArmed);
}

Routine BaseGuard::SearchRobber() {
    for (;;) {
        co_await 1;
        // Overwrites the old target each second, even with nothing, so a guard lets go of people
        // who are out of his sight.
        shootingObj = PeopleController::Spot(Position());
        if (shootingObj) AimWeapon(shootingObj->Position(), WeaponDistince);
    }
}

void BaseGuard::Shooting() {
    if (!shootingObj) shootingObj = PeopleController::Spot(Position());
    if (!shootingObj) return;
    // The arrow flies to where the target stood at the shot and doesn't follow him.
    const Vec3 aim = shootingObj->Position();
    const Ref<Object> arrow = WeaponsController::GetArrow(1);
    arrow->SetPosition(Position());
    arrow->SetAngle(Utils::GetAngle(Position().xy(), aim.xy()) + 180);
    // Flight time is distance by speed: 10 away takes 2 seconds. The guard may be gone by then, so
    // the arrow is returned first and he strikes only if he still exists. Attack uses the target
    // he has at that moment.
    Tweens::Move(arrow, aim, DistanceTo(aim) / ArrowSpeed).Done([self = Ref(this), arrow] {
        WeaponsController::RecycleArrow(arrow);
        if (self) self->Attack();
    });
}

void BaseGuard::SwordPlay() {
    SoundSword();
    // Without a target he looks for one within a distance of 1, much nearer than Spot sees.
    if (!shootingObj) shootingObj = PeopleController::GetClosest(Position(), 1);
    if (shootingObj) SwordRobber();
    else PlayAnimator(PeopleStatus::IdleDown);
}

void BaseGuard::Attack() {
    if (shootingObj) shootingObj->GetHurt(this, HitPoints);
}

void BaseGuard::PlayFighting() {
    if (!target) return;
    if (sub_type == BlockOfficerType::BingShowWeiZhuabu && AppConstant::gameType == GameSceneType::Defence)
        Defence::KingController::PlayBattlefield();
    if (NowAndThen()) {
        const Ref<Particles> dust = ResourcesController::GetDustDirtyEffect();
        dust->SetPosition(Position() - Vec3(0, 0.5f));
        dust->Play();
    }
    AimSword(target->Position(), Random::Range(1.f, 2.f));
}

void BaseGuard::ToFightWay(float seconds) {
    constexpr float Gap = 0.2f;
    if (taskFinished || !target) return;
    // Turned round, because the gap is laid off from the target towards the guard: with the target
    // on his right, the direction becomes Left.
    direction = Opposite(HeadingTo(target->Position()));
    // Only the offset of a step from here is wanted. Added to the target's position, it stops him
    // beside the target and not on top of him.
    const Vec2 gap = Step(direction, Gap, 0).to - Position();
    Tweens::LocalMove(object, {target->Position().xy() + gap, ApproachDepth}, seconds);
}

// Strikes the guard off the hall's list only. Unlike OfficersController::Kill it touches no seat,
// no report list and no game status.
void BaseGuard::Clean() {
    DeathEffectController::Display(object);
    OfficersController::Remove(this);
    OnDeath();
}

void BaseGuard::DisplayGoal(const std::vector<Path> &paths) {
    // A road starts a new march; an empty one means going on with the present march.
    if (!paths.empty()) {
        taskFinished = false;
        paths_home.clear();
        // The road is walked from its last entry back, and its first is left out: A, B, C becomes
        // C, then B. A road of one entry leaves nothing to walk. The test above is needed because
        // an empty road has no entry to leave out.
        paths_goal.assign(paths.rbegin(), paths.rend() - 1);
    }
    if (paths_goal.empty()) return;
    const Path step = paths_goal.front();
    // Taken off before the walk begins, because PlayMoving knows the last step by the goal list
    // being empty. The steps gather in paths_home in the order walked.
    paths_goal.pop_front();
    paths_home.push_back(step);
    PlayMoving(step, float(step.x), float(step.y), 0, 1);
}

void BaseGuard::PlayMoving(const Path &path, float end_x, float end_y, float end_z, float speed) {
    constexpr float Spread = 0.3f;
    Vec3 end{end_x, end_y, end_z};
    // Only the last step is scattered, by up to 0.3 each way, so that guards with the same goal
    // don't stand on one point.
    if (paths_goal.empty()) end += Vec3(Random::Range(-Spread, Spread), Random::Range(-Spread, Spread));
    // A step's direction is the one that leads back along the road.
    const bool isStraight = path.direction >= DirectionType::Top && path.direction <= DirectionType::Right;
    // A step marked Top is therefore walked with the pose for Bottom. Without one of the four
    // directions he keeps his present pose.
    const PeopleStatus pose =
        isStraight ? Facing::StatusOf(Facing::Action::Walk, Opposite(path.direction)) : actionStatus;
    // The empty road passed at the end of the step keeps the remaining steps and takes the next.
    Walk({{pose, end, speed}}, [this] {
        object->SetLocalScale({1, 1, 1});
        DisplayGoal({});
    });
}

void BlockOfficerCatcherguard::FirstFrame() {
    BaseGuard::FirstFrame();
    // Comes after the base class's first frame, so that this pose replaces one set there.
    PlayAnimator(PeopleStatus::WalkDown);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
