/*
 * Fills the pause dialog with a snapshot of the running battle. Show lets Display copy the worn
 * pieces, the level's progress and the fighting values into the widgets, and they stay as they are
 * until Display runs again. The numbers are read from the battle's own helpers, and nothing here
 * changes them. The run is left through OnExit, which hands the battle a new status.
 */
#include "hero/ui/HeroPauseController.h"

#include "engine/format.h"
#include "foundation/util/GameEnums.h"
#include "foundation/util/Utils.h"
#include "hero/bag/EquipmentItemView.h"
#include "hero/bag/HeroEquipmentResController.h"
#include "hero/battle/BattleStatus.h"
#include "hero/battle/GameController.h"
#include "hero/battle/PlayerController.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroUser.h"
#include "hero/data/HeroUserEquipmentHelper.h"
#include "hero/data/HeroUserHelper.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(HeroPauseController, "Hero.HeroPauseController");

// The status is checked before anything else, so a refused call neither moves nor refills the
// dialog.
void HeroPauseController::Show() {
    if (!BattleStatus::IsRunning()) return;
    object->SetLastSibling();
    BaseHeroDialogController::Show();
    Display();
}

void HeroPauseController::Display() {
    DisplayEquipment();
    DisplayValues();
    tx_lv->text = Format("第{0}关", HeroLevel::currentLv);
    tx_expLv->text = Format("等级:{0}", HeroLevel::ExpLv());
    tx_expValue->text = Format("{0}/{1}", ToInt(HeroLevel::ExpCur()), ToInt(HeroLevel::Exp()));
    // The bar takes the plain share while the text above shows whole numbers: 30 of 120 sets it to
    // 0.25.
    sl_progressLevel->SetSilently(HeroLevel::ExpCur() / HeroLevel::Exp());
    heldSlots->Display();
}

void HeroPauseController::DisplayEquipment() {
    using namespace HeroUserEquipmentHelper;
    // The same dialog can be shown again, and without this the cards of the last time would stay
    // beside the new ones.
    Utils::DestoryChilds(tf_equipment);
    for (const auto &piece : {EquipmentWeaponOrDefault(), EquipmentArmourOrDefault()}) {
        // Either piece may be missing; it then gets no card, and the other is still shown.
        if (!piece) continue;
        const Ref<EquipmentItemView> card = HeroEquipmentResController::GetEquipmentItemView(tf_equipment);
        card->Display(*piece, false, false);
        // A tap would open the bag's dialog, in which pieces can be changed in the middle of the battle.
        card->BanClick();
    }
}

void HeroPauseController::DisplayValues() {
    using Real = HeroUserHelper;
    // A factor of 1 means no change, so 1.25 reads as 25 and 1 as 0.
    const auto percentAbove = [](float factor) { return (factor - 1) * 100; };
    tx_hpValue->text = Format("生命值：{0:N0}/({1:N0})", HeroUser::CurrentHp(), Real::GetHp());
    tx_atkValue->text = Format("攻击力：{0:N0}/{1:N0}", Real::GetRealAtk(), HeroUser::BaseAtkValue());
    tx_rcvrValue->text = Format("恢复：+{0:N0}%", percentAbove(Real::GetRealRcvr()));
    tx_defValue->text = Format("减伤：{0:N0}", HeroUser::Def());
    tx_spdValue->text = Format("速度：{0:N2}", PlayerController::PlayerSpeed());
    // Only what exceeds 1 is shown: 3 reads as +2.
    tx_bpValue->text = Format("弹道穿透：+{0:N0}", Real::GetRealBp(1) - 1);
    tx_bsValue->text = Format("弹道速度：+{0:N0}%", percentAbove(Real::GetRealSpd(1)));
    tx_tdValue->text = Format("持续时间：+{0:N0}", percentAbove(Real::GetRealTd(1)));
    // This value is a share already, so nothing is subtracted: 0.2 reads as +20%.
    tx_reValue->text = Format("击退效果：+{0:N0}%", Real::Re() * 100);
    // The area grows with the square of the factor: 1.1 gives 1.21, which reads as +21%.
    tx_arValue->text = Format("子弹面积：+{0:N0}%", percentAbove(Real::GetRealAr(1) * Real::GetRealAr(1)));
}

// The status comes last, so GameoverExit is what remains set, whatever closing the dialog does to
// the battle.
void HeroPauseController::OnExit() {
    OnClose();
    GameController::SetStatus(GameStatus::GameoverExit);
}

}  // namespace Orvane::Game::Lumbrell::Hero
