/*
 * Turns equipment codes and qualities into picture names and colours, and makes the cells that
 * show rewards. A name is put together from the text of an enum value: Picture adds the prefix and
 * lowers the first letter, NameOf limits the quality, and the getters append their suffix. Nothing
 * is remembered between calls, so they may come in any order.
 */
#include "hero/bag/HeroEquipmentResController.h"

#include <cctype>

#include "foundation/ui/ItemViewReward.h"
#include "hero/bag/EquipmentItemView.h"
#include "hero/campaign/ItemViewRegionProgress.h"
#include "hero/data/EquipmentSlot.h"
#include "hero/ui/RewardView.h"

namespace Orvane::Game::Lumbrell::Hero {

namespace {

using Quality = EquipmentQualityType;

// "sp_" and a name, as pictures are called.
std::string Picture(std::string name) {
    // Only the first letter is lowered, so "Epic" becomes "sp_epic"; the string is a copy, and the
    // caller's stays as it was.
    name[0] = char(std::tolower(name[0]));
    return "sp_" + name;
}

// The name of a quality in pictures; what is none of the higher ones counts as normal.
std::string NameOf(Quality quality) {
    // Empty has no case of its own here, so a getter that shows it differently tests for it first.
    return EnumName(quality > Quality::Normal && quality <= Quality::Legendary ? quality : Quality::Normal);
}

}  // namespace

std::string HeroEquipmentResController::GetKeySprite() { return ItemViewRegionProgress::KeyPicture; }
std::string HeroEquipmentResController::GetKeyDisableSprite() { return ItemViewRegionProgress::DisabledPicture; }
std::string HeroEquipmentResController::GetKeyTakenSprite() { return ItemViewRegionProgress::TakenPicture; }

std::string HeroEquipmentResController::GetEquipmentBackgroundSprite(Quality quality) {
    return quality == Quality::Empty ? "sp_empty" : Picture(NameOf(quality));
}

std::string HeroEquipmentResController::GetEquipmentBackgroundDotSprite(Quality quality) {
    return quality == Quality::Empty ? "sp_empty" : Picture(NameOf(quality)) + "Dot";
}

std::string HeroEquipmentResController::GetQualityNameSprite(BlockPropType type) {
    return Picture(NameOf(BaseBlockPropTypeHelper::GetQualityType(type))) + "Name";
}

std::string HeroEquipmentResController::GetEquipmentFlagSprite(BlockPropType type, Quality quality) {
    // Both ends of a slot's range belong to it, and the first slot that fits wins. Only the slot's
    // name goes through Picture, so the quality keeps its capital in the middle, as in "EpicFlag"
    // at the end.
    for (const EquipmentSlot &slot : EquipmentSlots)
        if (type >= slot.start && type <= slot.end) return Picture(EnumName(slot.general)) + NameOf(quality) + "Flag";
    return "";
}

std::string HeroEquipmentResController::GetDefaultEquipmentSprite(BlockPropType slotKey) {
    // Only the first code of a range matches; a later code of the same family gets the empty name.
    for (const EquipmentSlot &slot : EquipmentSlots)
        if (slot.start == slotKey) return Picture(EnumName(slot.general)) + "Default";
    return "";
}

Colour HeroEquipmentResController::GetQualityColour(Quality quality) {
    switch (quality) {
    case Quality::Good: return Colour::Hex(0x128A00);
    case Quality::Rare: return Colour::Hex(0x000060);
    case Quality::Perfect: return Colour::Hex(0xA000CD);
    case Quality::Epic: return Colour::Hex(0xCD8500);
    case Quality::Legendary: return Colour::Hex(0xCD0040);
    // Normal and Empty end here, as does a number that is no quality.
    default: return Colour::Hex(0x404040);
    }
}

Ref<EquipmentItemView> HeroEquipmentResController::GetEquipmentItemView(const Ref<Object> &parent) {
    return Make<EquipmentItemView>("ItemViewEquipment", parent);
}

Ref<ItemViewReward> HeroEquipmentResController::GetItemViewReward() { return RewardResController::GetItemViewReward(); }

void HeroEquipmentResController::DisplayReward(BlockPropType type, int num, const Ref<Object> &parent, float delay) {
    // Codes below the first weapon code are no equipment and take the plain cell; the others go to
    // the shared controller.
    if (type < BlockPropType::EquipmentWeaponStart) DisplayRewardEx(type, num, parent, delay);
    else RewardResController::DisplayReward(type, num, parent, delay);
}

void HeroEquipmentResController::DisplayRewardEx(BlockPropType type, int num, const Ref<Object> &parent, float delay) {
    const Ref<ItemViewReward> cell = RewardView::MakeCell(type, num, parent);
    // With a number below 1 the cell is still made and started, but it is inactive.
    cell->SetActive(num >= 1);
    // Shrunk to nothing before Display, so that it does not stand there in full size during the
    // delay.
    cell->object->SetLocalScale({});
    cell->Display(delay);
}

}  // namespace Orvane::Game::Lumbrell::Hero
