// The workshop of a kind of tower.
#pragma once

#include "defence/ui/menus/WorkshopView.h"
#include "empire/army/Workshop.h"

namespace Orvane::Game::Lumbrell::WeaponsInfo {

class ItemViewFactoryProduction : public Defence::WorkshopView {
protected:
    // ---- What a workshop's cell asks
    Workshop Read() const override;
    void Work(int dismissed) override;
    bool Hire() override;
};

}  // namespace Orvane::Game::Lumbrell::WeaponsInfo
