/*
 * Makes people from the template paths held by the scene's instance, and keeps the list of those
 * at work. Making somebody does not enter him in the list; WorkerEntering does, and PeoplesDeath
 * takes him out. GetWorker searches that list only.
 */
#include "defence/board/people/PeoplesController.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(PeoplesController, "Defence.PeoplesController");

Ref<BaseBlock> PeoplesController::GetGuarder() { return instance ? Make<BaseBlock>(instance->guarderObj) : nullptr; }
Ref<BaseBlock> PeoplesController::GetFarmer() { return instance ? Make<BaseBlock>(instance->farmerObj) : nullptr; }
Ref<BaseBlock> PeoplesController::GetSoldier() { return instance ? Make<BaseBlock>(instance->soldierObj) : nullptr; }
Ref<BaseBlock> PeoplesController::GetArtisan() { return instance ? Make<BaseBlock>(instance->artisanObj) : nullptr; }
Ref<BaseBlock> PeoplesController::GetBuilder() { return instance ? Make<BaseBlock>(instance->builderObj) : nullptr; }
Ref<Object> PeoplesController::GetArtisanWorker() { return instance ? Instantiate(instance->uiArtisanObj) : nullptr; }
Ref<Object> PeoplesController::GetCarpenterWorker() {
    return instance ? Instantiate(instance->uiCarpenterObj) : nullptr;
}

void PeoplesController::WorkerEntering(const Ref<BaseBlock> &block) {
    // Nobody is checked for being listed already; the erase in PeoplesDeath removes all his
    // entries at once.
    if (instance) instance->listWorkings.push_back(block);
}

void PeoplesController::PeoplesDeath(const Ref<BaseBlock> &block) {
    if (!block) return;
    // Off the list before OnDeath runs, so that GetWorker cannot return him while he dies. OnDeath
    // runs even without an instance.
    if (instance) std::erase(instance->listWorkings, block);
    block->OnDeath();
}

Ref<BaseBlock> PeoplesController::GetWorker(Vec2 pos, float distince) {
    if (!instance) return {};
    // The order is that of entering, not of distance: within 3, an earlier worker at 2.9 wins over
    // a later one at 1.
    for (const Ref<BaseBlock> &worker : instance->listWorkings)
        if (worker && worker->sign_num <= 0 && Distance(worker->Position(), pos) <= distince) return worker;
    return {};
}

}  // namespace Orvane::Game::Lumbrell
