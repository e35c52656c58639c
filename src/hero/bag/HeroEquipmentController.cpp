/*
 * Runs the bag screen. Display shows and rebuilds everything, ReDisplayEquipmentItemViews repaints
 * the existing cards after a piece has changed, and OnPiecesArrived rebuilds just the list. These
 * three are static and leave the bag alone when the scene has none, so replies can call them from
 * other screens. Hide also closes the paper tip and puts away the hero's figure.
 */
#include "hero/bag/HeroEquipmentController.h"

#include "engine/format.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/CallIfThere.h"
#include "hero/bag/EquipmentHelper.h"
#include "hero/bag/EquipmentPaperDialog.h"
#include "hero/bag/HeroEquipmentCombineController.h"
#include "hero/bag/HeroEquipmentMysteryBoxController.h"
#include "hero/campaign/BottomBarController.h"
#include "hero/data/EquipmentSlot.h"
#include "hero/data/HeroUserEquipmentHelper.h"
#include "hero/ui/UIController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(HeroEquipmentController, "Hero.HeroEquipmentController");
COMPONENT_NAMED(EquipmentHelper, "Hero.EquipmentHelper");

void HeroEquipmentController::FirstFrame() {
    AppConstant::gameType = GameSceneType::Hero;
    Display();
}

void HeroEquipmentController::Display() {
    if (!instance) return;
    instance->Show();
    instance->DisplayEquipmentItemViews();
    instance->DisplayEquipmentEquipped();
}

void HeroEquipmentController::ReDisplayEquipmentItemViews() {
    if (!instance) return;
    instance->tb_equipment->ReDisplay();
    instance->DisplayEquipmentEquipped();
}

void HeroEquipmentController::OnPiecesArrived() {
    if (instance) instance->DisplayEquipmentItemViews();
    // Runs without a bag too, because the bottom bar has marks of its own to bring up to date.
    CallIfThere(BottomBarController::Get(), &BottomBarController::DisplayStatus);
}

void HeroEquipmentController::Show() {
    SetActive(true);
    UIController::DisplayHero(true);
}

void HeroEquipmentController::Hide() {
    EquipmentPaperDialog::Close();
    SetActive(false);
    UIController::DisplayHero(false);
}

void HeroEquipmentController::DisplayEquipmentItemViews() {
    const std::vector<HeroEquipment> pieces = HeroEquipment::GetHeroEquipments(true, isEquipmentGroup);
    tx_equipmentOrder->text = OrderLabel(isEquipmentGroup);
    // The table reports whether three of its cards share a code, and that alone switches the hint
    // for combining.
    combinableObj->SetActive(tb_equipment->Show(pieces, true));
    emptyObj->SetActive(pieces.empty());
}

void HeroEquipmentController::DisplayEquipmentEquipped() {
    // Comes first, so that the totals and slots below are read after it has done its work.
    HeroUserEquipmentHelper::CleanEquipped();
    tx_playeAtkValue->text = Format("{0}", ToInt(HeroUser::BaseAtkValue()));
    tx_playeHpValue->text = Format("{0}", ToInt(HeroUser::BaseHpValue()));
    // Places are matched by index: the first view shows what is worn in the first family of
    // EquipmentSlots, so the two orders must agree.
    for (size_t place = 0; place < slots.size(); ++place) slots[place]->HeroDisplay(EquipmentSlots.at(place).start);
    tb_paper->Show(HeroEquipment::GetHeroEquipmentPapers(), true);
    CallIfThere(BottomBarController::Get(), &BottomBarController::DisplayStatus);
}

void HeroEquipmentController::OnEquipmentOrder() {
    isEquipmentGroup = !isEquipmentGroup;
    // Builds the list anew, since a mere repaint would keep the cards in their old order.
    DisplayEquipmentItemViews();
}

void HeroEquipmentController::OnCombine() {
    Hide();
    HeroEquipmentCombineController::Get()->Show();
}

void HeroEquipmentController::OnMysteryBox() {
    HeroEquipmentMysteryBoxController::Get()->Show();
    Hide();
}

void HeroEquipmentController::OnHelper() {
    EquipmentPaperDialog::Close();
    EquipmentHelper::Get()->Show();
}

// The tip does not follow its card, so it would be left hanging over another one.
void HeroEquipmentController::OnValueChanged() { EquipmentPaperDialog::Close(); }

}  // namespace Orvane::Game::Lumbrell::Hero
