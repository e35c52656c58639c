// The figures at the top of the battlefield: loot, kills, experience, time and the way to the boss.
#pragma once

#include "engine/ui.h"
#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Hero {

class BattleReadout : public SceneSingleton<BattleReadout> {
public:
    // Keeps the figures up to date, also those that a dialog changes while the battle stands still.
    void LateFrame() override { Display(); }
    // Shows all figures.
    void Display();

    Ref<Object> objEquipment, objDrawingPaper;
    Ref<Text> tx_eqNum, tx_dpNum, tx_goldValue, tx_killedValue, tx_expLv, tx_timeValue, tx_progressMainValue;
    Ref<Slider> sl_progressLevel, sl_progressMain;

    FIELDS(objEquipment, objDrawingPaper, tx_eqNum, tx_dpNum, tx_goldValue, tx_killedValue, tx_expLv, tx_timeValue,
           tx_progressMainValue, sl_progressLevel, sl_progressMain)

private:
    // Shows the gold, and pieces and papers once the run has brought some.
    void DisplayDropped();
    // Shows the run's time, and how much of the level's duration that is.
    void DisplayTime();

    bool isBossShown = false;
};

}  // namespace Orvane::Game::Lumbrell::Hero
