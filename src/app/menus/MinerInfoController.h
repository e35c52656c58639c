// The door of the mine.
#pragma once

#include "engine/hook.h"
#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell {

class MinerInfoController : public DestroyOnClose<Dialog<MinerInfoController>> {
public:
    static constexpr std::string_view Template = "MinerInfoController";

    // Opens the dialog and gives the miner his lines.
    void Show() override;
    // Goes without letting the game run again.
    void OnClose2();
    // Goes down the mine; a life that is being played is saved first.
    void OnMine();

    // The slot machine's money theme is kept for the way back; false when it cannot be left now. That mode fills this.
    static inline Hook<bool()> saveMoneyTheme;

    Ref<Text> tx_title, tx_info, tx_targets, tx_dialogs;
    Ref<Object> dialogObj, closeObj, itemView, contentMain;
    std::vector<std::string> dialogs{"听说这里有大量的黄金宝藏！",
                                     "奇珍异宝统统将收入囊中！",
                                     "我的大刀早已蠢蠢欲动",
                                     "拿出你的工具，凿出一片黄金地",
                                     "一鼓作气开采出你的运气",
                                     "一马当先，全员采矿，奇珍异宝在向你招手",
                                     "宝贝在向你走来，只要你努力，全都是你的"};

    MORE_FIELDS(BaseDialogController, tx_title, tx_info, tx_targets, tx_dialogs, dialogObj, closeObj, itemView,
                contentMain, dialogs)
    MORE_METHODS(BaseDialogController, OnClose2, OnMine)
};

}  // namespace Orvane::Game::Lumbrell
