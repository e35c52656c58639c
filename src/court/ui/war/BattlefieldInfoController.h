// A foreign war that the emperor has joined. The armies fight in the hall, below the dialog's two bars.
#pragma once

#include <string>
#include <utility>

#include "court/ui/kit/CourtDialog.h"
#include "empire/records/HallNote.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class BattlefieldInfoController : public CourtDialog<BattlefieldInfoController> {
public:
    static constexpr std::string_view Template = "BattlefieldInfoController";

    // Marches the armies of a memorial; `target` 0 attacks its first country, any other its second.
    void Show(int target, const HallNote &note);
    // Marks our side, and offers to reinforce it.
    void Display();
    // Sends ten more figures to the first side (0) or the second (1).
    void OnAddSoldier(int side);
    // Tells the open dialog, if there is one.
    static void OnUpdateCntry(float first, float second);
    // Shows the share of each side that still stands, and decides the war when one has fallen.
    void UpdateCntry(float first, float second);
    // Clears the field. The result of a war that was decided follows.
    void OnClose() override;
    // Alias of OnClose.
    void OnProgress() { OnClose(); }

    Ref<Text> tx_title, tx_note, tx_info, tx_officer, tx_opt1, tx_opt2, tx_progress_value1, tx_progress_value2;
    Ref<Object> opt1AddObj, opt2AddObj;
    Ref<Slider> cntry_progress1, cntry_progress2;
    std::string sp_progress_red, sp_progress_green;

    MORE_FIELDS(BaseDialogController, tx_title, tx_note, tx_info, tx_officer, tx_opt1, tx_opt2, tx_progress_value1,
                tx_progress_value2, opt1AddObj, opt2AddObj, cntry_progress1, cntry_progress2, sp_progress_red,
                sp_progress_green)
    METHODS(OnClose, OnAddSoldier, OnProgress)

private:
    using BaseDialogController::Show;
    using Sides = std::pair<std::string, std::string>;
    // Writes who fights whom, and gives the names of the two sides' fighters.
    Sides NameSides(const std::string &countrys);
    // Sends both armies and our first soldiers.
    void March(const Sides &names) const;

    int index = 0;
    bool isFinished = false, isWon = false;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
