/*
 * Turns hunger and unrest into crowds that enter the hall through its hooks. Process checks for
 * famine at intervals and passes what HungryCrowd draws to AddMob, which either queues a delayed
 * crowd as an urgent task or hands it to SendCrowd. SendCrowd also sends out the guards, so each
 * crowd that enters this way is met according to how full the hall is.
 */
#include "empire/sim/LogicMobController.h"

#include <algorithm>

#include "data/modes/CourtTypes.h"
#include "data/purse/EmpResourceHelper.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "empire/CourtHooks.h"
#include "empire/records/CourtState.h"
#include "empire/records/HallEventQueue.h"
#include "empire/records/RecordTypes.h"
#include "empire/sim/LogicAgroProductivityController.h"
#include "empire/sim/LogicPopularFeelingController.h"
#include "engine/maths.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicMobController {

namespace {

constexpr int CheckTicks = 11;

// The size of the crowd that a hunger rate in per cent brings; 0 when it stays at home.
int HungryCrowd(float hunger) {
    const float draw = float(Random::Range(0, 100));
    if (hunger < 20) return hunger < draw ? Random::Range(1, 5) : 0;
    if (hunger < 30) return hunger > draw ? Random::Range(2, 8) : 0;
    // The chance doubles here: a hunger of 35 brings a crowd for draws below 70, while 25 in the
    // band before needs a draw below 25.
    if (hunger < 40) return 2 * hunger > draw ? Random::Range(3, 10) : 0;
    // From 90 % on nobody has the strength left to come.
    const int tens = int(hunger / 10);
    // From 40 % on a crowd is certain: 57 gives tens = 5 and so 5 to 14 people, as the upper bound
    // is left out.
    return tens < 9 ? Random::Range(tens, 3 * tens) : 0;
}

}  // namespace

void Process() {
    if (++Court().mobCheckTick < CheckTicks) return;
    Court().mobCheckTick = 0;
    const float hunger = LogicAgroProductivityController::GetHungerRate(false);
    if (hunger <= LogicAgroProductivityController::FamineRate) return;
    LogicPopularFeelingController::PPF(TaskType::Empty, -Random::Range(0.001f, 0.01f));
    HallEventQueue::Add(EventType::FoodCrisis);
    // The crowd may be 0, which SendCrowd drops; the feeling has fallen and the event is queued
    // all the same.
    AddMob(HungryCrowd(hunger), "饥荒产生的灾民", UrgentTaskType::MobHunger);
}

void AddMob(int num, const std::string &reason, UrgentTaskType urgentTaskType, int delay_second,
            const std::string &keys) {
    // Only a delayed crowd uses the keys. An empty one is never queued, whatever its delay.
    if (num > 0 && delay_second > 0) return HallUrgentTask::Add(urgentTaskType, num, reason, delay_second, keys);
    SendCrowd(num, reason, urgentTaskType, "发生叛乱");
}

void SendCrowd(int num, const std::string &reason, UrgentTaskType urgentTaskType, const std::string &title) {
    constexpr int Unannounced = 3, SpareGuards = 3, Largest = 100;
    if (num <= 0) return;
    if (num > Unannounced) dialogHooks.showWarning(title, "一波灾民涌来\n！！！");
    // Counts the crowd already in the hall, not the newcomers: with 10 inside, 13 guards go, or 8
    // if there are only 8.
    const int guards = std::min(ToInt(EmpResourceHelper::GuarderRealValue()), hallHooks.crowdInHall() + SpareGuards);
    EmpResourceUseHelper::SendingGuarder(float(guards));
    // The warning above goes by the full number, but of 250 people only 100 enter.
    const int people = std::min(num, Largest);
    const int hungry = urgentTaskType == UrgentTaskType::MobHunger ? people : 0;
    hallHooks.sendCrowd(reason, hungry, people - hungry, guards);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::LogicMobController
