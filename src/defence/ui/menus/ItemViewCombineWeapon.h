// The cell that makes a tower from materials, for those who have not earned its workshop yet.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "data/purse/BlockPropType.h"
#include "defence/ui/menus/MenuItemView.h"
#include "empire/army/DefenceWeapon.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class ItemViewCombineWeapon : public Defence::MenuItemView {
public:
    // Shows a tower and what it is made of.
    void LoadData(const DefenceWeapon &row);
    // Makes one, if that is allowed and all materials are there.
    void OnProduction();

    // The four slots of materials, each with an icon and a count below it.
    std::vector<Ref<Object>> itemsObj;
    Ref<Text> num, tx_production;
    DefenceWeapon weapon;
    std::map<BlockPropType, int> dicMats;
    bool isLevelPermissions = true;

    MORE_FIELDS(MenuItemView, itemsObj, num, tx_production)
    METHODS(OnUpgrade, OnProduction)

private:
    // Shows a material, written as "kind,count", in a slot and notes it; the first slot also shows a count of 0.
    void ShowMaterial(size_t slot, const std::string &text);
    // Whether the player holds all materials now.
    bool IsMaterial() const;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
