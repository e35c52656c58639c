/*
 * Fills the dialog for one step and starts its purchase, by OnGold at once if HasGold agrees, or
 * by OnAd from the callback given to Watch; both end in Buy with HeroDevelopmentType::Main.
 */
#include "hero/growth/DevelopmentUpgradeMainDialog.h"

#include "engine/format.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(DevelopmentUpgradeMainDialog, "Hero.DevelopmentUpgradeMainDialog");

void DevelopmentUpgradeMainDialog::Display() {
    constexpr float BoughtHeight = 300, OpenHeight = 440;
    const HeroDevelopment &step = development;
    const bool isBought = step.main_status >= 1;
    const bool costsGold = step.main_upgtype == DevelopmentUpgradeType::Gold;
    tx_title->text = step.main_name;
    // The text is cut at its first '+' and main_value is written there instead, so "Attack+5" with
    // a value of 8 shows "Attack" and "+8". Without a '+', find returns npos and the whole text
    // stays.
    tx_info->text = Format("{0}<color=\"#FF6A00\">+{1}</color>", step.main_info.substr(0, step.main_info.find('+')),
                           NumberText(step.main_value));
    tx_price->text = Format("{0}", step.main_upgvalue);
    tx_adPrice->text = Format("看视频，付{0}金币", step.main_upgvalue);
    onGoldObj->SetActive(step.IsNextMain() && costsGold);
    onAdObj->SetActive(step.IsNextMain() && !costsGold);
    onWaitObj->SetActive(!isBought && !step.IsNextMain());
    GetRect()->SetHeight(isBought ? BoughtHeight : OpenHeight);
}

void DevelopmentUpgradeMainDialog::OnGold() {
    if (HasGold(development.main_upgvalue)) Buy(HeroDevelopmentType::Main, development, this);
}

void DevelopmentUpgradeMainDialog::OnAd() {
    // The callback keeps its own copy of the step, so the purchase is for the step asked about,
    // whatever the dialog holds by then.
    Watch(AdUserActionType::HeroDevelopmentMain, development.main_upgvalue,
          [step = development, self = Ref(this)] { Buy(HeroDevelopmentType::Main, step, self); });
}

}  // namespace Orvane::Game::Lumbrell::Hero
