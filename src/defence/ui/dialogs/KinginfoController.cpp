/*
 * Takes a snapshot of the purse, the guards and the level each time the dialog opens; the texts
 * are not refreshed while it stays open. Only the ring changes from frame to frame.
 */
#include "defence/ui/dialogs/KinginfoController.h"

#include "data/purse/EmpResource.h"
#include "data/purse/EmpResourceHelper.h"
#include "defence/battle/KingController.h"
#include "empire/army/DefenseLevel.h"
#include "engine/format.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(KinginfoController, "Defence.KinginfoController");

void KinginfoController::Show() {
    constexpr int SecondSeatFrom = 4, ThirdSeatFrom = 7;
    BaseDialogController::Show();
    const int level = DefenseLevel::DefCurrentLevelId;
    tx_goldValue->text = Format("黄金：{0}两", ToInt(EmpResource::GoldValue()));
    tx_foodValue->text = Format("粮食：{0}", ToInt(EmpResourceHelper::FoodValue()));
    tx_arrowValue->text = Format("弓箭：{0}支", ToInt(EmpResourceHelper::ArrowValue()));
    tx_guarderValue->text = Format("侍卫：{0}个", KingController::GetGuarderNum());
    tx_areaValue->text = Format("疆域：{0}<size=20>平方公里</size>", ToInt(EmpResourceHelper::LandValue()));
    tx_lv->text = Format("当前第{0}关", level);
    // Adds two comparisons to get an index: levels up to 3 give 0, levels 4 to 6 give 1, and from
    // 7 on it is 2. So kings needs three entries, or at() throws.
    king->picture = kings.at(size_t(level >= SecondSeatFrom) + size_t(level >= ThirdSeatFrom));
}

void KinginfoController::Frame() {
    // Scaled by the frame's duration, so the ring turns equally fast at any frame rate.
    energyShieldObj->SetLocalAngle(energyShieldObj->LocalAngle() + m_RotationSpeed * Time::Delta());
}

}  // namespace Orvane::Game::Lumbrell::Defence
