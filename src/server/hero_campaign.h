// What the endpoints of the hero's campaign and of his days share.
#pragma once

#include "hero/daily/HeroDayTask.h"
#include "hero/daily/HeroSevenDayTask.h"
#include "server/call.h"

namespace Orvane::Game::Lumbrell {

// The highest level that the caller has passed, or 0.
int BestHeroLevel(Call &call);
// By how much a claim is multiplied: 1, or a random 2 to 4 when its field watch_ad says so.
// That video is counted for the tasks.
int VideoFactor(Call &call);
// Today's tasks as the caller stands with them; refuses while they are locked.
Hero::DayTask DayTasksOf(Call &call);
// The tasks of the challenge, with its day counted from 1; refuses before it has begun and after its end.
Hero::HeroSevenDayTaskInfo ChallengeOf(Call &call);

}  // namespace Orvane::Game::Lumbrell
