/*
 * An artisan keeps a copy of his stored row, from which InitData derives his level and power.
 * FirstFrame finds him a cell of his own before he joins the workers, and Frame moves him on
 * whenever that cell becomes blocked. Changes of level go to the database first and then through
 * InitData, so both stay in step.
 */
#include "defence/board/people/BlockArtisan.h"

#include <algorithm>
#include <array>
#include <cstdlib>

#include "defence/board/AreasController.h"
#include "defence/board/Layers.h"
#include "defence/board/people/PeopleArtisanController.h"
#include "defence/board/people/PeoplesController.h"
#include "empire/Db.h"
#include "empire/army/DefencePeople.h"
#include "foundation/ui/Toast.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(BlockArtisan, "Defence.BlockArtisan");

namespace {

// Whether he would hide the chain, a gate, or the palace, which reaches over the cells beside its own as the camp does.
bool IsInTheWay(BoardCell cell) {
    using enum DirectionType;
    // Looks at a neighbouring cell, because a MAIN block covers more than the cell it is
    // registered on.
    const auto isMain = [cell](DirectionType side) {
        const Ref<BaseBlock> block = AreasController::At(cell.Towards(side));
        return block && block->type == BlockType::MAIN;
    };
    return !AreasController::IsBuildable(cell.x, cell.y) ||
           std::ranges::any_of(std::array{Top, Bottom, Left, Right}, isMain);
}

// Whether somebody works on a cell.
bool IsManned(BoardCell cell) { return bool(PeoplesController::GetWorker(cell.Place(), 0.5f)); }

// The free cell that is the fewest steps away.
BoardCell NearestFree(BoardCell from) {
    // Searches in growing diamonds: with 2 steps and right at -1, up is 1, which gives the cells
    // (x-1, y-1) and (x-1, y+1). The starting cell is not tried. Some free cell must exist, as
    // nothing else ends the search.
    for (int steps = 1;; ++steps)
        for (int right = -steps; right <= steps; ++right) {
            const int up = steps - std::abs(right);
            for (const BoardCell cell :
                 {BoardCell{from.x + right, from.y - up}, BoardCell{from.x + right, from.y + up}})
                if (AreasController::IsFree(cell.x, cell.y) && !IsInTheWay(cell) && !IsManned(cell)) return cell;
        }
}

}  // namespace

void BlockArtisan::FirstFrame() {
    BaseBlock::FirstFrame();
    sub_type = BlockPropType::PeopleArtisan;
    ScaleRoot();
    // Cell() is used just below, so it must be taken from the position first.
    TakeCellFromPosition();
    if (IsManned(Cell())) PutAt(NearestFree(Cell()), BlockDepth);
    PeoplesController::WorkerEntering(this);
}

void BlockArtisan::Frame() {
    if (IsInTheWay(Cell())) PutAt(NearestFree(Cell()), BlockDepth);
}

void BlockArtisan::InitData(const DefenceWorker &row) {
    worker = row;
    level = row.level;
    // At level 1 with a workload of 4 this is 2 / 4 = 0.5. A workload of zero gives no power
    // rather than a division by zero.
    power = row.workload > 0 ? float(level + 1) / row.workload : 0;
    PlayAnimator("working", 1);
}

void BlockArtisan::Reload() {
    // If the row is no longer stored, the copy in hand is kept.
    worker =
        Db().First<DefenceWorker>("SELECT * FROM DefenceWorker WHERE worker_id = ?", worker.worker_id).value_or(worker);
}

void BlockArtisan::OnPicked() { PeopleArtisanController::Get()->Show(this); }

int BlockArtisan::OnUpgrade() {
    if (level >= HighestLevel) {
        Toast::Show("已达到最高级！", 2);
        return level;
    }
    // The whole row is written back, so an old copy would undo what the clock of work stored
    // meanwhile.
    Reload();
    ++worker.level;
    DefenceWorker::OnUpdate(worker);
    InitData(worker);
    return level;
}

void BlockArtisan::Strike() {
    DefenceArtisan::Delete();
    Db().Delete(worker);
}

}  // namespace Orvane::Game::Lumbrell
