// The catalogue of weapons, to browse outside a battle.
#pragma once

#include "hero/armoury/WeaponItemTable.h"
#include "hero/campaign/Sheet.h"

namespace Orvane::Game::Lumbrell::Hero {

class WeaponListController : public Sheet<WeaponListController, BaseDialogController> {
public:
    static constexpr std::string_view Template = "WeaponListController";

    // Opens with both grids.
    void Show() override;
    // Tells about a row, or how it is unlocked, if the list is open.
    static void Display(const HeroWeapon &weapon);
    // Tells about a row under a picture of the caller's choice; of a locked one only that it is locked.
    void UpdateInfo(const std::string &sprite, const HeroWeapon &model);

    Ref<WeaponItemTable> table1, table2;
    Ref<Image> icon;
    Ref<Text> tx_name, tx_info;
    // Beside an empty condition: where the purse and the chicken leg come from, which nothing unlocks.
    Ref<Text> tx_origin;

    MORE_FIELDS(BaseDialogController, table1, table2, icon, tx_name, tx_info, tx_origin)
};

}  // namespace Orvane::Game::Lumbrell::Hero
