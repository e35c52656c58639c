/*
 * Keeps a builder at work along his row until he dies. Work builds if the cell allows it, moves
 * him one cell on, turning at a border, and starts itself again when the move is over. His level
 * divides the time of both and passes to the barriers he leaves.
 */
#include "defence/units/BlockBuilder.h"

#include "defence/battle/CampMapsController.h"
#include "defence/battle/KingController.h"
#include "defence/board/AreasController.h"
#include "defence/board/land/BlockNail.h"
#include "defence/board/land/LandsResourcesController.h"
#include "defence/board/people/PeoplesController.h"
#include "empire/army/DefencePeople.h"
#include "empire/army/Families.h"
#include "engine/time.h"
#include "engine/tween.h"
#include "foundation/assets/DeathEffectController.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(BlockBuilder, "Defence.BlockBuilder");

namespace {
// Both are for level 1; at level 3 he builds in 1 second and crosses a cell in about 0.67.
constexpr float SecondsToBuild = 3, SecondsPerCell = 2;
// How far from the king he goes on a side without a camp.
constexpr int Roaming = 8;
}  // namespace

void BlockBuilder::FirstFrame() {
    BaseBlock::FirstFrame();
    level = 1;
    sub_type = BlockPropType::PeopleBuilder;
    direction = DirectionType::Right;
    ScaleRoot();
    TakeCellFromPosition();
    PeoplesController::WorkerEntering(this);
    Run(Work());
}

// A wait or move already under way keeps its old length; the new level counts from the next one.
int BlockBuilder::OnUpgrade() {
    level = std::min(level + 1, HighestLevel);
    return level;
}

bool BlockBuilder::GetHurt(float value, BlockPropType) {
    if (IsDestroyed()) return true;
    if (!DiesOf(value)) return false;
    DeathEffectController::Display(object);
    DefenceBuilder::Delete(1);
    PeoplesController::PeoplesDeath(this);
    return true;
}

Routine BlockBuilder::Work() {
    if (CanBuild()) {
        Play("building");
        co_await (SecondsToBuild / float(level));
        // A tower or a tile may have come meanwhile.
        if (CanBuild()) Build();
        // Build may have hurt him fatally on a foreign barrier, and a dead builder must not set
        // off again.
        if (IsDestroyed()) co_return;
    }
    Play("walking");
    TakePose(Facing::Action::Walk, IsAtEnd() ? Facing::Opposite(direction) : direction);
    const BoardCell next = Cell().Towards(direction);
    Tweens::Move(object, next.Place(), SecondsPerCell / float(level)).Ease(Ease::Linear).Done([this, next] {
        PutAt(next);
        Run(Work());
    });
}

// An empty cell passes if the board calls it buildable; a tower always bars it.
bool BlockBuilder::CanBuild() const {
    const Ref<BaseBlock> block = AreasController::At(Cell());
    return AreasController::IsBuildable(x, y) && !(block && Families::Towers.Has(block->sub_type));
}

void BlockBuilder::Build() {
    const Ref<BaseBlock> block = AreasController::At(Cell());
    if (block && block->sub_type == BlockPropType::WeaponBarrier) {
        GetHurt(Random::Range(0.1f, 0.3f), BlockPropType::Empty);
        return;
    }
    AreasController::Pull(block, true);
    const Ref<BlockNail> nail = LandsResourcesController::GetBlockNail();
    nail->level = level;
    AreasController::Settle(nail, Cell());
}

// The left bound is itself out of bounds, the right one is not. With the king at 10 and no camps
// he turns before 2 on the left and before 19 on the right, so he covers 3 to 18. A cell held by a
// character turns him sooner.
bool BlockBuilder::IsAtEnd() const {
    const BoardCell next = Cell().Towards(direction);
    if (AreasController::IsCharactersOrEplorer(next.x, next.y)) return true;
    if (direction == DirectionType::Left)
        return next.x <= CampMapsController::LEFT().value_or(KingController::X() - Roaming);
    return next.x > CampMapsController::RIGHT().value_or(KingController::X() + Roaming);
}

void BlockBuilder::Play(std::string_view trigger) {
    animator->speed = float(level);
    animator->Fire(trigger);
}

}  // namespace Orvane::Game::Lumbrell::Defence
