/*
 * Shows or hides the developers' tiles when the dialog is made, and turns the name given to
 * OnEnter into a menu action.
 */
#include "app/menus/MoreGamesController.h"

#include "app/menus/Menus.h"
#include "foundation/util/AppConstant.h"

namespace Orvane::Game::Lumbrell {

COMPONENT(MoreGamesController);

void MoreGamesController::Created() {
    Dialog::Created();
    for (const Ref<Object> &tile : developerObjs) tile->SetActive(AppConfig::IsDebug());
    if (!AppConfig::IsDebug()) return;
    // The developers' tiles begin one more row.
    const Ref<Grid> grid = content->Get<Grid>();
    // One cell and one gap: 100 and 10 would add 110.
    content->Parent()->GetRect()->size.y += grid->cell.y + grid->gap.y;
}

void MoreGamesController::OnEnter(const std::string &handler) {
    OnClose();
    Menus::Do(handler);
}

}  // namespace Orvane::Game::Lumbrell
