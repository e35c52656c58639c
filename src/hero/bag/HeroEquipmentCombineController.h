// The screen on which three equal pieces become one of the next quality. All that it shows follows from its slots.
#pragma once

#include <optional>
#include <vector>

#include "hero/bag/CombineSucessView.h"
#include "hero/bag/EquipmentTable.h"

namespace Orvane::Game::Lumbrell::Hero {

// A slot for a material, or the preview of the result.
class CombinEquipment : public Component {
public:
    // Holds and shows a piece, or nothing.
    void Display(const std::optional<HeroEquipment> &piece);
    // Gives its piece back to the list.
    void OffSelectEquipmentItem();

    std::optional<HeroEquipment> equipment;
    Ref<EquipmentItemView> card;

    FIELDS(card)
    METHODS(OffSelectEquipmentItem)
};

class HeroEquipmentCombineController : public DestroyOnClose<Dialog<HeroEquipmentCombineController>> {
public:
    static constexpr std::string_view Template = "HeroEquipmentCombineController";

    // Opens with empty slots.
    void Show() override;
    // Gives way to the bag.
    void OnClose() override;
    // Puts a piece into the first empty slot.
    void OnSelectEquipment(const HeroEquipment &piece);
    // Takes a piece out of its slot.
    void OffSelectEquipment(HeroEquipment piece);
    // Asks the server to combine the three.
    void OnStartCombine();
    // Combines the three on the device alone: the preview takes their place.
    void CombineSuccessed();
    // Fetches the pieces again.
    void OnCombineSucessViewClose();
    // Changes the label of the sort order; equal pieces stay side by side.
    void OnEquipmentOrder();
    // Gives way to the mystery boxes.
    void OnMysteryBox();
    // Opens the help page.
    void OnHelper();

    Ref<CombineSucessView> combineSucessView;
    Ref<Text> tx_combineTip, tx_equipmentOrder;
    Ref<EquipmentTable> tb_equipment;
    Ref<ScrollView> scroll;
    std::vector<Ref<CombinEquipment>> equipmentCombineItems;
    Ref<CombinEquipment> target_equipment;
    Ref<Object> onStartCombineObj, im_titleGround;
    Ref<AttributeChange> attributeChange;
    bool isEquipmentGroup = false;

    MORE_FIELDS(BaseDialogController, combineSucessView, tx_combineTip, tx_equipmentOrder, tb_equipment, scroll,
                equipmentCombineItems, target_equipment, onStartCombineObj, im_titleGround, attributeChange)
    METHODS(OnClose, OnStartCombine, OnEquipmentOrder, OnMysteryBox, OnHelper)

private:
    // Builds the list, and empties the slots whose piece has gone.
    void DisplayItemViews();
    // The pieces in the slots.
    std::vector<HeroEquipment> Picked() const;
    // Shows what follows from the slots: cards, preview, tip and button.
    void DisplayPicks();
    // Shows what the picked pieces would become.
    void ShowTargetequipment(const std::vector<HeroEquipment> &picked);
};

}  // namespace Orvane::Game::Lumbrell::Hero
