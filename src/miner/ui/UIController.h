// The root of the mine's screen.
#pragma once

#include "engine/object.h"

namespace Orvane::Game::Lumbrell::Miner {

class UIController : public Component {
public:
    static Ref<UIController> Instance() { return instance; }

    Ref<Object> tf_content, tf_hp;
    // What the last reward row granted.
    static inline int gold = 0;

    static void SetParent(const Ref<Object> &tf);
    static Vec2 GetHpPos();
    static void DisplayReward();
    void OnHelp();
    void OnPause();

    FIELDS(tf_content, tf_hp)
    METHODS(OnHelp, OnPause)

private:
    static inline Ref<UIController> instance;
};

}  // namespace Orvane::Game::Lumbrell::Miner
