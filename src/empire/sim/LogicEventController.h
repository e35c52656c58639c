// The timer that turns queued events into memorials, which the intelligence officer brings.
#pragma once

#include "empire/records/HallDebitHistory.h"
#include "empire/records/HallEventQueue.h"
#include "engine/object.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// In the court's scene it polls the queue from the start, whatever the status.
class LogicEventController : public Component {
public:
    // With fewer soldiers than this, the fall of a city is reported whenever nothing else is due.
    static constexpr float SafeArmy = 3000;
    static constexpr int PollSeconds = 2, IdleSeconds = 20;

    // Starts the timer.
    void FirstFrame() override { Run(TimingProcess()); }

    // Raises the earliest event that is due, and gives the seconds until the next poll.
    static int Poll();
    // Queues the siege that opens a new empire.
    static void InitEvent();
    // Lets a lender ask for his money.
    static void DebtPaymentComeOn(const HallDebitHistory &history);
    // Reports a famine, whose victims come to the hall while it goes on.
    static void FoodCrisis();
    // Reports a raid.
    static void DefencePlunder();
    // Reports a siege.
    static void SiegeDefence();
    // Reports the demand for a city, unless it is held by now.
    static void ForcedCedeTerritory(const HallEventQueue &row);
    // Reports the fall of the city under attack.
    static void WarFallen();
    // Counts a threat of siege, and reports the first.
    static void WarAggress();
    // Reports a plague.
    static void Normal();

private:
    // Polls for as long as the scene lives.
    static Routine TimingProcess();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
