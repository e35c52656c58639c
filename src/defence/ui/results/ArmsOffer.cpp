/*
 * Fills the offer of the guard's sword or armour, with isSword deciding picture, name, level and
 * cost alike.
 */
#include "defence/ui/results/ArmsOffer.h"

#include "defence/ui/views/GuardArms.h"
#include "defence/units/WeaponsController.h"
#include "empire/army/EmpGuarder.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(ArmsOffer, "Defence.ArmsOffer");

void ArmsOffer::Display(bool isFree, bool isOpen) {
    const EmpGuarder &guard = EmpGuarder::Data();
    icon->picture =
        isSword ? WeaponsController::GetSword(guard.sword_lv) : WeaponsController::GetArmor(guard.armour_lv);
    tx_name->text = isSword ? EmpGuarder::SwordName() : EmpGuarder::ArmourName();
    tx_sub_lv->text = Format("{0}级", isSword ? EmpGuarder::GetSwordLv() : EmpGuarder::GetArmourLv());
    // This only hides the price; its icon and text are written below in either case.
    priceObj->SetActive(isOpen);
    priceIcon->picture = isFree ? sp_ad : sp_gold;
    // A free step shows words in place of a number, and its cost is not looked up.
    tx_up_price->text = isFree ? "免费升级" : Format("{0:F0}", GuardArms::CostOf(isSword).gold);
}

}  // namespace Orvane::Game::Lumbrell::Defence
