// What a tap on the enemy's camp shows. Its list is empty.
// The cell of one kind of enemy.
#pragma once

#include <string>

#include "data/purse/BlockPropType.h"
#include "defence/ui/menus/MenuDialog.h"
#include "defence/ui/menus/MenuItemView.h"

namespace Orvane::Game::Lumbrell::EnemyCampInfo {

class ItemView : public Defence::MenuItemView {
public:
    // Shows a kind with its name and number.
    void LoadData(BlockPropType type, const std::string &name, int count);
};

class EnemyCampInfoController : public Defence::LazyMenu<EnemyCampInfoController> {
public:
    static constexpr std::string_view Template = "EnemyCampInfoController";

    // The picture of a kind of enemy; empty for other kinds.
    static std::string GetIcon(BlockPropType type);
};

}  // namespace Orvane::Game::Lumbrell::EnemyCampInfo
