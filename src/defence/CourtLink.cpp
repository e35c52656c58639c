/*
 * Takes the player into a level's battle, tells which city is at stake, and leads back afterwards.
 * EnterLevel reports a missing level or word list before any scene is loaded.
 */
#include "defence/CourtLink.h"

#include "app/GameMaster.h"
#include "data/idioms/DefenceLevelIdiom.h"
#include "data/player/EmpUser.h"
#include "empire/army/DefenseLevel.h"
#include "engine/resources.h"
#include "foundation/ui/ToastEx.h"

namespace Orvane::Game::Lumbrell::Defence {

bool EnterLevel(int level) {
    // Set before the checks, because CurrentLevelData takes no argument; the choice stays when a
    // check fails.
    DefenseLevel::DefCurrentLevelId = level;
    if (!DefenseLevel::CurrentLevelData()) {
        ToastEx::Show("当前关卡数据错误！", 2);
        return false;
    }
    if (!DefenceLevelIdiom::GetLevelFirst(level)) {
        ToastEx::Show("当前关卡词典数据错误！", 2);
        return false;
    }
    return GameMaster::ToDefenceMain();
}

std::optional<ZurezaDeru::EmpCity> CityAtStake(int level) {
    const std::optional<ZurezaDeru::EmpCity> city = ZurezaDeru::EmpCity::GetNotActivatedCity();
    return city && city->lv == level ? city : std::nullopt;
}

void GoHome() {
    if (EmpUser::IsStart() && Resources::SceneExists("ZurezaDeruNew")) GameMaster::ToGoldHallNew();
    else GameMaster::ToLogin();
}

}  // namespace Orvane::Game::Lumbrell::Defence
