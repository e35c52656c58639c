// The card of a weapon or buff.
#pragma once

#include <vector>

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "hero/data/HeroWeapon.h"
#include "hero/ui/ItemViewStar.h"

namespace Orvane::Game::Lumbrell::Hero {

class ItemViewHeroWeapon : public BaseItemView {
public:
    // Shows a row of the catalogue; `isSelect` shows the frame that invites a tap.
    void Display(const HeroWeapon &row, bool isSelect = false);
    // Plainer fillings, with the level in words; the first also knows the super level.
    void DisplayOther(const HeroWeapon &row);
    void UnlockedDisplay(const HeroWeapon &row);
    // Points at the card, if the player has never been offered one.
    void DisplayGuider();
    // Closes the offer, and takes the card.
    void OnClick();

    HeroWeapon weapon;
    Ref<Image> im_icon, im_top, outline;
    Ref<Text> tx_name, tx_lv, tx_info;
    Ref<Object> im_status, btn_selectedObj, superWeaponObjs;
    std::vector<Ref<Image>> im_buffWeapons;
    Ref<ItemViewStar> itemViewStar;
    Colour c_normal = Palette::Vermilion, c_buff = Palette::Jade;

    MORE_FIELDS(BaseItemView, im_icon, im_top, outline, tx_name, tx_lv, tx_info, im_status, btn_selectedObj,
                superWeaponObjs, im_buffWeapons, itemViewStar, c_normal, c_buff)
    METHODS(OnClick)

private:
    // Shows the weapons that a buff lets reach their super level.
    void DisplayPartners();
};

// The same card in the dialog of unlocked weapons, where it cannot be taken.
class ItemViewNewWeapon : public ItemViewHeroWeapon {};

}  // namespace Orvane::Game::Lumbrell::Hero
