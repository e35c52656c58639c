// The queue of reporters: who is sent into the aisle each month, and who speaks next.
#pragma once

#include <deque>

#include "court/hall/actors/BaseOfficerBlock.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// Without a hall its lists take nobody.
class OfficersReportController : public SceneSingleton<OfficersReportController> {
public:
    using Actor = Ref<BaseOfficerBlock>;

    // Begins to poll both lists.
    void FirstFrame() override;
    // Registers somebody who may report.
    static void AddOfficer(const Actor &actor);
    // Lets a seated officer wait for his month.
    static void AddIdler(const Actor &actor);
    // Takes him off that list.
    static void RemoveIdler(const Actor &actor);
    // Lets somebody in the aisle wait for his turn.
    static void AddReporterQueue(const Actor &actor);
    // Frees the court, whoever says so.
    static void OnReportingFinsihed(const Actor &actor);
    // Strikes an actor off all lists.
    static void Clean(const Actor &actor);
    // Counts those who wait in the aisle, and the officers on their way there.
    static int GetOfficerNum();
    // Counts the officers that were ever sent.
    static int _OfficerNum() { return instance ? prepare_report_num : 0; }

    // Who has the court.
    Actor current_reporter;

private:
    // Sends the first idle officer if he is due, or drops him if he never will be.
    void CheckIdler();
    // Gives a free court to the first in the aisle.
    void CheckReporter();

    std::deque<Actor> listOfficers, listIdler, listReporter;
    static inline int prepare_report_num = 0;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
