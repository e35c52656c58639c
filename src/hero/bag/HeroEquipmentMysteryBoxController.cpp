/*
 * Runs a sheet with two pages: an intro with the counts, and the piece that a box held. A video
 * and a key both end in OnOpenFinished, which asks the server for the box. The reply starts a
 * chest and closes the sheet, and ShowOpen brings it back on the second page.
 */
#include "hero/bag/HeroEquipmentMysteryBoxController.h"

#include "app/ads/Ad.h"
#include "data/purse/EmpResource.h"
#include "engine/format.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/CallIfThere.h"
#include "hero/bag/EquipmentPreView.h"
#include "hero/bag/HeroEquipmentController.h"
#include "hero/battle/HeroResController.h"
#include "hero/campaign/AskServer.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(HeroEquipmentMysteryBoxController, "Hero.HeroEquipmentMysteryBoxController");

namespace {

// The boxes up to the next one that is certain to hold a quality.
int BoxesUntil(int every) { return every - HeroMysteryBox::OpenMysteryBoxNum() % every; }

}  // namespace

void HeroEquipmentMysteryBoxController::Show() {
    Sheet::Show();
    introObj->SetActive(true);
    openObj->SetActive(false);
    Display();
    // The stored counts are drawn at once, and again when the server has answered.
    HeroHttpHelper::GetMysteryBox(
        [self = Ref(this)] { CallIfThere(self, &HeroEquipmentMysteryBoxController::Display); });
}

void HeroEquipmentMysteryBoxController::Display() {
    // With a step of 10 and 23 boxes opened, BoxesUntil gives 10 - 3 = 7. At exactly 20 it gives
    // 10, never 0.
    tx_tp1->text = Format("{0}次内必得<color=#A85799>完美</color>装备", BoxesUntil(HeroMysteryBox::PerfectEvery));
    tx_tp2->text = Format("{0}次内必得<color=#EED487>史诗</color>装备", BoxesUntil(HeroMysteryBox::EpicEvery));
    tx_tp3->text = Format("{0}次内必得<color=#EA737C>传奇</color>装备", BoxesUntil(HeroMysteryBox::LegendaryEvery));
    tx_adTip->text = Format("剩余<color=#EA737C>{0}</color>次", HeroMysteryBox::TodayCanWatchAdNum());
    tx_keys->text =
        Format("{0}/({1:N0})", HeroMysteryBox::KeysPerBox, EmpResource::GetRealValue(BlockPropType::MainGoldKey));
}

void HeroEquipmentMysteryBoxController::OnAdOpenMysteryBox() {
    Display();
    if (HeroMysteryBox::TodayCanWatchAdNum() <= 0) return Toast::Show("今天免费次数已经用完！", 2);
    // The callback captures nothing and OnOpenFinished is static, so a watched video still gets
    // its box after the sheet has gone.
    WatchThenClaim(AdUserActionType::HeroMysteryBox, [] {
        Ad::Add(AdUserActionType::HeroMysteryBox, 0);
        OnOpenFinished(OpenMysteryBoxType::Ad);
    });
}

void HeroEquipmentMysteryBoxController::OnOpenFinished(OpenMysteryBoxType type) {
    HeroHttpHelper::OpenMysteryBox(type, [](const HeroMysteryBox &box) {
        // Without a sheet there is no chest to play, and only the bag is redrawn.
        if (instance) instance->PlayChest(box);
        else HeroEquipmentController::Display();
    });
}

void HeroEquipmentMysteryBoxController::PlayChest(const HeroMysteryBox &box) {
    // The last chest must go before its reference is overwritten.
    CallIfThere(mysteryBox, &BlockMysteryBox::Clean);
    mysteryBox = HeroResController::GetMysteryBox(object->Parent())->Get<BlockMysteryBox>();
    mysteryBox->Open(box);
    // Calls the base directly, because this class's own OnClose would clean the chest that has
    // just opened.
    BaseHeroDialogController::OnClose();
}

void HeroEquipmentMysteryBoxController::ShowOpen(const HeroMysteryBox &box) {
    using namespace BaseBlockPropTypeHelper;
    // The own Show would go back to the intro page and ask for the counts again.
    Sheet::Show();
    introObj->SetActive(false);
    openObj->SetActive(true);
    // If the piece isn't stored, the card stays as it was; the name below comes from the box
    // itself.
    if (const auto piece = HeroEquipment::GetHeroEquipmentById(box.equipment_id))
        equipmentItemView->MysteryBoxDisplay(*piece);
    tx_piece->text = GetQualityName(box.prop_type) + "·" + GetEquipmentName(box.prop_type);
    Display();
}

void HeroEquipmentMysteryBoxController::OnClose() {
    CallIfThere(mysteryBox, &BlockMysteryBox::Clean);
    Sheet::OnClose();
    HeroEquipmentController::Display();
}

void HeroEquipmentMysteryBoxController::OnShowPreView() { EquipmentPreView::Get()->Show(); }

}  // namespace Orvane::Game::Lumbrell::Hero
