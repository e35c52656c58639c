// The display of the challenge: level, progress, what was collected, and the characters to place.
#pragma once

#include "defence/board/BoardHud.h"

namespace Orvane::Game::Lumbrell::Challenge {

class UIController : public BoardHud {
public:
    // The scene's, or nothing.
    static Ref<UIController> Get() { return dynamic_cast<UIController *>(instance.Live()); }
    // Keeps the counters up to date.
    void PhysicsStep() override;
    // Starts the level anew.
    void OnReplay();
    // Leaves the challenge.
    void OnLeave();

    // Leaves for the fishing game.
    void OnFishing();

    // ---- Parts that a display may have; without them these do nothing
    // Shows the number of a wave.
    static void WavesNum(int num, int tot);
    // Describes the waves.
    static void SetEnemysGroupsInfo(const std::string &text);
    // Shows the bar of further buttons.
    static void DisplayButtons() { ShowButtons(true); }
    // Hides it.
    static void CloseButtons() { ShowButtons(false); }

    Ref<Object> groupsObj, buttonsObj;
    Ref<Text> groupsNum, groupsInfo;
    Ref<Text> tx_golds, tx_foods, tx_areas, tx_idiomsInfo, tx_lv;
    Ref<Image> progress;

    MORE_FIELDS(BoardHud, tx_golds, tx_foods, tx_areas, tx_idiomsInfo, tx_lv, progress, groupsObj, buttonsObj,
                groupsNum, groupsInfo)
    METHODS(OnReplay, OnLeave, OnFishing)

protected:
    // Also marks every button once the chain is complete.
    void ShowProgress() override;
    // Writes the bare number.
    void ShowLevel() override;

private:
    // Shows or hides the bar of further buttons.
    static void ShowButtons(bool shown);
};

}  // namespace Orvane::Game::Lumbrell::Challenge
