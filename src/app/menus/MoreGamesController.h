// The smaller games, and what else there is to play.
#pragma once

#include "engine/ui.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell {

class MoreGamesController : public Dialog<MoreGamesController> {
public:
    static constexpr std::string_view Template = "MoreGamesController";

    // Makes room for the developers' tiles, and hides them from everybody else.
    void Created() override;
    // Closes the dialog.
    void OnExit() { OnClose(); }
    // Whether `Showed` is set and the dialog exists.
    static bool IsShowed() { return Showed && instance; }
    // Closes, and enters a game by the menu action of this name.
    void OnEnter(const std::string &handler);

    static inline bool Showed = false;
    bool isSuccess = false;
    Ref<Object> itemView, content;
    Ref<Text> tx_title, tx_info;
    std::vector<Ref<Object>> developerObjs;

    MORE_FIELDS(BaseDialogController, isSuccess, itemView, content, tx_title, tx_info, developerObjs)
    MORE_METHODS(BaseDialogController, OnExit, OnEnter)
};

}  // namespace Orvane::Game::Lumbrell
