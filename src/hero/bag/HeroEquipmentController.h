// The bag: six slots around the hero, the owned pieces, and the shelf of drawing papers.
#pragma once

#include <vector>

#include "engine/draw.h"
#include "hero/bag/EquipmentTable.h"

namespace Orvane::Game::Lumbrell::Hero {

class HeroEquipmentController : public Dialog<HeroEquipmentController> {
public:
    static constexpr std::string_view Template = "HeroEquipmentController";

    // Fills the bag.
    void FirstFrame() override;
    // Shows the bag and builds all of it anew, if the scene has one.
    static void Display();
    // Shows levels, slots and papers as they are now, and keeps the order of the cards.
    static void ReDisplayEquipmentItemViews();
    // Lists pieces that have arrived, if the scene has a bag, and judges the marks of the bottom bar again.
    static void OnPiecesArrived();
    // Shows it with the hero's figure.
    void Show() override;
    // Hides both.
    void Hide();

    // Sorts the other way.
    void OnEquipmentOrder();
    // Gives way to the combine screen.
    void OnCombine();
    // Gives way to the mystery boxes.
    void OnMysteryBox();
    // Opens the help page.
    void OnHelper();
    // The list has scrolled, away from under a paper's tip.
    void OnValueChanged();
    // What the button of the sort order says.
    static std::string OrderLabel(bool isGrouped) { return isGrouped ? "按种类排序" : "按品质排序"; }

    Ref<Text> tx_playeAtkValue, tx_playeHpValue, tx_equipmentOrder;
    Ref<EquipmentTable> tb_equipment, tb_paper;
    // In the order of EquipmentSlots.
    std::vector<Ref<EquipmentItemView>> slots;
    Ref<Object> combinableObj, emptyObj;
    // The sparks that rise about the hero.
    Ref<Particles> ps_magicEffect;
    bool isEquipmentGroup = false;

    MORE_FIELDS(BaseDialogController, tx_playeAtkValue, tx_playeHpValue, tx_equipmentOrder, tb_equipment, tb_paper,
                slots, combinableObj, emptyObj, ps_magicEffect)
    METHODS(OnEquipmentOrder, OnCombine, OnMysteryBox, OnHelper, OnValueChanged)

private:
    // Builds the list of pieces.
    void DisplayEquipmentItemViews();
    // Shows totals, slots and papers, and the marks of the bottom bar.
    void DisplayEquipmentEquipped();
};

}  // namespace Orvane::Game::Lumbrell::Hero
