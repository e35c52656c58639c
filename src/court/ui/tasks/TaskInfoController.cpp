/*
 * Lists the open tasks and keeps the list current. Show selects the first tab, and each choice of
 * a tab reads the rows afresh. `cards` holds what was last listed; a timer compares it with newly
 * built cards and lists again only on a difference, which spares the cells a rebuild twice a
 * second.
 */
#include "court/ui/tasks/TaskInfoController.h"

#include <algorithm>
#include <optional>
#include <string_view>

#include "court/ui/desk/TaxController.h"
#include "court/ui/tasks/ItemViewTask.h"
#include "empire/records/HallTask.h"
#include "foundation/ui/Tabs.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(TaskInfoController, "ZurezaDeru.TaskInfoController");

namespace {

// The cards of the open rows, the latest first.
std::vector<TaskCard> OpenCards() {
    std::vector<HallTask> rows = HallTask::GetTasksSeq();
    // Highest `seq` first; rows with equal numbers keep the order in which they were read.
    std::ranges::stable_sort(rows, std::greater(), &HallTask::seq);
    std::vector<TaskCard> cards;
    // Rows without a card are left out, so there may be fewer cards than rows.
    for (const HallTask &row : rows)
        if (const std::optional<TaskCard> card = TaskCard::Of(row)) cards.push_back(*card);
    return cards;
}

}  // namespace

void TaskInfoController::Show() {
    BaseDialogController::Show();
    OnTab(0);
}

void TaskInfoController::FirstFrame() {
    constexpr float Interval = 0.5f;
    BaseDialogController::FirstFrame();
    Every(Interval, Interval, [this] { Watch(); });
}

void TaskInfoController::OnTab(int index) {
    constexpr std::string_view Titles[] = {"全部任务", "团队建设", "成就任务"};
    constexpr int Achievements = 2;
    // Any index but 0 or 1, such as 5 or -1, becomes 2, which keeps the title lookup in range.
    const int tab = index == 0 || index == 1 ? index : Achievements;
    SelectTab(tabs, tab);
    tx_title->text = Titles[tab];
    im_contentBackground->colour = tab == Achievements ? cr_contentSelected : cr_contentDefault;
    GetData();
}

void TaskInfoController::OnTaxinfo() {
    OnClose();
    TaxController::Get()->Show();
}

void TaskInfoController::GetData() {
    cards = OpenCards();
    contentMain->Show<ItemViewTask>(cards);
}

void TaskInfoController::Watch() {
    const auto isSame = [](const TaskCard &a, const TaskCard &b) {
        // Only name and running state count, so a change in detail or reward alone does not renew
        // the list.
        return a.name == b.name && a.isRunning == b.isRunning;
    };
    if (!std::ranges::equal(cards, OpenCards(), isSame)) GetData();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
