// What the people feel, which has no bounds, and the uprisings that follow when it is low.
#pragma once

#include <string>

#include "data/modes/CourtTypes.h"
#include "empire/records/HallMob.h"
#include "engine/object.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

// In the court's scene it watches the feeling; everything else works without one.
class LogicPopularFeelingController : public Component {
public:
    // Starts the watch.
    void FirstFrame() override;

    // Changes the feeling as an action does, or for `TaskType::Empty` by `ppfv`, and tells of it.
    static float PPF(TaskType taskType, float ppfv = 0);
    // The feeling.
    static float PPFValue();
    // Changes the feeling, saves it and tells of it.
    static void AddPPFValue(float value);
    // The feeling in words.
    static std::string Status();
    // Looks at the feeling once, and may send rioters.
    static void Watch();
    // Sends a crowd into the hall, now or after a delay.
    static void AddInsurgency(int num, const std::string &reason, MobType mobType, int delay_second = 0);
    // A random number below 100.
    static int RandCorrection();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
