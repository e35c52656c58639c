// A task in either list: its points, its progress, and the button that goes to it or claims it.
#pragma once

#include <functional>

#include "data/purse/BlockPropType.h"
#include "engine/ui.h"
#include "hero/daily/Task.h"

namespace Orvane::Game::Lumbrell::Hero {

class TaskCell : public Component {
public:
    // Shows a task.
    void Display(const Task &task);
    // Shows what it pays besides its points.
    void DisplayReward(BlockPropType type, int num);
    // Calls `go` or `claim`, as the task stands.
    void OnClick();

    Task model;
    std::function<void()> go, claim;
    Ref<Text> tx_active, tx_task, tx_progress, tx_reward;
    Ref<Slider> slider;
    Ref<Image> img_reward;
    Ref<Object> btn_no, btn_done, btn_complete;

    FIELDS(tx_active, tx_task, tx_progress, tx_reward, slider, img_reward, btn_no, btn_done, btn_complete)
    METHODS(OnClick)
};

}  // namespace Orvane::Game::Lumbrell::Hero
