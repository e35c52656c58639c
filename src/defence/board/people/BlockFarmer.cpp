/*
 * Work is an endless round: clear the cell, wait, plant, then walk to the cell that NextCell
 * picks. NextCell also turns him round, so `direction` carries his heading from one step to the
 * next. His level divides both waits and is handed to his crops, which ripen faster for it.
 * Farmers for show leave FirstFrame before joining the workers and never start the round.
 */
#include "defence/board/people/BlockFarmer.h"

#include "defence/board/AreasController.h"
#include "defence/board/BoardMode.h"
#include "defence/board/Facing.h"
#include "defence/board/land/LandsResourcesController.h"
#include "defence/board/people/PeopleFarmerController.h"
#include "defence/board/people/PeoplesController.h"
#include "empire/army/DefencePeople.h"
#include "engine/time.h"
#include "engine/tween.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(BlockFarmer, "Defence.BlockFarmer");

namespace {
// At level 1.
constexpr float PlantSeconds = 3, StepSeconds = 2;
}  // namespace

void BlockFarmer::FirstFrame() {
    BaseBlock::FirstFrame();
    // Set before PlayAnimator, which multiplies the speed by the level.
    level = 1;
    sub_type = BlockPropType::PeopleFarmer;
    direction = DirectionType::Right;
    PlayAnimator("planting", Random::Range(0.5f, 3.f));
    ScaleRoot();
    TakeCellFromPosition();
    if (isMap || type == BlockType::EMPTY) return;
    PeoplesController::WorkerEntering(this);
    StartPlanting();
}

void BlockFarmer::StartPlanting() {
    TakeCellFromPosition();
    Run(Work());
}

Routine BlockFarmer::Work() {
    for (;;) {
        if (ClearGround()) {
            PlayAnimator("planting", 1);
            // Level 2 plants in 1.5 seconds and level 3 in 1. An upgrade during a wait counts from
            // the next one.
            co_await (PlantSeconds / float(level));
            Plant();
        }
        // NextCell may change the direction, so it must come before the pose and the mirroring are
        // chosen.
        const BoardCell next = NextCell();
        const float seconds = StepSeconds / float(level);
        status = Facing::StatusOf(Facing::Action::Walk, direction);
        ScaleRoot(direction == DirectionType::Left);
        PlayAnimator("walking", 1);
        Tweens::Move(object, next.Place(), seconds).Ease(Ease::Linear);
        co_await seconds;
        // Ends the movement before PutAt sets him exactly on the cell, where the next round reads
        // x and y.
        Tweens::Kill(Ref(object));
        PutAt(next);
    }
}

bool BlockFarmer::ClearGround() {
    if (AreasController::IsCharactersOrEplorer(x, y)) return false;
    const Ref<BaseBlock> block = AreasController::At(Cell());
    // A cell without a block needs no clearing.
    if (!block) return true;
    const bool isBare = block->sub_type == BlockPropType::Empty;
    const bool isIdleLand = block->type == BlockType::Land && (isBare || block->sub_type == BlockPropType::PlantGrass);
    // Idle land is bare or grassy; a crop only counts once it is fallow, which marks it Empty.
    if (!isIdleLand && !(block->type == BlockType::Crop && isBare)) return false;
    AreasController::Pull(block, true);
    return true;
}

void BlockFarmer::Plant() {
    // The chain may have opened this cell while he worked.
    if (AreasController::IsCharactersOrEplorer(x, y)) return;
    const Ref<BlockCrop> crop = LandsResourcesController::GetBlockCrop();
    // Type and level decide how long the crop's stages last, so they are set before it is settled.
    crop->cropType = CropType::FARMER;
    crop->level = level;
    AreasController::Settle(crop, Cell());
}

BoardCell BlockFarmer::NextCell() {
    const bool goesLeft = direction == DirectionType::Left;
    const BoardCell ahead = Cell().Towards(direction);
    // With LEFT at 0 he turns before 2 and gets as far as 3; with RIGHT at 10 he turns before 9
    // and gets as far as 8.
    const bool atEdge = goesLeft ? ahead.x <= AreasController::LEFT() + 2 : ahead.x > AreasController::RIGHT() - 2;
    if (!atEdge && !AreasController::IsCharactersOrEplorer(ahead.x, ahead.y)) return ahead;
    direction = goesLeft ? DirectionType::Right : DirectionType::Left;
    // Gives -1, 0 or 1. With 0 he walks back along his row, otherwise he moves to the row beside
    // it in the same column.
    const int rows = multiRow ? Random::Range(-1, 2) : 0;
    return rows ? BoardCell{x, y + rows} : Cell().Towards(direction);
}

void BlockFarmer::OnPicked() { PeopleFarmerController::Get()->Show(this); }

int BlockFarmer::OnUpgrade() {
    level = std::min(level + 1, HighestLevel);
    return level;
}

void BlockFarmer::Strike() {
    // GetHurt calls this before PeoplesDeath, so the hook still gets the farmer himself.
    boardHooks.farmerDied(this);
    DefenceFarmer::Delete();
}

}  // namespace Orvane::Game::Lumbrell
