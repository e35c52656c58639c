// The frame of a menu for the player's army. Its list is empty.
// Its cell has only what all cells have.
#pragma once

#include <string>

#include "data/purse/BlockPropType.h"
#include "defence/ui/menus/MenuDialog.h"
#include "defence/ui/menus/MenuItemView.h"

namespace Orvane::Game::Lumbrell::ArmyInfo {

using ItemView = Defence::MenuItemView;

class ArmyInfoController : public Defence::LazyMenu<ArmyInfoController> {
public:
    static constexpr std::string_view Template = "ArmyInfoController";

    // The picture of a kind of fighter; empty for other kinds.
    static std::string GetIcon(BlockPropType type);
};

}  // namespace Orvane::Game::Lumbrell::ArmyInfo
