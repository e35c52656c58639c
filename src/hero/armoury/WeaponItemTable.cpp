/*
 * Draws a grid of weapons and keeps the mark on the chosen cell. A click goes from the cell to
 * WeaponListController, which clears the marks of both its grids through Display and shows the
 * details.
 */
#include "hero/armoury/WeaponItemTable.h"

#include "hero/armoury/WeaponListController.h"
#include "hero/weapons/HeroWeaponResController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(WeaponItemView, "Hero.WeaponItemView");
COMPONENT_NAMED(WeaponItemTable, "Hero.WeaponItemTable");

void WeaponItemView::Display(const HeroWeapon &row, bool isSelected) {
    weapon = row;
    icon->picture = HeroWeaponResController::GetWeaponSprite(row.type, row.level_type);
    lockObj->SetActive(row.IsSuper() ? row.status < 0 : row.locked == 1);
    selectedObj->SetActive(isSelected);
}

void WeaponItemView::OnClick() {
    // This call takes all marks away, this cell's too, so the cell may mark itself only
    // afterwards.
    WeaponListController::Display(weapon);
    selectedObj->SetActive(true);
}

void WeaponItemTable::Show(int selected, const std::vector<HeroWeapon> &weaponList) {
    // Places count from 0, so a selected of -1 marks no cell.
    BaseController::DestoryChilds(tf_contentMain);
    for (int place = 0; const HeroWeapon &row : weaponList)
        Make<WeaponItemView>("WeaponItemView", tf_contentMain)->Display(row, place++ == selected);
}

void WeaponItemTable::Display() {
    for (const Ref<WeaponItemView> &cell : tf_contentMain->GetAllBelow<WeaponItemView>()) cell->UpdateItem();
}

}  // namespace Orvane::Game::Lumbrell::Hero
