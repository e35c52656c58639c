// Shows a memorial and takes the emperor's answer to whoever carries it out.
#pragma once

#include <set>
#include <vector>

#include "court/ui/kit/CourtDialog.h"
#include "court/ui/officers/OfficePortrait.h"
#include "empire/records/HallNote.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class OfficerNoteInfoController : public CourtDialog<OfficerNoteInfoController> {
public:
    static constexpr std::string_view Template = "OfficerNoteInfoController";

    // Shows a stored memorial; the court's status is Reporting meanwhile.
    void Show(const HallNote &memorial) { DisplayNote(memorial); }
    // Does the work of Show.
    void DisplayNote(const HallNote &memorial);
    // Answers with a button, from 0 to 3. When the answer is refused the dialog stays, without that button.
    void Onopt(int index);
    // Counts the unread memorials and closes. The game goes on unless the answer has opened another dialog.
    void OnClose() override;
    // Alias of OnClose.
    void OnProgress() { OnClose(); }

    Ref<Text> tx_title, tx_officer, tx_info, tx_price;
    std::vector<Ref<Object>> btn_opts;
    std::vector<Ref<Text>> tx_opts;
    Ref<Object> closeObj;
    Ref<Rect> panel, priceArea, rt_buttonsContent;
    Ref<OfficePortrait> portrait;
    HallNote note;

    MORE_FIELDS(BaseDialogController, tx_title, tx_officer, tx_info, tx_price, priceArea, btn_opts, tx_opts, closeObj,
                panel, rt_buttonsContent, portrait)
    METHODS(OnClose, Onopt, OnProgress)

private:
    using BaseDialogController::Show;
    // Writes the heading and the line that names the sender.
    void DisplaySender();
    // Shows the answers that are left, and fits the sheet around text and buttons.
    void DisplayButtons();
    // Says what the offered answers would take, and makes the first that is not ruinous the red one.
    void DisplayCounsel();
    // Answers a memorial whose sender has no duties.
    void AnswerWithoutOffice(int index, HallNote &answered);

    // The buttons that were pressed.
    std::set<int> listIndexs;
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
