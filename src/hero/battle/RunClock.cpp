/*
 * Adds up the run's time in physics steps and calls the boss when the level's duration is reached.
 */
#include "hero/battle/RunClock.h"

#include "engine/time.h"
#include "hero/battle/GameController.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroUser.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(RunClock, "Hero.RunClock");

void RunClock::PhysicsStep() {
    if (!BattleStatus::IsRunning()) return;
    HeroUser::AddTime(Time::Delta());
    const float duration = HeroLevel::Time();
    // A duration of 0 or less brings no boss. Once IsFinished is set, later steps end here.
    if (HeroUser::IsFinished || duration <= 0 || HeroUser::Time() < duration) return;
    HeroUser::IsFinished = true;
    GameController::SetStatus(GameStatus::BossAppear);
}

}  // namespace Orvane::Game::Lumbrell::Hero
