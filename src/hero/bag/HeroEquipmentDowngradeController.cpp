/*
 * Shows what taking a piece back to level 1 would bring, and asks for it. Opening on a piece fills
 * four cards: the piece as it is, the same piece at level 1, and the gold and papers that come
 * back. The request goes through HeroEquipmentHelper, which has stored the new level and purse
 * before the callback here redraws the bag.
 */
#include "hero/bag/HeroEquipmentDowngradeController.h"

#include "foundation/ui/Toast.h"
#include "hero/bag/HeroEquipmentController.h"
#include "hero/bag/HeroEquipmentHelper.h"
#include "hero/bag/HeroEquipmentResController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(HeroEquipmentDowngradeController, "Hero.HeroEquipmentDowngradeController");

void HeroEquipmentDowngradeController::Show(const HeroEquipment &piece) {
    using namespace HeroEquipmentHelper;
    // Kept because OnEquipmentDowngrade and a reopening without arguments both work from this
    // copy.
    equipment = piece;
    Sheet::Show();
    tx_title->text = BaseBlockPropTypeHelper::GetEquipmentName(piece.type);
    equipmentMainView->Display(piece, false, false);
    equipmentBaseView->Display(Sample(piece.type), false, false);
    // Upgrades add their price to upg_gold, so two that cost 100 and 150 show 250 here.
    equipmentGoldView->Display(Amount(BlockPropType::MainGold, piece.upg_gold), false, false);
    equipmentPaperView->Display(Amount(BaseBlockPropTypeHelper::GetPaperType(piece.type), piece.upg_dp), false, false);
}

void HeroEquipmentDowngradeController::Show() {
    Sheet::Show();
    Display();
}

void HeroEquipmentDowngradeController::Display() {
    using namespace BaseBlockPropTypeHelper;
    if (std::ssize(HeroEquipmentData::GetHeroEquipmentDatas(equipment.type)) < int(EquipmentQualityType::Legendary))
        return;
    if (im_qualityName) im_qualityName->picture = HeroEquipmentResController::GetQualityNameSprite(equipment.type);
    if (tx_quality) tx_quality->text = GetQualityName(equipment.type);
    if (tx_equipmentName) tx_equipmentName->text = GetEquipmentName(equipment.type);
    if (tx_goldValue) tx_goldValue->text = HeroEquipmentHelper::GoldText(equipment);
    if (tx_paperValue) tx_paperValue->text = HeroEquipmentHelper::PaperText(equipment);
}

void HeroEquipmentDowngradeController::OnEquipmentDowngrade() {
    // The sheet may be gone when the answer comes, so only the animation depends on self. A failed
    // request doesn't reach this callback.
    HeroEquipmentHelper::DemoteEquipments(equipment, [self = Ref(this)] {
        Toast::Show("降级成功!", 2);
        if (self) self->PlayAnimator("return", 1);
        HeroEquipmentController::ReDisplayEquipmentItemViews();
    });
}

}  // namespace Orvane::Game::Lumbrell::Hero
