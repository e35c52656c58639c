// The display of a battle: level, waves, purse, powers, people, and the characters to place.
#pragma once

#include <string>
#include <vector>

#include "defence/board/BoardHud.h"
#include "defence/board/people/DragingButtonPeople.h"
#include "defence/ui/hud/PowerView.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::Defence {

class UIController : public BoardHud {
public:
    // The scene's, or nothing.
    static Ref<UIController> Get() { return dynamic_cast<UIController *>(instance.Live()); }
    // Shows everything for the first time.
    void FirstFrame() override;
    // Keeps the counters up to date.
    void PhysicsStep() override { Display(); }

    // ---- News from the battle; without a display these do nothing
    // Shows the number of a wave that begins, and flashes its warning.
    static void WavesNum(int num, int tot);
    // Says who is coming.
    static void SetEnemysGroupsInfo(const std::string &text);
    // Shows the buttons of the people whom the player has.
    static void DisplayPeopleInfo();
    // Takes all spots for towers away.
    static void DestroyLandPlace();

    // ---- Buttons
    // Goes home, unless that would throw a victory away.
    void OnLeave();
    // Switches the sound on or off.
    void OnMusic();
    // Says that there are no hints left.
    void OnHint();
    // Hides the panel of hints, if there is one.
    void OnHintClose();
    // Plays the level of the player's rank.
    void OnToDefenceMain();
    // Loads the scene "main".
    void OnRelod();

    Ref<Object> groupsObj, im_groupsEmemyHint, obj_hintContent;
    Ref<Text> tx_groupsNum, tx_groupsInfo, tx_lvInfo, tx_golds, tx_foods, tx_bows, tx_Land;
    Ref<Image> btn_music, progress;
    std::vector<Ref<PowerView>> powers;
    // Each stands in a holder of its own, which is shown and hidden.
    Ref<DragingButtonPeople> soliderNumValue, farmerNumValue, artisanNumValue, builderNumValue;

    MORE_FIELDS(BoardHud, groupsObj, im_groupsEmemyHint, obj_hintContent, tx_groupsNum, tx_groupsInfo, tx_lvInfo,
                tx_golds, tx_foods, tx_bows, tx_Land, btn_music, progress, powers, soliderNumValue, farmerNumValue,
                artisanNumValue, builderNumValue)
    MORE_METHODS(BoardHud, OnLeave, OnMusic, OnHint, OnHintClose, OnToDefenceMain, OnRelod)

protected:
    // ---- What the board asks
    void ShowProgress() override;
    void ShowLevel() override;
    void ShowPowers() override;

private:
    // Writes the counters.
    void Display();
    // Gives the sound button the picture of its state.
    void ShowMusic();
};

}  // namespace Orvane::Game::Lumbrell::Defence
