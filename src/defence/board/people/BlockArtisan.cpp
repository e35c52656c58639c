#include "defence/board/people/BlockArtisan.h"

#include "defence/board/people/PeopleArtisanController.h"
#include "defence/board/people/PeoplesController.h"
#include "empire/Db.h"
#include "empire/army/DefencePeople.h"
#include "foundation/ui/Toast.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(BlockArtisan, "Defence.BlockArtisan");

void BlockArtisan::FirstFrame() {
    BaseBlock::FirstFrame();
    sub_type = BlockPropType::PeopleArtisan;
    ScaleRoot();
    TakeCellFromPosition();
    PeoplesController::WorkerEntering(this);
}

void BlockArtisan::InitData(const DefenceWorker &row) {
    worker = row;
    level = row.level;
    power = row.workload > 0 ? float(level + 1) / row.workload : 0;
    PlayAnimator("working", 1);
}

void BlockArtisan::Reload() {
    worker =
        Db().First<DefenceWorker>("SELECT * FROM DefenceWorker WHERE worker_id = ?", worker.worker_id).value_or(worker);
}

void BlockArtisan::OnPicked() { PeopleArtisanController::Get()->Show(this); }

int BlockArtisan::OnUpgrade() {
    if (level >= HighestLevel) {
        Toast::Show("已达到最高级！", 2);
        return level;
    }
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
