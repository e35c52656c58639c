/*
 * Puts a memorial on the sheet and routes the emperor's answer to whoever handles it. DisplayNote
 * keeps a copy of the record, writes the texts and starts a repeating refresh, so that buttons,
 * warnings and prices follow the state of the court while the dialog is open. Onopt takes the
 * pressed button away and passes the option on; the handlers outside this class get a callback
 * that closes the dialog, while the fallback closes it directly. The drawing methods share note
 * and listIndexs, which have to be set before the first drawing.
 */
#include "court/ui/memorial/OfficerNoteInfoController.h"

#include <string>
#include <utility>
#include <vector>

#include "app/menus/Menus.h"
#include "court/events/Answering.h"
#include "court/events/OffierQingBaoTasksHelper.h"
#include "court/offices/Forecast.h"
#include "court/offices/Office.h"
#include "court/offices/Personnel.h"
#include "court/ui/kit/Counsel.h"
#include "court/ui/memorial/OfficerNoteInfoHelper.h"
#include "data/modes/CourtTypes.h"
#include "empire/records/OfficerHelper.h"
#include "empire/records/RecordTypes.h"
#include "empire/records/ZurezaDeruHelper.h"
#include "engine/format.h"
#include "foundation/util/CallIfThere.h"
#include "foundation/util/CourtStatus.h"
#include "foundation/util/GameEnums.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(OfficerNoteInfoController, "ZurezaDeru.OfficerNoteInfoController");

namespace {

// The first text, or the second where it is empty.
std::string Either(const std::string &text, const std::string &otherwise) { return text.empty() ? otherwise : text; }

// Lets the desk, if it is open, list its memorials anew.
void RefreshDesk() { Menus::Do("EmperorServiceController.RefreshNotes"); }

}  // namespace

void OfficerNoteInfoController::DisplayNote(const HallNote &memorial) {
    note = memorial;
    // Presses belong to the memorial shown before; left in the set, they would hide answers of the
    // new one.
    listIndexs.clear();
    Show();
    CourtStatus::Set(GameStatus::Reporting);
    DisplaySender();
    // The lines from Stakes end in a line break, so the idea starts on a line of its own. Trimmed
    // takes off the breaks that empty parts leave at the ends.
    tx_info->text = Trimmed(Format("{0}\n{1}{2}", note.note, OfficerNoteInfoHelper::Stakes(note), note.idea));
    DisplayButtons();
    // Ends the refresh of an earlier memorial, so that two of them don't run side by side.
    StopAll();
    Every(Counsel::RefreshSeconds, Counsel::RefreshSeconds, [this] { DisplayButtons(); });
}

void OfficerNoteInfoController::DisplaySender() {
    portrait->Show(note.officer_type);
    // A report of this sender takes its heading from title and the line below from sub_title,
    // while other memorials use sub_title as the heading.
    if (note.officer_type == BlockOfficerType::BingQingBao) {
        tx_title->text = Either(note.title, "情报");
        tx_officer->text =
            Either(note.sub_title, Format("{0}的情报", OfficerHelper::GetOfficerFullName(note.officer_type)));
        return;
    }
    const std::string sender = OfficerHelper::GetOfficerInfo(note.officer_type).full_name;
    tx_title->text = Either(note.sub_title, Format("{0}的上奏", sender));
    tx_officer->text = sender + ZurezaDeruHelper::GetTitle(note.type);
}

void OfficerNoteInfoController::DisplayCounsel() {
    std::vector<std::pair<std::string, Price>> prices;
    std::string warnings;
    bool hasRed = false;
    for (int index = 0; index < OptionCount; ++index) {
        const Ref<Object> &button = btn_opts[size_t(index)];
        // Reads the state that DisplayButtons has just set, so this method has to run after the
        // buttons are switched.
        if (!button->IsActiveSelf()) continue;
        const Forecast forecast = Forecast::Of(note, index);
        // With a ruinous answer 0 and harmless answers 1 and 2, isRed is false, true, false. If
        // all are ruinous, none is recommended.
        const bool isRed = !hasRed && !forecast.IsRuinous();
        Counsel::Recommend(button, isRed);
        hasRed = hasRed || isRed;
        if (!forecast.warning.empty())
            warnings += Counsel::Warning(Format("「{0}」{1}\n", OptionLabel(note, index), forecast.warning));
        prices.emplace_back(OptionLabel(note, index), forecast.price);
    }
    tx_price->text = Trimmed(warnings + Counsel::PriceList(prices));
}

void OfficerNoteInfoController::DisplayButtons() {
    constexpr float ButtonPitch = 128, Margins = 460, LeastText = 180, MostText = 760, MostPrice = 240, PriceGap = 16;
    int shown = 0;
    for (int index = 0; index < OptionCount; ++index) {
        const std::string label = OptionLabel(note, index);
        const bool isOffered = !label.empty() && !listIndexs.contains(index);
        tx_opts[size_t(index)]->text = label;
        btn_opts[size_t(index)]->SetActive(isOffered);
        if (isOffered) ++shown;
    }
    // Stands between the loop, whose buttons it reads, and the measuring below, which needs the
    // text it writes into tx_price.
    DisplayCounsel();
    // A memorial that demands an answer at once can't be closed while a button is left; with none
    // left the mark appears, or the dialog would have no way out.
    closeObj->SetActive(note.show_type != NoteShowType::Immediately || shown == 0);
    rt_buttonsContent->SetHeight(float(shown) * ButtonPitch);
    // Opened to the full height first, so that the text isn't measured in the height of the last
    // refresh. Then 100 wanted gives 180, and 900 gives 760.
    tx_info->SetHeight(MostText);
    tx_info->SetHeight(std::clamp(tx_info->PreferredHeight() + 1, LeastText, MostText));
    tx_price->SetHeight(MostPrice);
    tx_price->SetHeight(tx_price->text.empty() ? 0 : tx_price->PreferredHeight() + PriceGap);
    priceArea->SetHeight(rt_buttonsContent->Height() + tx_price->Height());
    // Two buttons take 256 and a price text of 60 takes 76, so the area is 332; with a text height
    // of 201 the panel gets 460 + 201 + 332 = 993.
    panel->SetHeight(Margins + tx_info->Height() + priceArea->Height());
}

void OfficerNoteInfoController::Onopt(int index) {
    const OptionType option = OptionOf(note, index);
    // Noted before the answer goes out: if the handler doesn't close the dialog, the remaining
    // buttons are already the right ones.
    listIndexs.insert(index);
    DisplayButtons();
    // The flag is ignored, so the dialog closes whichever value the handler reports.
    const Answered close = [self = Ref(this)](bool) { CallIfThere(self, &OfficerNoteInfoController::OnClose); };
    if (note.officer_type == BlockOfficerType::BingQingBao) {
        OffierQingBaoTasksHelper::OnoptTo(index, note, close);
        RefreshDesk();
    } else if (note.type == NoteType::AppointedOfficer) {
        // Works on its own copy of the memorial and marks it as read before closing, because
        // OnClose counts the unread ones.
        OfficerJobNotesHelper::OnReply(note.officer_type, option, note, [answered = note, close](bool flag) mutable {
            HallNote::Readed(answered);
            close(flag);
        });
    } else if (Office *office = Office::Find(note.officer_type)) {
        office->OnReply(option, note, close);
    } else {
        AnswerWithoutOffice(index, note);
    }
}

// A memorial of another type has no effect beyond being marked as read, and that just where it was
// submitted. The marking comes before OnClose for the sake of the count.
void OfficerNoteInfoController::AnswerWithoutOffice(int index, HallNote &answered) {
    if (answered.type == NoteType::PalaceSecurity) OfficerNoteInfoHelper::OnoptPalaceSecurity(index, answered);
    if (answered.type == NoteType::ToImpeach) OfficerNoteInfoHelper::OnoptToImpeach(index, answered);
    if (answered.show_type == NoteShowType::Submitted) HallNote::Readed(answered);
    OnClose();
}

void OfficerNoteInfoController::OnClose() {
    HallNote::Init();
    CourtDialog::OnClose();
    RefreshDesk();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
