/*
 * Brings stored artisans back to the board and turns their working time into arrows. FirstFrame
 * places them before it starts the clock, which ticks every 3 seconds. Progress lives in the
 * stored row as a running total, and the arrows of a tick are the difference between two totals.
 */
#include "defence/board/people/WorkerController.h"

#include <algorithm>

#include "data/purse/EmpResourceAddHelper.h"
#include "defence/board/Layers.h"
#include "defence/board/people/BlockArtisan.h"
#include "defence/board/people/PeoplesController.h"
#include "empire/Db.h"
#include "empire/army/DefenceBow.h"
#include "empire/army/DefencePeople.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(WorkerController, "Defence.WorkerController");

namespace {

constexpr int TickSeconds = 3;

// Whether the artisan of a row is in the scene.
bool IsOnBoard(const DefenceWorker &row) {
    // Compares worker_id and not the cell, and looks at root objects only.
    return std::ranges::any_of(Roots(), [&](const Ref<Object> &root) {
        const Ref<BlockArtisan> artisan = root->Get<BlockArtisan>();
        return artisan && artisan->worker.worker_id == row.worker_id;
    });
}

// The arrows that an artisan has made in all his time.
int ArrowsMade(const DefenceWorker &row) {
    // Without a workload there is nothing to divide by, so the answer is 0.
    return row.workload > 0 ? ToInt(float(row.working_time) / row.workload) : 0;
}

// Puts the artisan of a row on his cell.
void Place(const DefenceWorker &row) {
    const Ref<BlockArtisan> artisan = PeoplesController::GetArtisan()->Get<BlockArtisan>();
    artisan->PutAt({row.x, row.y}, BlockDepth);
    artisan->InitData(row);
}

}  // namespace

void WorkerController::FirstFrame() {
    Init();
    Every(TickSeconds, TickSeconds, CheckWorking);
}

void WorkerController::Init() {
    // Every artisan row is counted again below, including those already on the board, so a second
    // Init does not count them twice.
    DefenceArtisan::used = 0;
    for (const DefenceWorker &row : DefenceWorker::GetWorkers()) {
        if (row.type != BlockPropType::PeopleArtisan) continue;
        if (!IsOnBoard(row)) Place(row);
        DefenceArtisan::Deploy();
    }
}

void WorkerController::ArtisanWorking(int x, int y) {
    DefenceWorker row;
    row.type = BlockPropType::PeopleArtisan;
    row.product_type = BlockPropType::BowGood;
    row.x = x;
    row.y = y;
    row.working_at = ToInt(WallClock::Now());
    // Copied into the row, so that ArrowsMade needs no look at the bow. With no such bow, value()
    // throws before anything is stored.
    row.workload = DefenceBow::GetBow(row.product_type).value().workload;
    // Stored before Place, so the artisan is set up from a row that is already in the table.
    Db().Insert(row);
    Place(row);
    DefenceArtisan::Deploy();
}

void WorkerController::CheckWorking() {
    int arrows = 0;
    for (DefenceWorker &row : DefenceWorker::GetWorkers()) {
        // Taken before the time moves on. At level 1 a tick adds 2 * 3 = 6, so with a workload of
        // 3 a total going from 12 to 18 means 6 - 4 = 2 new arrows. Part of an arrow is not lost,
        // as it stays in the total.
        const int before = ArrowsMade(row);
        row.working_time += (row.level + 1) * TickSeconds;
        DefenceWorker::OnUpdate(row);
        arrows += ArrowsMade(row) - before;
    }
    EmpResourceAddHelper::AddItem(BlockPropType::WeaponArrow, float(arrows));
}

}  // namespace Orvane::Game::Lumbrell
