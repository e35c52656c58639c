// Gives the bodyguards their turns to talk, one at a time.
#pragma once

#include <vector>

#include "court/hall/actors/BaseOfficerBlock.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class TalkingController : public SceneSingleton<TalkingController> {
public:
    // Begins to hand out turns.
    void FirstFrame() override { Run(CheckBodyguard()); }
    // Ends the turn.
    static void TalkerBodyguardClean();
    // Lets every minister who isn't reporting spread rumours, for ever.
    Routine CheckOfficers();

    // Whose turn it is.
    Ref<BaseOfficerBlock> talker_bodyguard;

private:
    // Gives a free turn to the next bodyguard, for ever.
    Routine CheckBodyguard();

    // Those who have not had a turn in this round.
    std::vector<Ref<BaseOfficerBlock>> officerBodyguarders;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
