// The root of the mine's display.
#pragma once

#include "foundation/ui/SceneSingleton.h"

namespace Orvane::Game::Lumbrell::Miner {

class UIController : public SceneSingleton<UIController> {
public:
    // Puts an object among the blocks of the grid, where it is.
    static void SetParent(const Ref<Object> &tf);
    // Where health is shown, in the world: effects fly there.
    static Vec2 GetHpPos();
    // Books the coins that lie at the bottom of a level, and says so on the ground.
    static void DisplayReward();

    // Long screens see more rows, so that all columns fit on each.
    void FirstFrame() override;
    // Opens the help.
    void OnHelp();
    // Opens the pause dialog.
    void OnPause();

    // What holds the blocks, and the place of the health number.
    Ref<Object> tf_content, tf_hp;
    // The last reward.
    static inline int gold = 0;

    FIELDS(tf_content, tf_hp)
    METHODS(OnHelp, OnPause)
};

}  // namespace Orvane::Game::Lumbrell::Miner
