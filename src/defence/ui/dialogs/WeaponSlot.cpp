/*
 * Fills one tower's slot from an optional row, which Display stores first because IsAvailable
 * reads the stored one.
 */
#include "defence/ui/dialogs/WeaponSlot.h"

#include "engine/format.h"
#include "foundation/assets/IconResController.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(WeaponSlot, "Defence.WeaponSlot");

void WeaponSlot::Display(const std::optional<DefenceWeapon> &row) {
    constexpr float Faded = 64 / 255.f;
    weapon = row;
    icon->picture = weapon ? IconResController::GetIcon(weapon->type) : "";
    icon->colour.a = IsAvailable() ? 1 : Faded;
    tx_name->text = weapon ? weapon->name : "";
    // Only IsAvailable makes this dereference legal. An unlocked tower with none in stock reads
    // 待生产.
    if (IsAvailable()) tx_price->text = Format("{0}", weapon->price);
    else tx_price->text = weapon && weapon->status >= 0 ? "待生产" : "未解锁";
}

}  // namespace Orvane::Game::Lumbrell::Defence
