/*
 * Adds to the worker's page what the artisan makes, at what rate, and how far he is in his cycle.
 * Display reloads his row before reading it, since WorkerController advances the work on its own
 * clock.
 */
#include "defence/board/people/PeopleArtisanController.h"

#include "defence/board/people/BlockArtisan.h"
#include "empire/army/DefenceBow.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(PeopleArtisanController, "Defence.PeopleArtisanController");

void PeopleArtisanController::Display() {
    PeopleDialog::Display();
    const Ref<BlockArtisan> artisan = person->Get<BlockArtisan>();
    artisan->Reload();
    const DefenceWorker &worker = artisan->worker;
    if (const auto bow = DefenceBow::GetBow(worker.product_type)) {
        // Grades count from BowNormal as 0, so grade 2 shows the third numeral and sp_arrow3.
        const int grade = int(worker.product_type) - int(BlockPropType::BowNormal);
        // Arrows per second. At level 1 with a workload of 20 it is 2 / 20 = 0.1, shown as 6 a
        // minute.
        artisan->power = float(artisan->level + 1) / bow->workload;
        product_info->text =
            Format("正在制造{0}级箭,产出{1}支/分", Utf8::Cut("一二三四五六", grade, 1), artisan->power * 60);
        im_gate->picture = Format("sp_arrow{0}", grade + 1);
    }
    for (const Ref<Image> &arrow : arrows) arrow->picture = im_gate->picture;
    // Nothing starts a new cycle in the row, so its time is that of all cycles.
    const int cycle = std::max(worker.tact_time, 1);
    // With a cycle of 60 and a working time of 150, 30 are left over, which is half.
    const float share = float(worker.working_time % cycle) / float(cycle);
    progress->SetSilently(share);
    progress_value->text = Format("{0:N2}/%", share * 100);
}

}  // namespace Orvane::Game::Lumbrell
