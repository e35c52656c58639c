// How the sign-in and the tasks answer the main screen.
#include "data/player/EmpUser.h"
#include "foundation/util/CallIfThere.h"
#include "hero/campaign/BagHooks.h"
#include "hero/daily/DailyAttendanceController.h"
#include "hero/daily/DayTaskController.h"
#include "hero/daily/SevenDayTaskController.h"
#include "hero/daily/SevenTipController.h"
#include "hero/ui/CampaignHooks.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

using TakeTasks = std::function<void(const TaskList &)>;

// Fetches the challenge for its red point.
void FetchSevenDayTasks(TakeTasks take) {
    HeroSevenDayTaskInfo::GetHeroSevenDayTask(
        [take](const HeroSevenDayTaskInfo &info) { take(SevenDayTaskController::Progress(info)); });
}

// Fetches the daily tasks for their red point.
void FetchDayTasks(TakeTasks take) {
    DayTask::GetTaskModel([take](const DayTask::Tasks &list) { take(DayTaskController::Progress(list)); }, true);
}

}  // namespace

// Without a session the pre-loader comes first, and enters the screen again.
FILL(CampaignHooks::isSignedToday, [] { return HeroDaySignHelper::IsTodayfirstLogin() || !EmpUser::IsRegistered(); });
FILL(CampaignHooks::setSignedToday, [] { HeroDaySignHelper::SetIsTodayfirstLogin(true); });
FILL(CampaignHooks::openSignIn, DailyAttendanceController::OnGetSign);
FILL(CampaignHooks::getSignReward,
     [] { HeroReward::GetSignReward(HeroEquipmentSourceType::DailySign, [](const HeroRewards &) {}); });
FILL(CampaignHooks::showSevenDayTasks, SevenDayTaskController::LoadData);
FILL(CampaignHooks::showDayTasks, [] { DayTaskController::Get()->Show(); });
FILL(CampaignHooks::showUnlockTip, [](int type) { SevenTipController::Get()->Show(type); });
FILL(CampaignHooks::fetchSevenDayTasks, FetchSevenDayTasks);
FILL(CampaignHooks::fetchDayTasks, FetchDayTasks);
FILL(BagHooks::boxOpened, [] { CallIfThere(DayTaskController::Current(), &DayTaskController::GetTasks, true); });

}  // namespace Orvane::Game::Lumbrell::Hero
