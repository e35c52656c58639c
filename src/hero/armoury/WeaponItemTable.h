// A grid of the catalogue's weapons, five to a row.
#pragma once

#include <vector>

#include "engine/ui.h"
#include "hero/data/HeroWeapon.h"

namespace Orvane::Game::Lumbrell::Hero {

class WeaponItemView : public Component {
public:
    // Shows a row, locked or not.
    void Display(const HeroWeapon &row, bool isSelected);
    // Lets the list tell about it, and marks itself.
    void OnClick();
    // Takes the mark away.
    void UpdateItem() { selectedObj->SetActive(false); }

    HeroWeapon weapon;
    Ref<Image> icon;
    Ref<Object> selectedObj, lockObj;

    FIELDS(icon, selectedObj, lockObj)
    METHODS(OnClick)
};

class WeaponItemTable : public Component {
public:
    // Makes a cell for each row, and marks the one at a place. The grid sets the height.
    void Show(int selected, const std::vector<HeroWeapon> &weaponList);
    // Takes all marks away.
    void Display();

    Ref<Text> tx_title;
    Ref<Object> tf_contentMain;

    FIELDS(tx_title, tf_contentMain)
};

}  // namespace Orvane::Game::Lumbrell::Hero
