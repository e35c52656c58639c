/*
 * Draws one piece, or an amount of something, onto a card and decides what a tap on it does. The
 * display methods store the piece, let DisplayStyle paint it with the marks off, and only then add
 * marks of their own. The checks for upgrading and equipping read the stored piece, so a piece
 * must have been set before they are asked.
 */
#include "hero/bag/EquipmentItemView.h"

#include "data/purse/EmpResource.h"
#include "engine/format.h"
#include "foundation/assets/IconResController.h"
#include "hero/bag/EquipmentPaperDialog.h"
#include "hero/bag/HeroEquipmentCombineController.h"
#include "hero/bag/HeroEquipmentDetailController.h"
#include "hero/bag/HeroEquipmentResController.h"
#include "hero/battle/HeroResController.h"
#include "hero/data/EquipmentSlot.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(EquipmentItemView, "Hero.EquipmentItemView");

namespace {

using Pictures = HeroEquipmentResController;

// Whether a code is a piece, and no amount of something.
bool IsPiece(BlockPropType type) { return type > BlockPropType::PaperEnd; }

// What the hero wears in the slot of a code.
std::optional<HeroEquipment> WornInSlotOf(BlockPropType type) {
    for (const EquipmentSlot &slot : EquipmentSlots)
        if (slot.Holds(type)) return HeroUser::GetEquipment(slot.start);
    // A code that no slot holds, such as an amount, counts as nothing worn.
    return {};
}

}  // namespace

void EquipmentItemView::Display(const HeroEquipment &piece, bool main, bool preView) {
    equipment = piece;
    isMain = main;
    isPreView = preView;
    DisplayStyle();
    DisplayEquippedStatus();
    // Reads the mark that DisplayEquippedStatus has just set, so it must follow that call. In the
    // main list a worn piece loses its card; in other lists it keeps the card and shows the mark.
    SetActive(!isMain || !equippedStatusObj->IsActiveSelf());
    if (isMain && IsEquippable()) ShowStatus(HeroUpgradeType::Equippable);
}

void EquipmentItemView::HeroDisplay(BlockPropType slot) {
    // Set for an empty slot too, where OnClick stops at the missing piece before it reads the
    // flag.
    isEquipped = true;
    equipment = HeroUser::GetEquipment(slot);
    if (equipment) {
        DisplayStyle();
        return ShowStatus(IsUpable() ? HeroUpgradeType::Upable : HeroUpgradeType::Empty);
    }
    im_background->picture = Pictures::GetEquipmentBackgroundSprite(EquipmentQualityType::Empty);
    im_icon->picture = Pictures::GetDefaultEquipmentSprite(slot);
    im_icon->colour = {0, 0, 0, 0.5f};
    im_flag->picture = "";
    im_detailed->SetActive(false);
    ShowStatus(HeroUpgradeType::Empty);
}

void EquipmentItemView::MysteryBoxDisplay(const HeroEquipment &piece) {
    equipment = piece;
    DisplayStyle();
}

void EquipmentItemView::ReDisplay() {
    if (!equipment) return;
    // A piece that the table no longer has keeps its last picture. Display judges the worn mark
    // anew, so in the main list a piece just put on disappears and one just taken off comes back.
    if (const auto stored = HeroEquipment::GetHeroEquipmentById(equipment->id)) Display(*stored, isMain, false);
}

bool EquipmentItemView::IsUpable() const {
    return HeroEquipment::IsUpable(*equipment, ToInt(EmpResource::GoldRealValue()));
}

bool EquipmentItemView::IsEquippable() const {
    return IsPiece(equipment->type) && equipment->IsBetterThan(WornInSlotOf(equipment->type));
}

void EquipmentItemView::DisplayStyle() {
    const HeroEquipment &piece = *equipment;
    im_background->picture = Pictures::GetEquipmentBackgroundSprite(piece.quality_type);
    im_icon->picture = IconResController::GetIcon(piece.type);
    im_icon->colour = Palette::White;
    im_flag->picture = Pictures::GetEquipmentFlagSprite(piece.type, piece.quality_type);
    tx_level->text = IsPiece(piece.type) ? Format("等级{0}", piece.lv) : Format("{0}", piece.num);
    im_detailed->SetActive(true);
    im_detailed->colour = Pictures::GetQualityColour(piece.quality_type);
    if (tx_name) tx_name->text = BaseBlockPropTypeHelper::GetEquipmentName(piece.type);
    equippedStatusObj->SetActive(false);
    ShowStatus(HeroUpgradeType::Empty);
}

void EquipmentItemView::DisplayEquippedStatus() {
    const auto worn = WornInSlotOf(equipment->type);
    // Ids are compared and not codes, because several owned pieces can share one code and only one
    // of them is worn.
    equippedStatusObj->SetActive(worn && worn->id == equipment->id);
}

void EquipmentItemView::ShowStatus(HeroUpgradeType status) {
    im_status->SetActive(status != HeroUpgradeType::Empty);
    im_status->picture = HeroResController::GetDevelopmentSprite(status, 1);
}

// The card serves several screens, so its surroundings decide. Below the combine screen a tap
// toggles the pick; elsewhere a piece opens its details and papers open their tip. Codes up to
// PaperStart do nothing. An open tip closes in every case, even when the card is empty.
void EquipmentItemView::OnClick() {
    EquipmentPaperDialog::Close();
    if (!equipment) return;
    if (const auto combine = object->GetAbove<HeroEquipmentCombineController>()) {
        if (IsCombineSelect()) combine->OffSelectEquipment(*equipment);
        else combine->OnSelectEquipment(*equipment);
    } else if (IsPiece(equipment->type)) {
        // A reward's card shows a sample, which cannot be worn or raised.
        HeroEquipmentDetailController::Get()->Show(*equipment, isEquipped, isPreView || equipment->id < 1);
    } else if (equipment->type > BlockPropType::PaperStart) {
        EquipmentPaperDialog::Get()->Show(this);
    }
}

}  // namespace Orvane::Game::Lumbrell::Hero
