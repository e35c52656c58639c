// How an enemy walks to the king, and home again with its loot.
#include <algorithm>

#include "data/player/EmpUser.h"
#include "defence/battle/EnemysController.h"
#include "defence/battle/KingController.h"
#include "defence/battle/KungfuController.h"
#include "defence/board/AreasController.h"
#include "defence/board/guides/Guide.h"
#include "defence/board/land/BlockPlant.h"
#include "defence/board/people/PeoplesController.h"
#include "defence/units/Arena.h"
#include "defence/units/BaseEnemy.h"
#include "empire/army/DefenceWeapon.h"
#include "engine/tween.h"
#include "foundation/assets/IconResController.h"

namespace Orvane::Game::Lumbrell::Defence {

namespace {

// So many steps before the king an enemy warns him; the guards march out along at most so many.
constexpr size_t NearTheKing = 6, GuardedSteps = 4;
// Compared for equality with the steps on paths_home, which also counts a step that is taken but
// not yet walked.
constexpr size_t StepsUntilBombed = 3;
// Compared with a draw from 0 to 99, so 30 values lead to a grab and 51 to a smash.
constexpr int PerCentThatGrab = 30, PerCentThatSmash = 51;
constexpr float WorkerReach = 1.5f, HurriedShare = 0.333f, SecondsPerStepHome = 0.5f;

// The poses of carrying loot against a step's direction, and of galloping along it.
struct Gait {
    DirectionType step;
    PeopleStatus robbing;
    std::string_view robTrigger;
    PeopleStatus running;
    std::string_view runTrigger;
};
constexpr Gait Gaits[] = {
    {DirectionType::Top, PeopleStatus::RobDown, "rob_up", PeopleStatus::RunUp, "run_up"},
    {DirectionType::Bottom, PeopleStatus::RobUp, "rob_down", PeopleStatus::RunDown, "run_down"},
    {DirectionType::Left, PeopleStatus::RobRight, "rob_side", PeopleStatus::RunLeft, "run_side"},
    {DirectionType::Right, PeopleStatus::RobLeft, "rob_side", PeopleStatus::RunRight, "run_side"},
};

// The row of a direction; nothing for any but the four straight ones.
const Gait *GaitOf(DirectionType step) {
    // Diagonals and other values find no row, and callers use the null to skip sway and poses.
    const auto found = std::ranges::find(Gaits, step, &Gait::step);
    return found == std::end(Gaits) ? nullptr : found;
}

// Whether a direction is left or right.
bool IsSideways(DirectionType towards) { return towards == DirectionType::Left || towards == DirectionType::Right; }

}  // namespace

// ---- To the king

void BaseEnemy::DisplayGoal(const std::vector<Path> &paths, std::optional<Path> step) {
    // One turn of the walking loop: it takes a step, checks what stands in its way and starts the
    // move, whose end calls this again through Arrive. A step that is passed in must already be on
    // paths_home and off paths_goal.
    if (!paths.empty()) TakeRoad(paths);
    if (paths_goal.empty() && !step) return;
    if (Guide::IsAnyShown()) {
        // Tries again later with an empty list, because the road has been added by now and would
        // otherwise be added twice.
        After(0, [this, step] { DisplayGoal({}, step); });
        return;
    }
    if (Kind().isCareless && paths_home.size() == StepsUntilBombed)
        KungfuController::PlayCharacterBomb(wave_id, path_id);
    // The size is tested first, so MeetsGuard is not called, and the king not warned, while more
    // than six steps are left.
    if (paths_goal.size() <= NearTheKing && MeetsGuard()) {
        // The step that held it up is still to be walked.
        if (step) {
            paths_goal.push_front(*step);
            // Undoes the taking of the step, so that it is neither lost from the road nor walked
            // twice on the way home.
            paths_home.pop_back();
        }
        Run(WaittinForFightingGuarder(pre_path.direction));
        return;
    }
    if (!step) {
        // The list cannot be empty here: without a step, an empty road has returned above.
        step = paths_goal.front();
        paths_goal.pop_front();
        paths_home.push_back(*step);
    }
    // Set before the check for obstacles, so that a fight at a gate already finds the new
    // direction. For the other kinds pre_path stays at the last step begun.
    if (Kind().facesAhead) pre_path = *step;
    if (IsHeldUp(*step)) return;
    pre_path = *step;
    PlayMoving(*step);
}

void BaseEnemy::TakeRoad(const std::vector<Path> &paths) {
    paths_goal.insert(paths_goal.end(), paths.begin(), paths.end());
}

bool BaseEnemy::MeetsGuard() {
    // The first call only warns the king and reports no guard, so the enemy walks on. Later calls
    // look for a guard within reach and keep the one found.
    if (isNotify) {
        if (!_guarder) _guarder = KingController::GetGuarder(Position(), guardReach);
        return bool(_guarder);
    }
    isNotify = true;
    // With six steps left the first two are skipped and four are passed on; with five it is three,
    // and with four or fewer it is all of them.
    const auto first = paths_goal.begin() + (paths_goal.size() > GuardedSteps ? 2 : 0);
    KingController::EnemyNotify(wave_id, path_id, {first, paths_goal.end()});
    return false;
}

// True means that something else has taken over, such as a fight or the way home, and DisplayGoal
// must not start the move. False lets the step go ahead.
bool BaseEnemy::IsHeldUp(const Path &step) {
    const EnemyKind &kind = Kind();
    const Ref<BaseBlock> block = AreasController::At(step.Cell());
    if (!block) {
        const Ref<BaseBlock> worker =
            kind.fightsWorkers ? PeoplesController::GetWorker(Position(), WorkerReach) : nullptr;
        if (!worker) return false;
        // Marks the worker before the fight's routine starts.
        ++worker->sign_num;
        Run(WaittingForFightingWorker(step, worker));
        return true;
    }
    if (block->type == BlockType::Gate) return MeetsGate(step, block);
    if (block->type == BlockType::CHARACTER) return MeetsTile(step, block);
    OnBarrier(block);
    if (kind.isCareless) OnBarrier(block);
    // The chance is drawn only if there is gold. A failed draw ends in false, and the enemy walks
    // on over the block.
    if (kind.ahead == EnemyKind::Ahead::GrabsGold && block->GetGold() && Random::Range(0, 100) < PerCentThatGrab)
        GrabGold(block);
    else if (kind.ahead == EnemyKind::Ahead::SmashesGoods && block->CheckGoods())
        Run(WaittingForFightingDestory(step, block));
    else return false;
    return true;
}

bool BaseEnemy::MeetsTile(const Path &step, const Ref<BaseBlock> &tile) {
    KillSelf(step, tile);
    return true;
}

bool BaseEnemy::MeetsGate(const Path &step, const Ref<BaseBlock> &land) {
    // The fight is with the gate's parent; without one the step is free.
    if (!land->parent) return false;
    Run(WaittingForFightingGate(land->parent, step));
    return true;
}

float BaseEnemy::Sway(DirectionType) const { return Random::Range(-Kind().sway, Kind().sway); }

void BaseEnemy::PlayMoving(const Path &step) {
    Vec3 end = step.Cell().Place();
    // The offset lies across the road: in y for steps to the side, in x for steps up or down.
    if (GaitOf(step.direction)) (IsSideways(step.direction) ? end.y : end.x) += Sway(step.direction);
    const float share = isFighting && Kind().hurries ? HurriedShare : 1;
    // _move_speed is a duration, so a larger one is slower. With 0.9 and a scale of 1, a step
    // takes 0.9 seconds, or about 0.3 when hurried.
    Tweens::Move(object, end, share * _move_speed / EmpUser::speed_scale_enemy).Ease(Ease::Linear).Done([this, step] {
        Arrive(step);
    });
}

void BaseEnemy::Arrive(const Path &step) {
    using enum EnemyKind::OnGoods;
    object->SetLocalScale({1, 1, 1});
    if (GaitOf(step.direction)) PlayWalk(step.direction);
    // Outside a defence the walk ends here, as no next step is asked for.
    if (!Arena::Current().isDefence) return;
    if (const Ref<KingController> king = KingController::Get(); king && step.Cell() == king->Cell()) {
        king->GetHurt(1, sub_type);
        // An enemy that reaches the king costs him 1, whatever its attack, and is then spent.
        return EnemysController::EnemysDeath(this);
    }
    const Ref<BaseBlock> block = CheckGoods(step, false);
    const EnemyKind::OnGoods wish = Kind().onGoods;
    // Nothing to take or smash, so the loop goes on with the next step of the road.
    if (wish == WalksOn || !block || !block->CheckGoods()) return DisplayGoal({}, {});
    if (wish == Smashes || (wish == SmashesOrRobs && Random::Range(0, 100) < PerCentThatSmash))
        Run(WaittingForFightingDestory(step, block));
    else TakeGoods(block);
}

void BaseEnemy::PlayWalk(DirectionType towards) {
    PlayAnimator(Facing::StatusOf(Facing::Action::Walk, towards), 1);
    if (sub_type == BlockPropType::AttackerVillager || sub_type == BlockPropType::AnimalDog) SortAmongCrowd(towards);
}

void BaseEnemy::SortAmongCrowd(DirectionType towards) {
    // A higher index gives a lower depth: index 3 gets 970. On the way up height counts too: at y
    // = -2, index 4 gets 20 + 600 - 20 = 600. Going down keeps the last depth.
    if (IsSideways(towards)) root->SetLocalPosition({0, 0, float(1000 - 10 * index)});
    else if (towards == DirectionType::Top)
        root->SetLocalPosition({0, 0, std::abs(Position().y) * 10 + float(600 - 5 * index)});
}

void BaseEnemy::PlayRunAnim(DirectionType towards) {
    // Needs one of the four straight directions, since the row is used without a check.
    const Gait *gait = GaitOf(towards);
    SetStatus(gait->running);
    Face(towards);
    PlayAnimatorTrigger(gait->runTrigger, 1);
}

// ---- Home

void BaseEnemy::TakeGoods(const Ref<BaseBlock> &block) {
    EnemysController::EnemysRemove(this);
    type = BlockType::EMPTY;
    // Read before the block is changed, because the tower check, the removal and the picture all
    // depend on it.
    const GoodType loot = block->GetGood();
    // Relies on the tower goods standing together in the enum, between these two values.
    const bool isTower = loot >= GoodType::WEAPON_CROSSBOW_TYPE1 && loot <= GoodType::WEAPON_CANNON_GOLD_TYPE3;
    if (isTower) DefenceWeapon::Delete(block->sub_type);
    const Ref<BlockPlant> plant = block->Get<BlockPlant>();
    if (plant && (loot == GoodType::CROP || loot == GoodType::FLOWER)) plant->SetCropStatus(CropStatus::FALLOW);
    else block->DestoryItem(loot);
    good->picture = IconResController::Goods(loot);
    PlayRobAnim(DirectionType::Left);
    DisplayHome();
}

void BaseEnemy::GrabGold(const Ref<BaseBlock> &block) {
    PlayRobAnim(DirectionType::Left);
    block->DestoryItem(GoodType::GOLD);
    // The block's cell is already on paths_home though it was not entered, so the first move goes
    // onto it.
    DisplayHome();
}

void BaseEnemy::DisplayHome() {
    if (paths_home.empty()) return Clean();
    const Path step = paths_home.back();
    paths_home.pop_back();
    Tweens::Move(object, step.Cell().Place(), SecondsPerStepHome).Ease(Ease::Linear).Done([this, step] {
        object->SetLocalScale({1, 1, 1});
        // The pose is set on arrival because a step tells how its cell was entered, and the next
        // move leaves the opposite way. A cell entered to the left is left with RobRight.
        PlayRobAnim(step.direction);
        DisplayHome();
    });
}

void BaseEnemy::PlayRobAnim(DirectionType towards) {
    const Gait *gait = GaitOf(towards);
    // Keeps a running clip from being triggered again at every cell of a straight stretch.
    if (!gait || status == gait->robbing) return;
    SetStatus(gait->robbing);
    if (IsSideways(towards)) {
        const bool mirrored = towards == DirectionType::Right;
        ScaleRoot(mirrored);
        // With a scale of 0.5 a mirrored load gets -2, 2, 2, so smaller bodies give it a larger
        // factor.
        good->object->SetLocalScale(Vec3{mirrored ? -1.f : 1.f, 1, 1} / scale);
    }
    PlayAnimatorTrigger(gait->robTrigger, 1);
}

}  // namespace Orvane::Game::Lumbrell::Defence
