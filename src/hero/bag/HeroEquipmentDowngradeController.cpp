#include "hero/bag/HeroEquipmentDowngradeController.h"

#include "foundation/ui/Toast.h"
#include "hero/bag/HeroEquipmentController.h"
#include "hero/bag/HeroEquipmentHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(HeroEquipmentDowngradeController, "Hero.HeroEquipmentDowngradeController");

void HeroEquipmentDowngradeController::Show(const HeroEquipment &piece) {
    using namespace HeroEquipmentHelper;
    equipment = piece;
    Show();
    tx_title->text = BaseBlockPropTypeHelper::GetEquipmentName(piece.type);
    equipmentMainView->Display(piece, false, false);
    equipmentBaseView->Display(Sample(piece.type), false, false);
    equipmentGoldView->Display(Amount(BlockPropType::MainGold, piece.upg_gold), false, false);
    equipmentPaperView->Display(Amount(BaseBlockPropTypeHelper::GetPaperType(piece.type), piece.upg_dp), false, false);
}

void HeroEquipmentDowngradeController::OnEquipmentDowngrade() {
    HeroEquipmentHelper::DemoteEquipments(equipment, [self = Ref(this)] {
        Toast::Show("降级成功!", 2);
        if (self) self->PlayAnimator("return", 1);
        HeroEquipmentController::ReDisplayEquipmentItemViews();
    });
}

}  // namespace Orvane::Game::Lumbrell::Hero
