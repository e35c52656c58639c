// A row of stars that shows the level of a weapon or buff.
#pragma once

#include <string>
#include <vector>

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "hero/data/HeroWeapon.h"

namespace Orvane::Game::Lumbrell::Hero {

class ItemViewStar : public BaseItemView {
public:
    // Takes the levels of a catalogue row, and shows them.
    void Display(const HeroWeapon &weapon);
    // Shows its fields.
    void Display();
    // Sets the width of one star, and with it that of the row.
    void ReSetWidth(float width);

    int max_lv = 5, current_lv = 0;
    // Purse and chicken leg have no stars.
    bool isSuper = false, isQDorJCY = false;
    float baseWidth = 40;
    std::vector<Ref<Image>> im_starts;
    std::string sp_starActive = "star", sp_starInactive = "star_empty";
    Ref<Object> starNormalObj, starsSuperObj;

    MORE_FIELDS(BaseItemView, baseWidth, im_starts, sp_starActive, sp_starInactive, starNormalObj, starsSuperObj)
};

}  // namespace Orvane::Game::Lumbrell::Hero
