/*
 * Lists the levels and keeps one of them chosen. Show fetches them, ShowLevels makes a cell for
 * each and passes the last open one to SelfActivate, which a click on a cell calls too. The choice
 * is left in lv, from which OnStart begins.
 */
#include "lucky/ui/levels/LevelInfoController.h"

#include "engine/format.h"
#include "foundation/util/Utils.h"
#include "lucky/rules/ParseHelper.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(LevelInfoController, "Lucky.LevelInfoController");

namespace {

// The highest level that was passed, or 0.
int Best(const std::vector<LuckyLevel> &levels) {
    int best = 0;
    for (const LuckyLevel &level : levels)
        if (level.status >= LuckyLevel::Passed) best = std::max(best, level.lv);
    return best;
}

}  // namespace

void LevelInfoController::Show() {
    LuckyDialog::Show();
    ShowLevels(LuckyLevel::GetLevels());
}

void LevelInfoController::ShowLevels(std::vector<LuckyLevel> levels) {
    const int best = Best(levels);
    levelGrid->Begin("", levels.size());
    Ref<ItemViewLevel> lastOpen;
    for (LuckyLevel &level : levels) {
        // Opens the level after the highest passed one, in this copy of the list only.
        if (level.lv == best + 1) level.status = LuckyLevel::Open;
        const auto cell = levelGrid->Add<ItemViewLevel>();
        cell->Display(level, best);
        if (level.status >= LuckyLevel::Open) lastOpen = cell;
    }
    if (!lastOpen) return;
    SelfActivate(lastOpen);
    // The new cells need their places before the list can scroll to one of them.
    ArrangeNow(list);
    list->ScrollTo(lastOpen->GetRect());
}

void LevelInfoController::SelfActivate(const Ref<ItemViewLevel> &cell) {
    if (chosen) chosen->PlayAnimator("stop", 1);
    chosen = cell;
    chosen->PlayAnimator("active", 1);
    lv = cell->level.lv;
    tx_selectedInfo->text = Format("已选择关卡:{0}", lv);
    // Display leaves a row as it is when a text has no tokens, so without this a level with an
    // empty note would keep the story of the one before.
    Utils::DestoryChilds(tf_contentLevelTarget);
    ParseHelper::Display(cell->level.note, tf_contentLevelTarget);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
