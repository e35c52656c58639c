// The root of the mine's display.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell::Miner {

class UIController : public Component {
public:
    static Ref<UIController> Instance() { return instance; }

    // Puts an object among the blocks of the grid, where it is.
    static void SetParent(const Ref<Object> &tf);
    // Where health is shown, in the world: effects fly there.
    static Vec2 GetHpPos();
    // Books the coins that lie at the bottom of a level, and says so on the ground.
    static void DisplayReward();

    void Created() override { instance = this; }
    void FirstFrame() override;
    void OnHelp();
    void OnPause();

    // What holds the blocks, and the place of the health number.
    Ref<Object> tf_content, tf_hp;
    // The last reward.
    static inline int gold = 0;

    FIELDS(tf_content, tf_hp)
    METHODS(OnHelp, OnPause)

private:
    static inline Ref<UIController> instance;
};

}  // namespace Orvane::Game::Lumbrell::Miner
