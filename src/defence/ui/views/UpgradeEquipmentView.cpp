/*
 * Keeps the guard's two pieces on show and offers their upgrades. Show decides whether the panel
 * appears and starts a timer that calls Display again and again. Both ways to upgrade first check
 * that the piece is unlocked, then work through GuardArms and refresh the panel.
 */
#include "defence/ui/views/UpgradeEquipmentView.h"

#include "app/ads/AdHelper.h"
#include "defence/ui/views/GuardArms.h"
#include "defence/units/WeaponsController.h"
#include "empire/army/EmpGuarder.h"
#include "engine/format.h"
#include "foundation/ui/Toast.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(UpgradeEquipmentView, "Defence.UpgradeEquipmentView");

namespace {

// The court's clock goes on behind the dialog, and prices follow its corruption.
constexpr float SecondsBetweenPrices = 0.5f;

using GuardArms::PriceOf;
using GuardArms::Upgrade;

// Whether a piece can be upgraded; says so when it cannot.
bool CheckUnlocked(bool isSword) {
    if (PriceOf(isSword) < 0) Toast::Show("还没有激活该道具！", 2);
    return PriceOf(isSword) >= 0;
}

// A price as the buttons show it, which say so when it has to be borrowed.
std::string PriceText(bool isSword) {
    // A locked piece has a negative price, which must not reach CostOf.
    if (PriceOf(isSword) < 0) return "未激活";
    const ZurezaDeru::Price cost = GuardArms::CostOf(isSword);
    return Format(cost.isShort ? "{0:N0}金\n<size=28>须借贷</size>" : "{0:N0}金", cost.gold);
}

}  // namespace

void UpgradeEquipmentView::Show() {
    const EmpGuarder &guard = EmpGuarder::GetData();
    // Ends the former timer, so that a second Show does not run two, and a hidden panel is not
    // brought back by Display.
    StopAll();
    if (guard.status < 0 || guard.sword_lv < 0) return SetActive(false);
    Display();
    Every(SecondsBetweenPrices, SecondsBetweenPrices, [this] { Display(); });
}

void UpgradeEquipmentView::Display() {
    SetActive(true);
    tx_sword_name->text = EmpGuarder::SwordName();
    tx_armour_name->text = EmpGuarder::ArmourName();
    im_sword->picture = WeaponsController::GetSword(EmpGuarder::Data().sword_lv);
    im_armour->picture = WeaponsController::GetArmor(EmpGuarder::Data().armour_lv);
    tx_sword_sub_lv->text = Format("{0}级", EmpGuarder::GetSwordLv());
    tx_armour_sub_lv->text = Format("{0}级", EmpGuarder::GetArmourLv());
    tx_sword_up_price->text = PriceText(true);
    tx_armour_up_price->text = PriceText(false);
    // Both pieces share one line about loans, so the armour's terms are joined to the sword's.
    ZurezaDeru::LoanTerms loan = GuardArms::CostOf(true).loan;
    loan.Include(GuardArms::CostOf(false).loan);
    tx_loan->text = loan.Line();
}

void UpgradeEquipmentView::UpgradeForVideo(bool isSword) {
    if (!CheckUnlocked(isSword)) return;
    const auto video = isSword ? AdUserActionType::DefenseUpgradeSword : AdUserActionType::DefenseUpgradeArmour;
    // The upgrade waits for the reward and is booked as not paid in gold. The callback copies
    // isSword, as this call may have returned by then.
    AdHelper::OnAdReward(
        video, this, [isSword] { Upgrade(isSword, false); }, [this] { Display(); });
}

void UpgradeEquipmentView::UpgradeForGold(bool isSword) {
    if (!CheckUnlocked(isSword)) return;
    // Relies on the check above, or a negative price would be paid.
    GuardArms::Pay(isSword);
    Upgrade(isSword, true);
    Display();
}

}  // namespace Orvane::Game::Lumbrell::Defence
