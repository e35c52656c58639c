/*
 * Runs a desk with four tabs that share one list and one background. OnTab selects the tab, has
 * its content built and then renews the badges. Memorials and policies fill the list, while tax
 * and relief put a panel on the background and hide the list. Before any content is replaced, and
 * before the desk closes, the last panel is told to finish its order, so new content has to begin
 * with Clear.
 */
#include "court/ui/desk/EmperorServiceController.h"

#include <string_view>

#include "court/ui/desk/ItemViewDisaster.h"
#include "court/ui/desk/ItemViewEmperorService.h"
#include "court/ui/desk/ItemViewNote.h"
#include "court/ui/desk/ItemViewTax.h"
#include "court/ui/desk/TaxController.h"
#include "court/ui/policy/ItemViewPolicy.h"
#include "empire/records/HallDisaster.h"
#include "empire/records/HallMessage.h"
#include "empire/records/HallNote.h"
#include "empire/records/HallTaskPolicy.h"
#include "engine/format.h"
#include "foundation/ui/Tabs.h"
#include "foundation/util/CallIfThere.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(EmperorServiceController, "ZurezaDeru.EmperorServiceController");

namespace {

// Indexed by Tab, so the order must be that of the enum.
constexpr std::string_view Titles[] = {"进谏", "政策", "征税", "赈灾"};
constexpr float SlipPitch = 126, PolicyPitch = 222;

// Shows a count on a badge, which is hidden at 0.
void ShowBadge(const Ref<Object> &badge, const Ref<Text> &text, int count) {
    badge->SetActive(count > 0);
    text->text = Format("{0}", count);
}

// The rows of one list, then those of another.
template <class Row> std::vector<Row> Joined(std::vector<Row> first, const std::vector<Row> &second) {
    // The first list was taken by value, so the rows are appended to a copy of the caller's.
    first.insert(first.end(), second.begin(), second.end());
    return first;
}

}  // namespace

void EmperorServiceController::Show() {
    BaseDialogController::Show();
    GetNotesData();
}

int EmperorServiceController::ShowNotes() {
    BaseDialogController::Show();
    // Runs GetNotesData, which sets the notesNum that is returned.
    OnTab(Notes);
    return notesNum;
}

void EmperorServiceController::ShowPolicys() {
    BaseDialogController::Show();
    OnTab(Policies);
}

void EmperorServiceController::ShowTax(bool once) {
    BaseDialogController::Show();
    // Must be set before OnTab, as GetTaxData reads it while it builds the panel. It keeps its
    // value when the player later changes tabs and comes back.
    isTaxOnce = once;
    OnTab(Tax);
}

// Goes through OnTab, so an open desk also changes to the memorials if another tab was on show.
void EmperorServiceController::RefreshNotes() { CallIfThere(Current(), &EmperorServiceController::OnTab, int(Notes)); }

void EmperorServiceController::OnTab(int index) {
    // Any index outside the first three becomes Relief, such as 3, 7 or -1, which also keeps the
    // access to Titles within its range.
    const int tab = index >= Notes && index < Relief ? index : Relief;
    SelectTab(tabs, tab);
    tx_title->text = Titles[tab];
    if (tab == Notes) GetNotesData();
    else if (tab == Policies) GetPolicyData();
    else if (tab == Tax) GetTaxData();
    else GetPayData();
    // The tabs share the list, so it would otherwise keep the scroll position of the tab before.
    content_main->ToTop();
    DisplayBadges();
}

void EmperorServiceController::OnClose() {
    TellOfOrder();
    CourtDialog::OnClose();
}

void EmperorServiceController::TellOfOrder() { CallIfThere(panel, &OrderPanel::OnProgressFinshed); }

void EmperorServiceController::OnTaxinfo() {
    OnClose();
    TaxController::Get()->Show();
}

int EmperorServiceController::GetNotesData() {
    // Kept in a variable because it is needed twice: for the rows and for the result. With 2
    // unanswered and 5 answered memorials the method gives 5, while notesNum becomes 7.
    const std::vector<HallNote> answered = HallNote::GetReadedNotes();
    Clear(true);
    // Cell and pitch belong to the shared list and still hold the values of the last tab, so they
    // are set before the rows are shown.
    content_main->cell = "ItemViewNote";
    content_main->pitch = SlipPitch;
    content_main->Show<ItemViewNote>(Joined(HallNote::GetUnreadNotes(), answered));
    notesNum = content_main->Count();
    return int(answered.size());
}

int EmperorServiceController::GetMessagesData() {
    Clear(true);
    content_main->cell = "ItemViewEmperorService";
    content_main->pitch = SlipPitch;
    content_main->Show<ItemViewEmperorService>(HallMessage::GetUnreadMessages());
    return content_main->Count();
}

void EmperorServiceController::GetPolicyData() {
    Clear(true);
    content_main->cell = "ItemViewPolicy";
    content_main->pitch = PolicyPitch;
    content_main->Show<ItemViewPolicy>(
        Joined(HallTaskPolicy::GetPolicysProgress(), HallTaskPolicy::GetPolicysFinished()));
}

void EmperorServiceController::GetTaxData() {
    // Deals with the old panel before the new one takes its place in the member.
    Clear(false);
    const Ref<ItemViewTax> tax = Make<ItemViewTax>("ItemViewTax", content_background->object);
    panel = tax;
    tax->OnTab(isTaxOnce);
}

void EmperorServiceController::GetPayData() {
    // Activates and raises the desk directly instead of through BaseDialogController::Show, since
    // OnTab may be the first call that opens it.
    SetActive(true);
    object->SetLastSibling();
    Clear(false);
    const Ref<ItemViewDisaster> relief = Make<ItemViewDisaster>("ItemViewDisaster", content_background->object);
    panel = relief;
    // Set before Show, which already calls it. Whenever the panel moves on to another request, the
    // badges are counted again.
    relief->shown = [self = Ref(this)] { self->DisplayBadges(); };
    relief->Show();
}

void EmperorServiceController::Clear(bool isList) {
    // Comes before the children are destroyed, as the panel that is told of its order is one of
    // them.
    TellOfOrder();
    DestoryChilds(content_background->object);
    content_background->colour = isList ? content_default : content_selected;
    content_main->SetActive(isList);
}

void EmperorServiceController::DisplayBadges() {
    ShowBadge(disasterFlagObj, tx_disasterflagValue, HallDisaster::GetUnreadNum());
    ShowBadge(noteFlagObj, tx_noteflagValue, HallNote::GetUnreadNum());
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
