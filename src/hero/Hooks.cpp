// How the hero's mode answers the folders below it.
#include "data/ModeServices.h"
#include "data/purse/UnclaimedReward.h"
#include "foundation/ModeHooks.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/HeroUser.h"
#include "hero/data/HeroUserHelper.h"
#include "hero/ui/RunReport.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

// The hero's share of his health. Between battles he is whole, however the last one ended.
float HealthShare() { return PlayerController::Get() ? HeroUser::CurrentHp() / HeroUserHelper::GetHp() : 1; }

}  // namespace

AT_START(UnclaimedReward::AddPayer(RunReport::Payer, RunReport::PayUnclaimed));
FILL(ModeServices::heroHpShare, HealthShare);
FILL(ModeHooks::heroPosition, PlayerController::Position);

}  // namespace Orvane::Game::Lumbrell::Hero
