/*
 * Lets the player pick equal pieces, sends them to the server and shows the result. The slots are
 * the record of the picks: a tap changes a slot, and DisplayPicks then derives the card marks, the
 * filter, the preview, the tip and the button from them. After a combine the list is rebuilt and
 * slots whose piece has gone are emptied; closing the success page fetches the pieces once more.
 */
#include "hero/bag/HeroEquipmentCombineController.h"

#include <algorithm>

#include "engine/format.h"
#include "foundation/util/CallIfThere.h"
#include "hero/bag/EquipmentHelper.h"
#include "hero/bag/HeroEquipmentController.h"
#include "hero/bag/HeroEquipmentHelper.h"
#include "hero/bag/HeroEquipmentMysteryBoxController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(CombinEquipment, "Hero.CombinEquipment");
COMPONENT_NAMED(HeroEquipmentCombineController, "Hero.HeroEquipmentCombineController");

namespace {

// The material whose level the new piece gets.
HeroEquipment Highest(const std::vector<HeroEquipment> &pieces) {
    // The list must not be empty, since the result is dereferenced. On a tie the first wins: of
    // levels 4, 9 and 9 it is the second piece.
    return *std::ranges::max_element(pieces, {}, &HeroEquipment::lv);
}

}  // namespace

void CombinEquipment::Display(const std::optional<HeroEquipment> &piece) {
    equipment = piece;
    card->SetActive(piece.has_value());
    if (piece) card->MysteryBoxDisplay(*piece);
}

void CombinEquipment::OffSelectEquipmentItem() {
    // Goes through the screen instead of clearing the slot here, so that the list and the preview
    // follow the change.
    if (equipment) HeroEquipmentCombineController::Get()->OffSelectEquipment(*equipment);
}

void HeroEquipmentCombineController::Show() {
    SetActive(true);
    for (const Ref<CombinEquipment> &slot : equipmentCombineItems) slot->Display({});
    DisplayItemViews();
}

void HeroEquipmentCombineController::OnClose() {
    DestroyOnClose::OnClose();
    HeroEquipmentController::Display();
}

void HeroEquipmentCombineController::DisplayItemViews() {
    std::vector<HeroEquipment> pieces = HeroEquipment::GetAllHeroEquipments();
    // Legendary pieces are no materials, so the preview's step to the next code never starts from
    // one.
    std::erase_if(pieces,
                  [](const HeroEquipment &piece) { return piece.quality_type == EquipmentQualityType::Legendary; });
    tb_equipment->Show(pieces, false);
    // Needs the complete list, because IsCombinable counts all its cards, and must come after
    // Show, which paints each card without a badge.
    for (const Ref<EquipmentItemView> &card : tb_equipment->equipmentItemViewsCache)
        if (tb_equipment->IsCombinable(card->equipment->type)) card->OnCombineStatus();
    // Slots hold copies, so each piece is looked up again by its id. One that has been used up is
    // not found, which empties its slot.
    for (const Ref<CombinEquipment> &slot : equipmentCombineItems)
        if (slot->equipment) slot->Display(HeroEquipment::GetHeroEquipmentById(slot->equipment->id));
    DisplayPicks();
}

std::vector<HeroEquipment> HeroEquipmentCombineController::Picked() const {
    std::vector<HeroEquipment> picked;
    for (const Ref<CombinEquipment> &slot : equipmentCombineItems)
        if (slot->equipment) picked.push_back(*slot->equipment);
    return picked;
}

void HeroEquipmentCombineController::DisplayPicks() {
    const std::vector<HeroEquipment> picked = Picked();
    const bool isFull = picked.size() == equipmentCombineItems.size();
    for (const Ref<EquipmentItemView> &card : tb_equipment->equipmentItemViewsCache) {
        // Without a pick every card shows. After the first pick only cards of the same code
        // remain, which keeps the materials equal.
        card->SetActive(picked.empty() || card->equipment->type == picked.front().type);
        if (std::ranges::count(picked, card->equipment->id, &HeroEquipment::id) > 0) card->OnSelect();
        else card->OffSelect();
        // The cover depends on the mark set just above: once the slots are full, OffSelection
        // covers the cards that are not picked.
        if (isFull) card->OffSelection();
        else card->OnSelection();
    }
    onStartCombineObj->SetActive(isFull);
    tx_combineTip->SetActive(!picked.empty() && !isFull);
    im_titleGround->SetActive(picked.empty());
    ShowTargetequipment(picked);
}

void HeroEquipmentCombineController::ShowTargetequipment(const std::vector<HeroEquipment> &picked) {
    if (picked.empty()) {
        target_equipment->Display({});
        return attributeChange->OffSetpanel();
    }
    const HeroEquipment best = Highest(picked);
    // The code one above that of the materials names the result, and the highest level carries
    // over: materials at levels 3, 7 and 5 preview a piece at level 7.
    target_equipment->Display(HeroEquipmentHelper::Sample(BlockPropType(int(best.type) + 1), best.lv));
    attributeChange->Display(best, *target_equipment->equipment);
    tx_combineTip->text = Format("需要材料:<color=#FF6A00>3个{0}</color>",
                                 BaseBlockPropTypeHelper::GetEquipmentName(best.type, best.quality_type));
}

void HeroEquipmentCombineController::OnSelectEquipment(const HeroEquipment &piece) {
    const auto empty = std::ranges::find_if(equipmentCombineItems, [](const auto &slot) { return !slot->equipment; });
    // With all slots taken, a further tap changes nothing.
    if (empty == equipmentCombineItems.end()) return;
    (*empty)->Display(piece);
    scroll->SetPlace({0, 1});
    DisplayPicks();
}

// Takes a copy on purpose: the slot passes its own piece, and a reference to that would lose its
// object when Display empties the slot in the middle of the loop.
void HeroEquipmentCombineController::OffSelectEquipment(HeroEquipment piece) {
    for (const Ref<CombinEquipment> &slot : equipmentCombineItems)
        if (slot->equipment && slot->equipment->id == piece.id) slot->Display({});
    DisplayPicks();
}

void HeroEquipmentCombineController::OnStartCombine() {
    const std::vector<HeroEquipment> picked = Picked();
    if (picked.size() < equipmentCombineItems.size()) return;
    // The best material is captured now, because the slots are emptied before the success page
    // needs it. The screen may be closed or hidden when the reply comes; then the bag is built
    // anew instead.
    HeroEquipmentHelper::ComposeHeroEquipments(picked, [best = Highest(picked)](const CombinedBackEquipment &reply) {
        if (!instance || !instance->object->IsActive()) return HeroEquipmentController::Display();
        instance->DisplayItemViews();
        instance->combineSucessView->Display(best, reply);
    });
}

void HeroEquipmentCombineController::CombineSuccessed() {
    const std::vector<HeroEquipment> picked = Picked();
    if (picked.size() < equipmentCombineItems.size()) return;
    // Picks and preview are read before DisplayItemViews, which empties the slots and with them
    // the preview.
    for (const HeroEquipment &material : picked) HeroEquipment::Combine_subtract(material);
    HeroEquipment made = *target_equipment->equipment;
    HeroEquipment::Add(made, made.lv);
    DisplayItemViews();
}

void HeroEquipmentCombineController::OnCombineSucessViewClose() {
    // The Ref allows for a screen that is gone by the time the reply arrives. The reply's flag is
    // not looked at, so the list is rebuilt either way.
    HeroEquipmentHelper::GetHeroEquipments(
        [self = Ref(this)](bool) { CallIfThere(self, &HeroEquipmentCombineController::DisplayItemViews); });
}

void HeroEquipmentCombineController::OnEquipmentOrder() {
    isEquipmentGroup = !isEquipmentGroup;
    tx_equipmentOrder->text = HeroEquipmentController::OrderLabel(isEquipmentGroup);
    DisplayItemViews();
}

void HeroEquipmentCombineController::OnMysteryBox() {
    HeroEquipmentMysteryBoxController::Get()->Show();
    Destroy(object);
}

void HeroEquipmentCombineController::OnHelper() { EquipmentHelper::Get()->Show(); }

}  // namespace Orvane::Game::Lumbrell::Hero
