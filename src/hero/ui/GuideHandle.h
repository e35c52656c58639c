// Which of the guide's five steps the player has done; kept for good among the small stored values.
#pragma once

#include <string>

#include "foundation/util/PlayerPrefsUtils.h"

namespace Orvane::Game::Lumbrell::Hero {

struct GuideHandle {
    enum Step { isGuide1 = 1, isGuide2, isGuide3, isGuide4, isGuide5 };

    // Whether a step is done.
    static bool IsDone(int step) { return PlayerPrefsUtils::GetBool(Key(step), false); }
    // Marks a step as done.
    static void SetDone(int step) { PlayerPrefsUtils::SetBool(Key(step), true); }

    // The first step that is not done; one beyond the last when all are.
    static int NextStep() {
        int step = isGuide1;
        while (step <= isGuide5 && IsDone(step)) ++step;
        return step;
    }

private:
    // The name under which a step is stored.
    static std::string Key(int step) { return "isGuide" + std::to_string(step); }
};

}  // namespace Orvane::Game::Lumbrell::Hero
