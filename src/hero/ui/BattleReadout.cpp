/*
 * Writes the running figures of a battle into texts and bars. Display refreshes them all through
 * DisplayDropped and DisplayTime, which read the current values anew at each call. Between calls
 * only isBossShown matters, as it picks the form of the time.
 */
#include "hero/ui/BattleReadout.h"

#include <utility>

#include "engine/format.h"
#include "hero/battle/DroppedController.h"
#include "hero/data/HeroLevel.h"
#include "hero/data/HeroUser.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(BattleReadout, "Hero.BattleReadout");

void BattleReadout::Display() {
    DisplayDropped();
    DisplayTime();
    tx_killedValue->text = Format("击杀:{0:N0}", HeroUser::Killed());
    tx_expLv->text = Format("等级:{0}", HeroLevel::ExpLv());
    sl_progressLevel->SetSilently(HeroLevel::ExpCur() / HeroLevel::Exp());
}

void BattleReadout::DisplayDropped() {
    const int pieces = DroppedController::DroppedEquipmentNum(), papers = DroppedController::DroppedDrawingPaperNum();
    tx_goldValue->text = Format("金币:{0}", DroppedController::DroppedGoldNum());
    tx_eqNum->text = Format("{0}", pieces);
    tx_dpNum->text = Format("{0}", papers);
    objEquipment->SetActive(pieces > 0);
    objDrawingPaper->SetActive(papers > 0);
}

void BattleReadout::DisplayTime() {
    constexpr int Minute = 60;
    const float time = HeroUser::Time(), duration = HeroLevel::Time();
    // Whole seconds, since rounding would show a minute's 60th second.
    const int seconds = ToInt(time);
    // The flag changes only once the run is finished. That call writes plain seconds, and later
    // ones return to the split form: 125 seconds read as 2 and 5.
    if (HeroUser::IsFinished && !std::exchange(isBossShown, true)) tx_timeValue->text = Format("时间：{0:N0}", time);
    else if (seconds < Minute) tx_timeValue->text = Format("时间:{0:N0}秒", seconds);
    else tx_timeValue->text = Format("时间:{0:N0}分{1:N0}秒", seconds / Minute, seconds % Minute);

    // A level without a duration shows 0 instead of dividing by zero, and time beyond the duration
    // stays at 100%. 90 of 120 seconds give 0.75, shown as 75.00%.
    const float progress = duration > 0 ? Clamp01(time / duration) : 0;
    sl_progressMain->SetSilently(progress);
    tx_progressMainValue->text = Format("关卡进度:{0:N2}%", progress * 100);
}

}  // namespace Orvane::Game::Lumbrell::Hero
