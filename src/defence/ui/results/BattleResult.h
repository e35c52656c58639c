// What the two results of a battle share: booking the outcome on the level, and the closing panel with its ways on.
#pragma once

#include <algorithm>
#include <string>

#include "defence/board/ResultDialog.h"
#include "engine/maths.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Defence {

class BattleResult : public ResultDialog {
public:
    // Whether no level follows the current one.
    static bool IsLastLevel();
    // Forgets the battle before its level is played again.
    static void ForgetBattle();

    // The marks and buttons of the closing panel.
    Ref<Object> successObj, failedObj, nextObj, replayObj;
    Ref<Text> tx_level_info;

    MORE_FIELDS(ResultDialog, successObj, failedObj, nextObj, replayObj, tx_level_info)

protected:
    // A reward of gold, with ten times what is left in the battle's purse.
    static int WithPurse(int gold);
    // A second reward, with five times the land that the battle has gained.
    static int WithArea(int amount);
    // What the enemy takes of a stock: so much, or all that is there.
    static int Loot(int wanted, float stock) { return std::min(wanted, ToInt(stock)); }
    // Clears the spots and counts the victory or defeat.
    void BookOutcome();
    // Shows the closing panel, with the level's number in a pattern.
    void ShowClosing(std::string_view levelPattern);
};

}  // namespace Orvane::Game::Lumbrell::Defence
