/*
 * Rebuilds one scrolled list at each choice of a tab; opening takes the same path with tab 0,
 * button sound included.
 */
#include "defence/ui/menus/MenuDialog.h"

#include "foundation/ui/AudioController.h"
#include "foundation/ui/Tabs.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(MenuDialog, "Defence.MenuDialog");

void MenuDialog::Show() {
    BaseDialogController::Show();
    OnSelectCategory(0);
}

void MenuDialog::OnSelectCategory(int tab) {
    SelectTab(btnImages, tab);
    // The old cells go first because AddCells appends; the scroll position is set once the new
    // ones are arranged.
    DestoryChilds(scroll->content->object);
    List(tab);
    ArrangeNow(scroll->content);
    scroll->SetPlace({0, 1});
    AudioController::PlayButton();
}

// Counts the cells in the list, so List must add them before it calls this.
void MenuDialog::ShowStockTip() {
    tip->text = scroll->content->object->ChildCount() > 0 ? "我获得的物品，每个都有独特的功能和价值！"
                                                          : "您还没有俘获一个士兵！";
}

}  // namespace Orvane::Game::Lumbrell::Defence
