// The wipe before a new empire. What the hero owns, the player's level, won levels and a few counters stay.
#include "data/modes/EmpHatchery.h"
#include "data/modes/EmpHerb.h"
#include "data/modes/HallThingAble.h"
#include "data/player/EmpUser.h"
#include "data/player/ProcessRecorder.h"
#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceHelper.h"
#include "data/purse/UnclaimedReward.h"
#include "empire/CourtHooks.h"
#include "empire/Db.h"
#include "empire/army/DefenceArmour.h"
#include "empire/army/DefenceBow.h"
#include "empire/army/DefenceGate.h"
#include "empire/army/DefencePeople.h"
#include "empire/army/DefencePropAbility.h"
#include "empire/army/DefenceSoldier.h"
#include "empire/army/DefenceSword.h"
#include "empire/army/DefenceWeapon.h"
#include "empire/army/DefenceWorker.h"
#include "empire/army/DefenseLevel.h"
#include "empire/army/EmpGuarder.h"
#include "empire/records/CourtState.h"
#include "empire/records/EmpCity.h"
#include "empire/records/HallBigThing.h"
#include "empire/records/HallDebit.h"
#include "empire/records/HallDebitHistory.h"
#include "empire/records/HallDisaster.h"
#include "empire/records/HallEventQueue.h"
#include "empire/records/HallFinance.h"
#include "empire/records/HallHistory.h"
#include "empire/records/HallMessage.h"
#include "empire/records/HallMob.h"
#include "empire/records/HallNote.h"
#include "empire/records/HallOfficer.h"
#include "empire/records/HallOfficerBag.h"
#include "empire/records/HallOfficerEmperorHelper.h"
#include "empire/records/HallOfficerHistory.h"
#include "empire/records/HallOfficerTask.h"
#include "empire/records/HallPlace.h"
#include "empire/records/HallReward.h"
#include "empire/records/HallTask.h"
#include "empire/records/HallTaskChallenge.h"
#include "empire/records/HallTaskMiner.h"
#include "empire/records/HallTaskOfficerAppoint.h"
#include "empire/records/HallTaskPolicy.h"
#include "empire/records/HallUrgentTask.h"
#include "empire/records/OfficerOrder.h"
#include "empire/records/ZurezaDeruRecord.h"
#include "empire/sim/GameController.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

// Resets the player and his purse, with the taxes collected and the army's arrears.
void ResetPurse() {
    EmpUser::Reset();
    EmpResourceHelper::Reset();
    UnclaimedReward::Reset();
    Db().Execute("UPDATE EmpResource SET tax = 0, buff = 0");
    EmpResource::Init();
    EmpHatchery::Reset();
    EmpHerb::Reset();
}

// Empties the hall and its papers; the new emperor is alive and sober.
void ResetHall() {
    HallPlace::Reset();
    HallOfficer::Reset();
    if (const OfficerRef emperor = HallOfficerEmperorHelper::GetOfficer()) emperor->drink = 0;
    HallOfficerEmperorHelper::SetStatus(EmperorStatus::Empty);
    HallOfficerHistory::Reset();
    HallOfficerBag::Reset();
    HallNote::Reset();
    HallMessage::Reset();
    HallDisaster::Reset();
    HallBigThing::Reset();
    HallHistory::Reset();
    ZurezaDeruRecord::Reset();
}

// Forgets ledger, debts, cities, prizes and all that was about to happen.
void ResetRealm() {
    HallFinance::Reset();
    HallDebit::Reset();
    HallDebitHistory::Reset();
    EmpCity::Reset();
    HallReward::Reset();
    HallUrgentTask::Reset();
    HallEventQueue::Reset();
    HallMob::Reset();
}

// Closes the task board and makes duties, policies and orders new.
void ResetTasks() {
    HallTask::Reset();
    HallOfficerTask::Reset();
    HallTaskPolicy::Reset();
    HallTaskChallenge::Reset();
    HallTaskMiner::Reset();
    HallTaskOfficerAppoint::Reset();
    HallTaskOfficerImpeach::Reset();
    HallTaskOfficerReward::Reset();
}

// Takes the defence's stocks and people away, and lets its levels give their powers again.
void ResetArmy() {
    DefenceArmour::Reset();
    DefenceBow::Reset();
    DefenceGate::GameOverReset();
    DefenceSword::Reset();
    DefenceWeapon::Reset();
    EmpGuarder::Reset();
    DefencePropAbility::Reset();
    DefenceSoldier::Reset();
    DefenceWorker::Reset();
    DefenseLevel::Restart();
}

}  // namespace

void GameController::GameReset() {
    try {
        Db().Together([] {
            RenewCourt();
            ResetPurse();
            ResetHall();
            ResetRealm();
            ResetTasks();
            ResetArmy();
            memorialHooks.reset();
            HallHistory::Init();
        });
    } catch (...) {
        // The tables are as they were, so what was read of them meanwhile is wrong.
        RenewCourt();
        EmpUser::GetData();
        EmpResource::Init();
        throw;
    }
    AppConfig::progressValue = 0;
    HallThingAble::isRuyi = false;
    ProcessRecorder::Clean();
    DefenceArtisan::Init();
    DefenceBuilder::Init();
    DefenceFarmer::Init();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
