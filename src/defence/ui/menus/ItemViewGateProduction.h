// The workshop of a kind of gate.
#pragma once

#include "defence/ui/menus/WorkshopView.h"
#include "empire/army/Workshop.h"

namespace Orvane::Game::Lumbrell::GatesInfo {

class ItemViewGateProduction : public Defence::WorkshopView {
protected:
    // ---- What a workshop's cell asks
    Workshop Read() const override;
    void Work(int dismissed) override;
    bool Hire() override;
    bool IsWaiting(const Workshop &row) const override { return row.status < 0; }
};

}  // namespace Orvane::Game::Lumbrell::GatesInfo
