// What the pop-ups of towers and soldiers share: a place on the board, a circle of range, and two upgrades.
#pragma once

#include <string>

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Defence {

class BoardPopup : public BaseDialogController {
public:
    static constexpr int HighestLevel = 2;

    // What the step from a level costs, for something of a price; 0 at the highest.
    static float UpgradePrice(float price, int level);

    // What marks the place, and the card beside it.
    Ref<Rect> marker, card, attackRangeObj;
    Ref<Object> upPriceObj;
    Ref<Text> upPriceValue, tx_name;
    Ref<Image> sp_up;
    std::string upNormal = "sp_increase", upMax = "star";

    MORE_FIELDS(BaseDialogController, marker, card, attackRangeObj, upPriceObj, upPriceValue, tx_name, sp_up, upNormal,
                upMax)

protected:
    // Opens at a point of the world, with a card of a size above or below it and wholly on the screen.
    void ShowAt(Vec3 place, Vec2 cardSize);
    // Shows a name, a range in cells, and what the next level costs.
    void ShowUpgrade(const std::string &name, float range, float price, int level);
};

}  // namespace Orvane::Game::Lumbrell::Defence
