// The card on which every screen shows a piece, or an amount of gold or papers.
#pragma once

#include <optional>

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"
#include "hero/data/HeroEquipment.h"

namespace Orvane::Game::Lumbrell::Hero {

class EquipmentItemView : public BaseItemView {
public:
    // Shows a piece of a list. The bag's own list (`main`) hides worn pieces and marks better ones.
    void Display(const HeroEquipment &piece, bool main, bool preView);
    // Shows what is worn in a slot, which is named by the first code of its family.
    void HeroDisplay(BlockPropType slot);
    // Shows a piece without marks.
    void MysteryBoxDisplay(const HeroEquipment &piece);
    // Shows its piece as the table has it now.
    void ReDisplay();
    // Whether the purse pays for the piece's next level.
    bool IsUpable() const;
    // Whether the piece is better than what is worn in its slot.
    bool IsEquippable() const;

    // ---- On the combine screen
    // Marks the card as picked.
    void OnSelect() { im_composeSelected->SetActive(true); }
    // Takes that mark away.
    void OffSelect() { im_composeSelected->SetActive(false); }
    // Whether it has the mark.
    bool IsCombineSelect() const { return im_composeSelected->object->IsActiveSelf(); }
    // Covers the card unless it is picked.
    void OffSelection() { OffSelectionObj->SetActive(!IsCombineSelect()); }
    // Lifts the cover.
    void OnSelection() { OffSelectionObj->SetActive(false); }
    // Shows the badge of a piece that has two equals.
    void OnCombineStatus() { ShowStatus(HeroUpgradeType::CombineAble); }
    // Hides that badge.
    void OffCombineStatus() { ShowStatus(HeroUpgradeType::Empty); }

    // Takes no taps from now on.
    void BanClick() { GetRect()->ignoreTaps = true; }
    // Picks the piece for combining, or tells about it.
    void OnClick();

    std::optional<HeroEquipment> equipment;
    // It is one of the six slots, stands in the bag's list, or in the catalogue.
    bool isEquipped = false, isMain = false, isPreView = false;
    Ref<Text> tx_level, tx_name;
    Ref<Image> im_background, im_detailed, im_icon, im_flag, im_status, im_composeSelected;
    Ref<Object> equippedStatusObj, OffSelectionObj;

    MORE_FIELDS(BaseItemView, tx_level, tx_name, im_background, im_detailed, im_icon, im_flag, im_status,
                im_composeSelected, equippedStatusObj, OffSelectionObj)
    METHODS(OnClick)

private:
    // Draws the piece without marks.
    void DisplayStyle();
    // Marks the piece if the hero wears it.
    void DisplayEquippedStatus();
    // Shows a badge, or none for Empty.
    void ShowStatus(HeroUpgradeType status);
};

}  // namespace Orvane::Game::Lumbrell::Hero
