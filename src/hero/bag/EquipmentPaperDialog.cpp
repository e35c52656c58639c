/*
 * Places a tip above the tapped card and fills in the text for its kind of papers. A tap on a card
 * closes the open tip before another is shown, and the bag closes it on scrolling, because its
 * position is set just once.
 */
#include "hero/bag/EquipmentPaperDialog.h"

#include <map>

#include "foundation/util/CallIfThere.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(EquipmentPaperDialog, "Hero.EquipmentPaperDialog");

namespace {

constexpr float Above = 64;

struct Tip {
    const char *title, *info;
};
const std::map<BlockPropType, Tip> Tips{
    {BlockPropType::DPWeapon, {"武器图纸", "用于武器升级的图纸材料"}},
    {BlockPropType::DPArmour, {"护甲图纸", "用于护甲升级的图纸材料"}},
    {BlockPropType::DPFist, {"护腕图纸", "用于护腕升级的图纸材料"}},
    {BlockPropType::DPShoe, {"战靴图纸", "用于战靴升级的图纸材料"}},
    {BlockPropType::DPHelmet, {"头盔图纸", "用于头盔升级的图纸材料"}},
    {BlockPropType::DPCloak, {"斗篷图纸", "用于斗篷升级的图纸材料"}},
};

}  // namespace

void EquipmentPaperDialog::Close() { CallIfThere(Current(), &EquipmentPaperDialog::OnClose); }

void EquipmentPaperDialog::Show(const Ref<EquipmentItemView> &card) {
    // It stays on the canvas, since the card's list would clip it.
    const float reach = (Canvas::Screen.x - GetRect()->Width()) / 2;
    // Keeps the full width on the screen: with a canvas 1080 wide and a tip of 400, reach is 340,
    // so a card at x 450 gets its tip at 340.
    SetPosition({Clamp(card->Position().x, -reach, reach), card->Position().y + Above});
    const auto tip = Tips.find(card->equipment->type);
    if (tip == Tips.end()) return;
    tx_title->text = tip->second.title;
    tx_info->text = tip->second.info;
}

}  // namespace Orvane::Game::Lumbrell::Hero
