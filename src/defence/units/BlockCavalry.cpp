/*
 * Adapts the common attacker to a rider by overriding its pace, lane and fight. Once his guard
 * falls he takes the next in reach on the spot, and returns to the road only when there is none.
 * Riders share the isFighting flag, which they set on meeting a guard.
 */
#include "defence/units/BlockCavalry.h"

#include "defence/battle/KingController.h"
#include "defence/board/guides/Guide.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(BlockCavalry, "Defence.BlockCavalry");

namespace {
constexpr float Gallop = 0.5f, Trot = 1, Reach = 1.5f, Lane = 0.3f;
}

// The base sets a pace of 1 in its first frame, so the gallop has to come after it.
void BlockCavalry::FirstFrame() {
    BaseEnemy::FirstFrame();
    _move_speed = Gallop;
    guardReach = Reach;
}

void BlockCavalry::TakeRoad(const std::vector<Path> &paths) {
    offset_y = Random::Range(-Lane, Lane);
    offset_x = Random::Range(-Lane, Lane);
    BaseEnemy::TakeRoad(paths);
}

float BlockCavalry::Sway(DirectionType towards) const {
    return towards == DirectionType::Top || towards == DirectionType::Bottom ? offset_x : offset_y;
}

// Until the king has been warned, each check clears the shared flag; after that the rider trots
// and the flag is only ever raised here.
bool BlockCavalry::MeetsGuard() {
    if (isNotify) _move_speed = Trot;
    else isFighting = false;
    if (!BaseEnemy::MeetsGuard()) return false;
    isFighting = true;
    return true;
}

Routine BlockCavalry::WaittinForFightingGuarder(DirectionType towards) {
    PlayAnimator(GetPeopleStatusFromDirection(towards), 1);
    while (_guarder) {
        co_await Random::Range(0.1f, 0.2f);
        if (_guarder && !Guide::IsAnyShown()) {
            const float answer = _guarder->atk;
            StrikeGuard();
            GetHurt(answer, BlockPropType::PeopleGuarder);
            co_await Random::Range(0.2f, 0.3f);
        }
        if (!_guarder) _guarder = KingController::GetGuarder(Position(), guardReach);
    }
    DisplayGoal({}, {});
}

void BlockCavalry::OnSword() {
    if (!_guarder) _guarder = KingController::GetGuarder(Position(), guardReach);
    StrikeGuard();
}

}  // namespace Orvane::Game::Lumbrell::Defence
