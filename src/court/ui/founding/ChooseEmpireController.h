// A look at the empire before its hall is entered. It doesn't pause the game.
#pragma once

#include <string>

#include "app/menus/UITeasing.h"
#include "court/ui/kit/CourtDialog.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class ChooseEmpireController : public CourtDialog<ChooseEmpireController> {
public:
    static constexpr std::string_view Template = "ChooseEmpireController";

    // Lets the emperor speak after a moment.
    void FirstFrame() override;
    // Shows the figures as they are now.
    void Show() override;
    // Enters the hall.
    void OnPlay();
    // Closes it. A hall whose empire was wiped meanwhile is entered anew, because it still shows the old one.
    void OnClose() override;
    // Closes the dialog.
    void OnProgress() { OnClose(); }

    // The text at the top.
    static inline std::string info;

    Ref<Text> tx_info, tx_area, tx_popul, tx_foodStore, tx_populgr, tx_hunger;
    Ref<UITeasing> emperor;

    MORE_FIELDS(BaseDialogController, tx_info, tx_area, tx_popul, tx_foodStore, tx_populgr, tx_hunger, emperor)
    METHODS(OnClose, OnPlay, OnProgress)
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
