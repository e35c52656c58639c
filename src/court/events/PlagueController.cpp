/*
 * Recomputes the infected from the step count at each step, until 98% of the people have it and
 * the reign ends.
 */
#include "court/events/PlagueController.h"

#include <cmath>

#include "app/menus/Menus.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/sim/GameController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(PlagueController, "ZurezaDeru.PlagueController");

void PlagueController::PlagueBegin(int) {
    // Stops an earlier run, or two would write the same static figures.
    spreading.Stop();
    totalPopul = EmpResourceHelper::PopulValue();
    spreading = Run(Spread());
}

Routine PlagueController::Spread() {
    constexpr float FirstInfected = 100, Pace = 200;
    for (int step = 1;; ++step) {
        co_await 1;
        // With 1,000,000 people and the default fields, each step adds 0.2 to the time. The first
        // gives about 182 infected, and step 22 passes 98%.
        const float time = totalPopul > 0 ? float(step) * initialInfections / totalPopul * Pace : 0;
        InfectionModel(totalPopul, time, FirstInfected);
    }
}

void PlagueController::InfectionModel(float N, float t, float I0) {
    constexpr double FatalShare = 0.98;
    NumOfInfectedPopul = N > 0 ? N / (1 + (N / I0 - 1) * std::exp(-avgContactPeo * t)) : 0;
    if (FatalShare * N <= NumOfInfectedPopul) GameController::SetStatus(GameStatus::Gameover);
}

void PlagueController::ShowPlagueDetailed() { Menus::Do("PlagueInfoController"); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
