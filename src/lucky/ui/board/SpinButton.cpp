/*
 * Refreshes the level info when the clip ends and, if a name text is set, writes the coming age: a
 * SpinCount of 4 shows 5.
 */
#include "lucky/ui/board/SpinButton.h"

#include "engine/format.h"
#include "lucky/board/BoardView.h"
#include "lucky/records/LuckyLevelHelper.h"

namespace Orvane::Game::Lumbrell::Lucky {

COMPONENT_NAMED(SpinButton, "Lucky.SpinButton");

void SpinButton::OnPlayFinished() {
    boardView->LevelInfo();
    if (tx_Name) tx_Name->text = Format("下一年({0}岁)", LuckyLevelHelper::SpinCount + 1);
}

}  // namespace Orvane::Game::Lumbrell::Lucky
