/*
 * Gives cells their shared kind, icon and name, and a purchase paid from the battle's purse.
 */
#include "defence/ui/menus/MenuItemView.h"

#include "empire/army/DefenseLevel.h"
#include "foundation/assets/IconResController.h"
#include "foundation/ui/ToastEx.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(MenuItemView, "Defence.MenuItemView");

void MenuItemView::OnUpgrade() {
    // A price equal to the purse is accepted; only a higher one is refused.
    if (_price > double(DefenseLevel::Gold())) return ToastEx::Show("当前余额不足！", 2);
    DefenseLevel::UseGold(float(_price));
}

void MenuItemView::ShowKind(BlockPropType type, const std::string &name) {
    // The workshop cells look their rows up by this, so it must be set before they read.
    subType = type;
    icon->picture = IconResController::GetIcon(type);
    title->text = name;
}

}  // namespace Orvane::Game::Lumbrell::Defence
