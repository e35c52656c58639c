/*
 * Founds an empire by calling the record helpers directly. A reset comes first, then four starting
 * goods are read from the database and credited, and history and ministers are set up on that
 * fresh state. The steps that make it a running empire come last.
 */
#include "court/script/StagedEmpire.h"

#include "data/modes/HallThingAble.h"
#include "data/player/EmpUser.h"
#include "data/player/ProcessRecorder.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/Db.h"
#include "empire/records/EmpCity.h"
#include "empire/records/HallHistory.h"
#include "empire/records/HallPlace.h"
#include "empire/records/LoginHelper.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/GameController.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

std::vector<BlockOfficerType> StagedEmpire::AllOffices() {
    std::vector<BlockOfficerType> offices;
    for (const HallPlace &seat : HallPlace::GetPlaces()) offices.push_back(seat.officer_type);
    return offices;
}

void StagedEmpire::Found(const std::vector<BlockOfficerType> &ministers, bool isRunning) {
    // Keys of `HallThingAble`.
    constexpr int Land = 1, People = 5, Granary = 12, Treasury = 13;
    GameController::GameReset();
    AppConfig::progressValue = 0;
    // Each row goes both into the resources and into the power figures. A missing row makes
    // value() throw, and by then the reset has already run.
    for (const int pick : {Land, People, Granary, Treasury}) {
        const auto thing = Db().First<HallThingAble>("SELECT * FROM HallThingAble WHERE thing_id = ?", pick).value();
        EmpResourceHelper::AddThing(thing);
        EmpUser::PowerUpdate(thing.civil, thing.pow, thing.hon, thing.st, thing.biz, thing.ap);
    }
    HallHistory::Init();
    LoginHelper::OfficerEnroll(ministers);
    ProcessRecorder::Clean();
    // Without this early return the cities, the defence task and the start flag would be set too.
    if (!isRunning) return;
    EmpCity::Activation("已被侵占");
    TaskHelper::DefenceTaskStart("已被侵占");
    EmpUser::SetIsStart();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
