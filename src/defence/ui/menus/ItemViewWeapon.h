// The cell of a tower or a gate that the player may hold.
#pragma once

#include "defence/ui/menus/MenuItemView.h"
#include "empire/army/Workshop.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::WeaponsInfo {

class ItemViewWeapon : public Defence::MenuItemView {
public:
    // Shows a row with its stock.
    void LoadData(const Workshop &row);

    Ref<Text> status_info;

    MORE_FIELDS(MenuItemView, status_info)
};

}  // namespace Orvane::Game::Lumbrell::WeaponsInfo
