// The dialog of the daily tasks, with the chests that their points open.
#pragma once

#include "hero/campaign/Sheet.h"
#include "hero/daily/ChestStrip.h"
#include "hero/daily/Countdown.h"
#include "hero/daily/HeroDayTask.h"
#include "hero/ui/CampaignHooks.h"

namespace Orvane::Game::Lumbrell::Hero {

class DayTaskController : public Sheet<DayTaskController> {
public:
    static constexpr std::string_view Template = "DayTaskController";

    // Opens and fetches.
    void Show() override;
    // Fetches the tasks and the chests, which may come in either order.
    void GetData();
    // Fetches the tasks alone, behind the overlay or quietly.
    void GetTasks(bool isQuiet);
    // Shows tasks, and the chests by their points.
    void Display(const DayTask::Tasks &list);
    // Tasks as the main screen's red point needs them.
    static TaskList Progress(const DayTask::Tasks &list);

    int active_value = 0;
    Ref<Object> obj_content, endpoint;
    Ref<ChestStrip> rewardTable;
    Ref<Countdown> tx_time;

    MORE_FIELDS(BaseHeroDialogController, obj_content, endpoint, rewardTable, tx_time)

private:
    // Fetches the chests.
    void GetRewards();
    // Claims a task whose button stands at a place.
    void Claim(const HeroDayTask &task, Vec3 button);
    // Leads to where a task is done.
    void Go(DayTaskType type);
    // Offers a chest that is due, and shows what one that is not holds.
    void OnChest(const ChestCell &chest);
};

}  // namespace Orvane::Game::Lumbrell::Hero
