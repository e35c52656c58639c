// The bubble that cheers the miners on.
#pragma once

#include "engine/animator.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell {

class MinerDialog : public Component {
public:
    // Lets the clip run on unscaled time.
    void FirstFrame() override;
    // Shows one of the lines.
    void UpdateDialog();

    Ref<Text> tx_dialogs;
    Ref<Animator> ani;
    std::vector<std::string> dialogs{
        "奇珍异宝统统将收入囊中！",
        "我的大刀早已蠢蠢欲动",
        "拿出你的工具，凿出一片黄金地",
        "一鼓作气开采出你的运气",
        "一马当先，全员采矿，奇珍异宝在向你招手",
        "宝贝在向你走来，只要你努力，全都是你的",
    };

    FIELDS(tx_dialogs, ani, dialogs)
    METHODS(UpdateDialog)
};

}  // namespace Orvane::Game::Lumbrell
