// The notice at the start of each rent period: how many spins, and how much is due after them.
#pragma once

#include "lucky/ui/BaseLuckyDialogController.h"

namespace Orvane::Game::Lumbrell::Lucky {

class LuckyStartController : public LuckyDialog<LuckyStartController> {
public:
    static constexpr std::string_view Template = "LuckyStartController";

    // Shows the period; the first one also with the level's task.
    void Show() override;
    // Notes that the player has begun, and closes.
    void OnStart();
    // The level's task with its missing targets, as a rule text.
    static std::string TaskText();

    Ref<Text> tx_title, tx_subLevel, tx_note;
    Ref<Object> tf_content, tf_contentLevelTarget;

    MORE_FIELDS(BaseLuckyDialogController, tx_title, tx_subLevel, tx_note, tf_content, tf_contentLevelTarget)
    METHODS(OnClose, OnStart)
};

}  // namespace Orvane::Game::Lumbrell::Lucky
