/*
 * Forwards lines to the panel in the scene, if there is one, and stacks a cell for each. The list
 * of lines and the running height grow together in Append.
 */
#include "lucky/money/MoneyLogsController.h"

#include "foundation/util/CallIfThere.h"
#include "foundation/util/Utils.h"
#include "lucky/money/TableViewYear.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(MoneyLogsController, "Lucky.MoneyLogsController");

void MoneyLogsController::Close() { CallIfThere(Current(), &MoneyLogsController::OnClose); }

void MoneyLogsController::Push(const std::string &info) { CallIfThere(Current(), &MoneyLogsController::Append, info); }

void MoneyLogsController::SetInfos(const std::vector<std::string> &lines) {
    const Ref<MoneyLogsController> panel = Current();
    if (!panel) return;
    Utils::DestoryChilds(panel->rt_mianView->object);
    panel->infos.clear();
    // Without this the first new cell would start below the space of the destroyed ones.
    panel->totalHeight = 0;
    for (const std::string &line : lines) panel->Append(line);
}

void MoneyLogsController::Append(const std::string &info) {
    constexpr float Gap = 6;
    const Ref<TableViewYear> cell = Make<TableViewYear>("TableViewYear", rt_mianView->object);
    // Down is negative here. After a first cell of height 40, the total is 46 with the gap, and
    // the next cell goes to -46.
    cell->GetRect()->at = {0, -totalHeight};
    totalHeight += cell->Display(info) + Gap;
    rt_mianView->SetHeight(totalHeight);
    sr_scrollRect->StopMoving();
    sr_scrollRect->SetPlace({0, 0});
    emptyObj->SetActive(false);
    infos.push_back(info);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
