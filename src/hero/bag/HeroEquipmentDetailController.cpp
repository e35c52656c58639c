/*
 * Shows one piece in full and starts the changes to it. The dialog works on a copy, which Display
 * fetches again from the table by id before it paints head, quality steps and prices. Upgrades
 * leave the dialog open and repaint it when the reply comes, while Change and the downgrade close
 * it. Changes to the stored piece reach the bag through its ReDisplayEquipmentItemViews. A preview
 * keeps the piece it was given and has no buttons.
 */
#include "hero/bag/HeroEquipmentDetailController.h"

#include "engine/format.h"
#include "foundation/assets/IconResController.h"
#include "foundation/ui/AudioController.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/CallIfThere.h"
#include "hero/bag/HeroEquipmentController.h"
#include "hero/bag/HeroEquipmentDowngradeController.h"
#include "hero/bag/HeroEquipmentResController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(EquipmentQualityStep, "Hero.EquipmentQualityStep");
COMPONENT_NAMED(HeroEquipmentDetailController, "Hero.HeroEquipmentDetailController");

namespace {

using namespace BaseBlockPropTypeHelper;
using Pictures = HeroEquipmentResController;

constexpr float FullHeight = 1420, ButtonsHeight = 260;

// The colour of a price that is covered, or is not.
Colour PriceColour(bool isCovered) { return isCovered ? Palette::Ink : Palette::Vermilion; }

}  // namespace

void EquipmentQualityStep::Display(const HeroEquipmentData &row, bool isReached) {
    im_background->picture = isReached ? Pictures::GetEquipmentBackgroundDotSprite(row.quality_type)
                                       : Pictures::GetEquipmentBackgroundSprite(row.quality_type);
    lockedObj->SetActive(!isReached);
    tx_info->text = GetQualityName(row.quality_type) + "：" + row.note;
    tx_info->colour = isReached ? Palette::Ink : Palette::SoftInk;
}

void HeroEquipmentDetailController::Show(const HeroEquipment &piece, bool isEquipped, bool preView) {
    equipment = piece;
    isPreView = preView;
    SetActive(true);
    PlayAnimator("show", 1);
    // Exactly one of these two is active, depending on whether the piece was opened from a slot of
    // the hero.
    onEquipmentUseObj->SetActive(!isEquipped);
    onEquipmentUnUseObj->SetActive(isEquipped);
    obj_btns->SetActive(!isPreView);
    obj_downgrade->SetActive(!isPreView);
    // A preview has no row of buttons, so the page shrinks to 1420 - 260 = 1160.
    rt_root->SetHeight(isPreView ? FullHeight - ButtonsHeight : FullHeight);
    Display();
}

void HeroEquipmentDetailController::Display() {
    // A preview's sample is kept as it was passed in. For an owned piece that the table no longer
    // has, value_or keeps the last copy, so the page still has something to show.
    if (!isPreView) equipment = HeroEquipment::GetHeroEquipmentById(equipment.id).value_or(equipment);
    DisplayHead();
    DisplayLockedQuality();
    DisplayPrices();
}

void HeroEquipmentDetailController::DisplayHead() {
    equipmentItemView->MysteryBoxDisplay(equipment);
    // Must follow MysteryBoxDisplay, which switches this part of the card on.
    equipmentItemView->im_detailed->SetActive(false);
    tx_equipmentName->text = GetEquipmentName(equipment.type);
    tx_quality->text = GetQualityName(equipment.type);
    im_qualityName->picture = Pictures::GetQualityNameSprite(equipment.type);
    tx_level->text = Format("<size=32>等级:</size><color=\"#FF6A00\"> {0}/{1}</color>", equipment.lv, equipment.max_lv);
    // A piece shows either attack or health, never both.
    atkItemViewObj->SetActive(IsAtk(equipment.type));
    hpItemViewObj->SetActive(!IsAtk(equipment.type));
    tx_equipmentAtkValue->text = NumberText(equipment.atk);
    tx_equipmentHpValue->text = NumberText(equipment.hp);
}

void HeroEquipmentDetailController::DisplayLockedQuality() {
    const std::vector<HeroEquipmentData> rows = HeroEquipmentData::GetHeroEquipmentDatas(equipment.type);
    // The first row gives just the description, and step n shows row n + 1. Four steps therefore
    // need at least five rows; with fewer, the section stays as it is and no row is read past the
    // end.
    if (rows.size() <= steps.size()) return;
    tx_describeInfo->text = rows.front().describe;
    for (size_t step = 0; step < steps.size(); ++step)
        steps[step]->Display(rows[step + 1], rows[step + 1].quality_type <= equipment.quality_type);
    // Only a weapon gains something of its own by being good.
    steps.front()->SetActive(equipment.type < BlockPropType::EquipmentArmourStart);
}

void HeroEquipmentDetailController::DisplayPrices() {
    const HeroEquipmentValue price = HeroEquipmentHelper::GeteQuipmentValue(equipment.lv);
    const HeroEquipmentValue means = HeroEquipmentHelper::MeansFor(equipment);
    tx_goldValue->text = HeroEquipmentHelper::GoldText(equipment);
    // Having exactly the price is enough: 500 gold against a price of 500 keeps the normal colour,
    // 499 turns it to the warning one.
    tx_goldValue->colour = PriceColour(means.gold >= price.gold);
    tx_paperValue->text = HeroEquipmentHelper::PaperText(equipment);
    tx_paperValue->colour = PriceColour(means.paper >= price.paper);
    im_paperIcon->picture = IconResController::GetIcon(GetPaperType(equipment.type));
    // At the highest level there is nothing left to buy, so prices and both upgrade buttons make
    // way for the tip.
    const bool isHighest = equipment.lv >= equipment.max_lv;
    for (const Ref<Object> &part : {goldObj, paperObj, onEquipmentUpgradeObj, onEquipmentUpgradeQuickObj})
        part->SetActive(!isHighest);
    tipObj->SetActive(isHighest);
}

// Display runs first, so that the level judged is the stored one and not that of an older copy.
// Gold is checked before papers and the level last, so a player short of both is told about the
// gold only.
bool HeroEquipmentDetailController::CanUpgrade() {
    Display();
    const HeroEquipmentValue price = HeroEquipmentHelper::GeteQuipmentValue(equipment.lv);
    const HeroEquipmentValue means = HeroEquipmentHelper::MeansFor(equipment);
    if (means.gold < price.gold) Toast::Show("金币不足！", 2);
    else if (means.paper < price.paper) Toast::Show("图纸不足！", 2);
    else if (equipment.lv >= equipment.max_lv) Toast::Show("已达最高级！", 2);
    else return true;
    return false;
}

// Makes the callback that both kinds of upgrade share. It keeps only the pointer to the text,
// which must outlive the reply, as a string literal does. The dialog is looked up when the reply
// comes, since it may have been closed meanwhile; the toast, the sound and the bag's repaint
// happen regardless.
HeroEquipmentHelper::Done HeroEquipmentDetailController::Upgraded(const char *toast) {
    return [toast] {
        CallIfThere(Current(), &HeroEquipmentDetailController::Display);
        Toast::Show(toast, 2);
        AudioController::PlayGold();
        HeroEquipmentController::ReDisplayEquipmentItemViews();
    };
}

void HeroEquipmentDetailController::OnEquipmentUpgrade() {
    if (CanUpgrade()) HeroEquipmentHelper::EquipmentUpgrade(equipment, Upgraded("升级成功！！！"));
}

void HeroEquipmentDetailController::OnEquipmentUpgradeQuick() {
    // The check covers one level only: it shows that the next step can be paid, not how many steps
    // will follow.
    if (CanUpgrade()) HeroEquipmentHelper::EquipmentUpgradeQuick(equipment, Upgraded("一键升级成功"));
}

void HeroEquipmentDetailController::Change(HeroEquipmentHelper::Change change, const char *toast) {
    // The Ref tells whether this dialog still exists when the change is done. The bag is repainted
    // in either case, and the toast appears only when the game does not run locally. As in
    // Upgraded, the text must outlive the call.
    HeroEquipmentHelper::EquipmentChange(change, equipment, [self = Ref(this), toast] {
        HeroEquipmentController::ReDisplayEquipmentItemViews();
        if (self) self->OnClose();
        if (!AppConfig::IsLocal) Toast::Show(toast, 2);
    });
}

void HeroEquipmentDetailController::OnEquipmentDowngrade() {
    // Level 1 is the lowest, so the downgrade page is not opened for it.
    if (equipment.lv <= 1) return Toast::Show("当前为最低级别！", 2);
    // The piece is handed over before this dialog closes, while its copy still exists.
    HeroEquipmentDowngradeController::Get()->Show(equipment);
    OnClose();
}

}  // namespace Orvane::Game::Lumbrell::Hero
