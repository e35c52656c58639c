// How the bag answers the campaign, the shared reward cells and the menus.
#include "app/menus/Menus.h"
#include "foundation/ModeHooks.h"
#include "hero/bag/HeroEquipmentController.h"
#include "hero/bag/HeroEquipmentHelper.h"
#include "hero/bag/HeroEquipmentMysteryBoxController.h"
#include "hero/bag/HeroEquipmentResController.h"
#include "hero/campaign/BagHooks.h"
#include "hero/ui/CampaignHooks.h"

namespace Orvane::Game::Lumbrell::Hero {

FILL(BagHooks::getHeroEquipments, HeroEquipmentHelper::GetHeroEquipments);
FILL(CampaignHooks::piecesArrived, HeroEquipmentController::OnPiecesArrived);
// Counted from the database rows, not from the count in the preferences.
FILL(BagHooks::boxesOpenedToday, HeroMysteryBox::GetTodayCount);
// The quality comes as a plain number; one that is no known quality ends up with the normal
// background.
FILL(ModeHooks::equipmentBackground, [](int quality) {
    return HeroEquipmentResController::GetEquipmentBackgroundSprite(EquipmentQualityType(quality));
});
// Only the code is known here, so the card shows a sample piece; it must carry an
// EquipmentItemView. The number is not used.
FILL(ModeHooks::showEquipment, [](const Ref<Object> &card, BlockPropType type, int) {
    card->Get<EquipmentItemView>()->MysteryBoxDisplay(HeroEquipmentHelper::Sample(type));
});

MENU_ACTION("HeroEquipmentMysteryBoxController", [] { HeroEquipmentMysteryBoxController::Get()->Show(); });

}  // namespace Orvane::Game::Lumbrell::Hero
