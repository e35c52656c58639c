/*
 * Fills a row of the tree and takes clicks on it. DevelopmentItemView looks up the step at its
 * index and gives it to both halves, the step proper and its talent; each keeps a copy, which it
 * later passes to the controller's dialog. Rows are reused, so a load has to set everything that
 * an earlier step may have left behind.
 */
#include "hero/growth/DevelopmentItemView.h"

#include <cmath>

#include "engine/format.h"
#include "hero/battle/HeroResController.h"
#include "hero/growth/DevelopmentController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(DevelopmentItemViewSubMain, "Hero.DevelopmentItemViewSubMain");
COMPONENT_NAMED(DevelopmentItemViewSubMaster, "Hero.DevelopmentItemViewSubMaster");
COMPONENT_NAMED(DevelopmentItemView, "Hero.DevelopmentItemView");

namespace {

// The attribute whose icon a step has.
HeroUpgradeType IconOf(DevelopmentMainType type) {
    switch (type) {
    case DevelopmentMainType::Atk: return HeroUpgradeType::ATK;
    case DevelopmentMainType::Hp: return HeroUpgradeType::HP;
    case DevelopmentMainType::Def: return HeroUpgradeType::DEF;
    // Types without a case of their own share the RCVR icon.
    default: return HeroUpgradeType::RCVR;
    }
}

}  // namespace

void DevelopmentItemViewSubMain::LoadData(const HeroDevelopment &step) {
    developmentData = step;
    object->name = Format("step{0}", step.main_index);
    tx_name->text = step.main_name;
    tx_lv->text = Format("{0}", step.lv);
    im_lvBackground->picture = HeroResController::GetDevelopmentSprite(HeroUpgradeType::LvBg, step.main_status);
    im_lvBackground->SetActive(step.main_type == DevelopmentMainType::Atk);
    im_itemBg->picture = HeroResController::GetDevelopmentSprite(HeroUpgradeType::Empty, step.main_status);
    im_icon->picture = HeroResController::GetDevelopmentSprite(IconOf(step.main_type), step.main_status);
    upgradeAbleObj->SetActive(step.IsNextMain());
}

void DevelopmentItemViewSubMain::OnShowTip() { DevelopmentController::Get()->ShowMainDialog(object, developmentData); }

void DevelopmentItemViewSubMaster::LoadData(const HeroDevelopment &step) {
    developmentData = step;
    // Called for both outcomes, since a reused row may have been hidden by a step without a
    // talent.
    SetActive(step.HasTalent());
    if (!step.HasTalent()) return;
    // Raises the status in the copy only, and before the pictures and IsNextMaster read it; the
    // step passed in stays as it is.
    if (HeroDevelopmentMaster::IsActivation(step.master_type)) developmentData.master_status = 1;
    object->name = Format("talent{0}", step.master_index);
    tx_name->text = step.master_name;
    im_itemBg->picture = HeroResController::GetDevelopmentSprite(HeroUpgradeType::Empty, developmentData.master_status);
    // The name is built from the type: one called X gives hero_talentX when active, and
    // hero_talentXDisable when not.
    im_icon->picture =
        "hero_talent" + EnumName(step.master_type) + (developmentData.master_status > 0 ? "" : "Disable");
    upgradeAbleObj->SetActive(developmentData.IsNextMaster());
}

void DevelopmentItemViewSubMaster::OnClick() {
    DevelopmentController::Get()->ShowMasterDialog(object, developmentData);
}

void DevelopmentItemView::LoadData(int place) {
    // Set before Display, which finds the step by it; Push later uses it to remove the right
    // entry.
    index = place;
    SetActive(true);
    Display(false);
}

void DevelopmentItemView::Display(bool isActivated) {
    const auto step = HeroDevelopment::GetHeroDevelopment(index);
    // An index without a step leaves the row showing what it had.
    if (!step) return;
    mainView->LoadData(*step);
    masterView->LoadData(*step);
    if (isActivated) PlayAnimator("play", 1);
}

void DevelopmentItemView::Frame() {
    // Measures both ways, so rows leave at the top and at the bottom alike. Push hides the row
    // until Display takes it up again.
    if (std::abs(Position().y) > offset) DevelopmentContentView::Push(this);
}

}  // namespace Orvane::Game::Lumbrell::Hero
