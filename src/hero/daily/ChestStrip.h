// A bar of days or points with a chest at each threshold: in the sign-in, the challenge and the daily tasks.
#pragma once

#include <functional>
#include <vector>

#include "engine/ui.h"
#include "hero/daily/HeroReward.h"

namespace Orvane::Game::Lumbrell::Hero {

// One chest.
class ChestCell : public Component {
public:
    // Shows a chest with these rewards to a player with so many points.
    void Display(std::vector<HeroReward> rewards, int points);
    // Tells its strip of a tap.
    void OnClick();
    // Its first reward, which stands for all.
    const HeroReward &Model() const { return rds.front(); }

    std::vector<HeroReward> rds;
    bool isReached = false;
    Ref<Image> img_reward;
    Ref<Text> tx_value;
    Ref<Object> obj_available, obj_received;

    FIELDS(img_reward, tx_value, obj_available, obj_received)
    METHODS(OnClick)
};

class ChestStrip : public Component {
public:
    // Shows a chest for each value among the rewards, and how far the points reach.
    void Display(const std::vector<HeroReward> &list, int points);
    // The same chests, for other points.
    void Display(int points) { Display(rewards, points); }
    // Shows for a moment what a chest holds, its packs unopened.
    void Preview(const ChestCell &chest);

    std::vector<HeroReward> rewards;
    std::function<void(const ChestCell &)> tapped;
    // The points from one end of the bar to the other.
    int span = 100;
    // Every second chest stands below the bar.
    bool isStaggered = false;
    Ref<Slider> slider;
    Ref<Text> tx_active;
    Ref<Object> tf_chests;
    Ref<Rect> rt_panel;

    FIELDS(span, isStaggered, slider, tx_active, tf_chests, rt_panel)
};

}  // namespace Orvane::Game::Lumbrell::Hero
