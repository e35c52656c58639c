/*
 * Places a card beside a cell of the board and fills in the upgrade part that towers and soldiers
 * share. ShowAt hides the range circle, so ShowUpgrade has to follow it whenever the circle is
 * wanted.
 */
#include "defence/ui/dialogs/BoardPopup.h"

#include "engine/draw.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(BoardPopup, "Defence.BoardPopup");

namespace {

// The pixels of one cell at the camera's zoom.
float CellPixels() { return Canvas::Screen.y / (2 * Camera::Main()->size); }

}  // namespace

float BoardPopup::UpgradePrice(float price, int level) {
    constexpr float PerCent[HighestLevel] = {80, 120};
    // For a price of 100, level 0 costs 80 and level 1 costs 120; level 2 or a negative level
    // gives 0.
    return level >= 0 && level < HighestLevel ? price * PerCent[level] / 100 : 0;
}

void BoardPopup::ShowAt(Vec3 place, Vec2 cardSize) {
    // The bar at the top stays free, since it shows the purse.
    constexpr float Margin = 16, TopBar = 250;
    BaseDialogController::Show();
    const Vec2 point = Camera::WorldToCanvas(place);
    marker->at = point;
    marker->size = {CellPixels(), CellPixels()};
    attackRangeObj->SetActive(false);

    // How far the card's centre may lie from the middle of the screen. A 400 by 300 card on a 1080
    // by 1920 canvas gets 324 by 794, and goes above the cell only if its centre stays at or below
    // 794 - 250 = 544.
    const Vec2 room = (Canvas::Screen - cardSize) / 2 - Vec2{Margin, Margin};
    const float away = cardSize.y / 2 + CellPixels();
    const bool isAbove = point.y + away <= room.y - TopBar;
    card->size = cardSize;
    card->at = {Clamp(point.x, -room.x, room.x), point.y + (isAbove ? away : -away)};
}

void BoardPopup::ShowUpgrade(const std::string &name, float range, float price, int level) {
    const float diameter = 2 * range * CellPixels();
    attackRangeObj->SetActive(true);
    attackRangeObj->size = {diameter, diameter};
    tx_name->text = Format("{0} · {1}级", name, level + 1);
    sp_up->picture = level < HighestLevel ? upNormal : upMax;
    upPriceObj->SetActive(level < HighestLevel);
    upPriceValue->text = Format("{0}", UpgradePrice(price, level));
}

}  // namespace Orvane::Game::Lumbrell::Defence
