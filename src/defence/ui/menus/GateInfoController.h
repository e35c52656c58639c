// The gates that are held, and their workshops.
// A gate is listed like a tower.
#pragma once

#include <string>

#include "defence/ui/menus/ItemViewWeapon.h"
#include "defence/ui/menus/MenuDialog.h"

namespace Orvane::Game::Lumbrell::GatesInfo {

using ItemViewGate = WeaponsInfo::ItemViewWeapon;

class GateInfoController : public Defence::LazyMenu<GateInfoController> {
public:
    static constexpr std::string_view Template = "GateInfoController";

protected:
    // Lists every gate with the cell of a tab.
    void List(int tab) override;
};

}  // namespace Orvane::Game::Lumbrell::GatesInfo
