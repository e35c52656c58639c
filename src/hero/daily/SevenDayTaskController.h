// The dialog of the seven-day challenge: a tab for each day, its tasks, and the chests of the whole week.
#pragma once

#include "hero/campaign/Sheet.h"
#include "hero/daily/ChestStrip.h"
#include "hero/daily/Countdown.h"
#include "hero/daily/HeroSevenDayTask.h"
#include "hero/ui/CampaignHooks.h"

namespace Orvane::Game::Lumbrell::Hero {

class SevenDayTaskController : public Sheet<SevenDayTaskController> {
public:
    static constexpr std::string_view Template = "SevenDayTaskController";

    // Fetches the tasks and opens the dialog, or refreshes it. A refusal closes it.
    static void LoadData();
    // Opens with the tasks that were last fetched.
    void Show() override;
    // Shows those tasks, and fetches the chests.
    void Display();
    // Builds the tabs and the chosen day's list.
    void UpdateUI();
    // Chooses a day, if it has come.
    void OnClick(int day);
    // Tasks as the main screen's red point needs them.
    static TaskList Progress(const HeroSevenDayTaskInfo &info);

    static inline HeroSevenDayTaskInfo task_info;
    int active_value = 0, max_day = 1;
    Ref<Object> rt_main, buttonsView, endpoint;
    Ref<ChestStrip> rewardView;
    Ref<Countdown> tx_time;

    MORE_FIELDS(BaseHeroDialogController, rt_main, buttonsView, endpoint, rewardView, tx_time)

private:
    // Takes the server's tasks, and tells the red point.
    static void Take(const HeroSevenDayTaskInfo &info);
    // Builds the seven tabs.
    void DisplayTabs();
    // Fetches the chests.
    void GetRewards();
    // Claims a task whose button stands at a place.
    void Claim(const HeroSevenDayTask &task, Vec3 button);
    // Closes, and leads to where a task is done.
    void Go(SevenTaskType type);
    // Offers a chest that is due, and shows what one that is not holds.
    void OnChest(const ChestCell &chest);
};

}  // namespace Orvane::Game::Lumbrell::Hero
