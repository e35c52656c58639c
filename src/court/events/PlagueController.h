// An epidemic along a logistic curve. It has no cure, and nothing in play starts it.
#pragma once

#include "engine/fields.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class PlagueController : public LazySingleton<PlagueController> {
public:
    // The people when it began, and those who are infected by now.
    static inline float totalPopul = 0, NumOfInfectedPopul = 0;

    // Starts it, or starts it again.
    void PlagueBegin(int startTime = 0);
    // Works out how many of N people are infected at a time t, from I0 at the start; nearly all end the reign.
    void InfectionModel(float N, float t, float I0);
    // Opens the chart.
    void ShowPlagueDetailed();

    // The scale of a step in time, and the growth rate.
    float initialInfections = 1000, avgContactPeo = 3;
    float speed = 1;

    FIELDS(initialInfections, avgContactPeo, speed)
    METHODS(PlagueBegin, ShowPlagueDetailed)

private:
    // Takes a step every second.
    Routine Spread();

    Running spreading;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
