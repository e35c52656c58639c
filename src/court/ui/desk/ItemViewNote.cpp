/*
 * Draws memorials as slips in two forms, both headed by the name of the officer's type. The full
 * cell keeps its note for the click and lets the status decide its number, its fading and whether
 * the dialog opens; the shorter one inherits that click but writes only the slip.
 */
#include "court/ui/desk/ItemViewNote.h"

#include "court/ui/kit/Stats.h"
#include "court/ui/memorial/OfficerNoteInfoController.h"
#include "empire/records/OfficerHelper.h"
#include "foundation/ui/Toast.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(ItemViewNote, "ZurezaDeru.ItemViewNote");
COMPONENT_NAMED(ItemViewWork, "ZurezaDeru.ItemViewWork");

void ItemViewNote::LoadData(const HallNote &row) {
    constexpr Colour Brown{0.3764706f, 0.15686275f, 0.0627451f};
    note = row;
    const bool isAnswered = note.status > 0;
    ShowSlip(OfficerHelper::GetOfficerInfo(note.officer_type).name, Stats::Shortened(note.note, LineLength),
             note.created_at);
    tx_num->text = isAnswered ? "已阅" : Stats::Number(note.note_id);
    // Both cases set the alpha, so a cell filled again with an unanswered memorial comes back to
    // full colour.
    icon->colour = tx_name->colour = tx_info->colour = Brown.WithAlpha(isAnswered ? 0.5f : 1);
}

void ItemViewNote::OnClick() {
    if (note.status > 0) return Toast::Show("已批复！", 2);
    OfficerNoteInfoController::Get()->Show(note);
}

void ItemViewWork::LoadData(const HallNote &row) {
    constexpr int ShortLine = 9;
    note = row;
    ShowSlip(OfficerHelper::GetOfficerInfo(note.officer_type).name, Stats::Shortened(note.note, ShortLine, "..."),
             note.created_at);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
