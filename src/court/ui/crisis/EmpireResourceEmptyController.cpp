#include "court/ui/crisis/EmpireResourceEmptyController.h"

#include "app/menus/Menus.h"
#include "court/events/Answering.h"
#include "court/offices/GrainMinister.h"
#include "court/ui/crisis/Measures.h"
#include "court/ui/kit/Counsel.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/army/DefenceWeapon.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(EmpireResourceEmptyController, "ZurezaDeru.EmpireResourceEmptyController");

void EmpireResourceEmptyController::Show() {
    DisplayButtons();
    BaseDialogController::Show();
}

void EmpireResourceEmptyController::DisplayButtons() {
    const bool isTaxed = EmpResourceHelper::FoodTaxed() > 0 || EmpResourceHelper::GoldTaxed() > 0;
    const bool isCityLost = EmpResourceHelper::LoseCityValue() > 0;
    btnTax->SetActive(!isTaxed);
    btnTax->Child("info")->Get<Text>()->text = Counsel::WithPriceOfTax("国库从此有进项，百姓则要靠存粮度日");
    btnDefence->SetActive(isCityLost);
    btnWeaponTrade->SetActive(isTaxed || !isCityLost);
}

void EmpireResourceEmptyController::OnTax() {
    OffierZhiSuNeiShiTasksHelper::OnFoodTax();
    DisplayButtons();
}

void EmpireResourceEmptyController::OnDefence() { Menus::Do("RecaptureCity"); }

void EmpireResourceEmptyController::OnChallenge() {
    Menus::Do("ChallengeInfoController");
    DisplayButtons();
}

void EmpireResourceEmptyController::OnWeaponTrade() {
    if (DefenceWeapon::IsBuildWeaponsFactory()) DisplayButtons();
    else Announce("兵器厂还没激活！");
}

void EmpireResourceEmptyController::OnWorship() {
    Measures::Worship();
    Measures::BackToTasks();
    OnClose();
}

void EmpireResourceEmptyController::OnRelief() {
    if (!Measures::RelieveOrBorrow()) return;
    Measures::BackToTasks();
    OnClose();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
