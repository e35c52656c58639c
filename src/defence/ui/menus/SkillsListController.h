// All that idioms can grant, unlocked or not.
// The cell of one ability.
#pragma once

#include <string>

#include "data/purse/BlockPropType.h"
#include "defence/ui/menus/MenuDialog.h"
#include "defence/ui/menus/MenuItemView.h"
#include "empire/army/DefencePropAbility.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Menu {

class ItemView : public Defence::MenuItemView {
public:
    // Shows a row, with its level if the cell has room for that.
    void LoadData(const DefencePropAbility &row);

    Ref<Text> tx_note, tx_num;

    MORE_FIELDS(MenuItemView, tx_note, tx_num)
};

class SkillsListController : public Defence::LazyMenu<SkillsListController> {
public:
    static constexpr std::string_view Template = "SkillsListController";

    // The picture of an ability; empty for other kinds.
    static std::string GetIcon(BlockPropType type);

protected:
    // Lists the abilities of the group with the tab's number, or on the first tab all.
    void List(int tab) override;
};

}  // namespace Orvane::Game::Lumbrell::Menu
