/*
 * Fills a cell from one row of stock, leaving the count blank below 1 and showing the lock when
 * locked is exactly 1.
 */
#include "defence/ui/menus/ItemViewWeapon.h"

#include "engine/format.h"

namespace Orvane::Game::Lumbrell::WeaponsInfo {

COMPONENT_NAMED(ItemViewWeapon, "Defence.ItemViewWeapon");

void ItemViewWeapon::LoadData(const Workshop &row) {
    ShowKind(row.type, row.name);
    info->text = row.num >= 1 ? Format("{0:N0}", row.num) : "";
    status_info->text = row.note;
    lockedObjs->SetActive(row.locked == 1);
}

}  // namespace Orvane::Game::Lumbrell::WeaponsInfo
