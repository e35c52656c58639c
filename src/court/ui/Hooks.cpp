// How menus, hall, books and defence open the dialogs of founding, memorials, officers, crises, war and records.
#include "app/menus/Menus.h"
#include "court/SceneHooks.h"
#include "court/hall/actors/BaseOfficerBlock.h"
#include "court/hall/hud/UIController.h"
#include "court/ui/crisis/EmpireFiscalDeficitController.h"
#include "court/ui/crisis/EmpireResourceEmptyController.h"
#include "court/ui/crisis/EmpireSecurityController.h"
#include "court/ui/crisis/FoodIncreaseController.h"
#include "court/ui/crisis/PlagueInfoController.h"
#include "court/ui/desk/EmperorServiceController.h"
#include "court/ui/desk/WorkController.h"
#include "court/ui/empire/EmpireInfoController.h"
#include "court/ui/empire/EmpireStartController.h"
#include "court/ui/empire/NationalPowerInfoController.h"
#include "court/ui/founding/ChooseEmpireController.h"
#include "court/ui/founding/ChooseThingController.h"
#include "court/ui/founding/ItemViewThing.h"
#include "court/ui/memorial/OfficerNoteInfoController.h"
#include "court/ui/messages/MessagesController.h"
#include "court/ui/notices/WarningController.h"
#include "court/ui/officers/OfficerBagsInfoController.h"
#include "court/ui/officers/OfficerEnrollController.h"
#include "court/ui/officers/OfficerInfoController.h"
#include "court/ui/records/CitysController.h"
#include "court/ui/records/FinanceRecordInfoController.h"
#include "court/ui/records/HistoryInfoController.h"
#include "court/ui/records/HistoryInfoDynamicController.h"
#include "court/ui/records/ZurezaderuGameOverController.h"
#include "court/ui/settings/SettingController.h"
#include "court/ui/war/BattlefieldInfoController.h"
#include "court/ui/war/ChallengeInfoController.h"
#include "court/ui/war/DefenseInfoController.h"
#include "data/modes/CourtTypes.h"
#include "defence/CourtLink.h"
#include "empire/CourtHooks.h"
#include "empire/records/EmpCity.h"
#include "empire/records/HallNote.h"
#include "engine/hook.h"
#include "foundation/ModeHooks.h"
#include "foundation/ui/ItemViewBag.h"
#include "foundation/util/CallIfThere.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

// Opens a dialog that takes no arguments.
template <class T> void Open() { T::Get()->Show(); }

// Opens the end of the reign. All other dialogs close, or an order that runs in one would open its narration over it.
// An alarm that waits for them would ring in the next empire.
void ShowEnd() {
    if (!ZurezaderuGameOverController::IsShowed()) BaseDialogController::OnExitDialog();
    CallIfThere(WarningController::Current(), &WarningController::OnClose);
    Open<ZurezaderuGameOverController>();
}

// Opens the card of an actor's office, plain or as that of a dog keeper.
void ShowCard(const Ref<BaseOfficerBlock> &actor, bool isDoger) {
    if (!actor || !actor->officer) return;
    const Ref<OfficerInfoController> card = OfficerInfoController::Get();
    if (isDoger) card->ShowDoger(actor->officer->officer_type);
    else card->Show(actor->officer->officer_type);
}

// Proposes a gift of what a cell of the gift dialog shows.
void ShowGifts(const Ref<Component> &cell) {
    CallIfThere(OfficerBagsInfoController::Current(), &OfficerBagsInfoController::OnShowRewardGifts,
                cell->Get<ItemViewBag>());
}

// Opens a foreign war. It is fought on the hall's floor, so the lists from which its memorial was taken are closed.
void ShowBattlefield(int index, const HallNote &note) {
    CallIfThere(EmperorServiceController::Current(), &EmperorServiceController::OnClose);
    CallIfThere(WorkController::Current(), &WorkController::OnClose);
    BattlefieldInfoController::Get()->Show(index, note);
}

// Offers the next battle after one has ended.
void ShowRecapture(const EmpCity &city, Defence::RecaptureReason reason) {
    DefenseInfoController::Get()->Show(city, reason == Defence::RecaptureReason::Next ? DefenseType::Next
                                                                                      : DefenseType::Failed);
}

}  // namespace

MENU_ACTION("ChallengeInfoController", Open<ChallengeInfoController>);
MENU_ACTION("ChooseEmpireController", Open<ChooseEmpireController>);
MENU_ACTION("ChooseThingController", Open<Choose::ChooseThingController>);
MENU_ACTION("CitysController", Open<CitysController>);
MENU_ACTION("DefenseInfoController", [] { DefenseInfoController::ShowNext(DefenseType::Start); });
MENU_ACTION("EmpireFiscalDeficitController", Open<EmpireFiscalDeficitController>);
MENU_ACTION("EmpireInfoController", Open<EmpireInfoController>);
MENU_ACTION("EmpireInfoController.ShowPeopleInfo", [] { EmpireInfoController::Get()->ShowPeopleInfo(); });
MENU_ACTION("EmpireResourceEmptyController", Open<EmpireResourceEmptyController>);
MENU_ACTION("EmpireSecurityController", Open<EmpireSecurityController>);
MENU_ACTION("FinanceRecordInfoController", Open<FinanceRecordInfoController>);
MENU_ACTION("FoodIncreaseController", Open<FoodIncreaseController>);
MENU_ACTION("HistoryInfoController", Open<HistoryInfoController>);
MENU_ACTION("HistoryInfoDynamicController", Open<HistoryInfoDynamicController>);
MENU_ACTION("MessagesController", Open<MessagesController>);
MENU_ACTION("NationalPowerInfoController", Open<NationalPowerInfoController>);
MENU_ACTION("PlagueInfoController", Open<PlagueInfoController>);
MENU_ACTION("RecaptureCity", [] { DefenseInfoController::ShowNext(DefenseType::Start); });
MENU_ACTION("RecaptureCity.Login", [] { DefenseInfoController::ShowNext(DefenseType::Login); });
MENU_ACTION("SettingController", Open<SettingController>);

FILL(dialogHooks.showEmpireStart, Open<EmpireStartController>);
FILL(dialogHooks.showGameOver, ShowEnd);
FILL(dialogHooks.showEnroll, [](BlockOfficerType office) { OfficerEnrollController::Get()->Show(office); });

FILL(screenHooks.showNote, [](const HallNote &note) { OfficerNoteInfoController::Get()->Show(note); });
FILL(screenHooks.showOfficer, [](const Ref<BaseOfficerBlock> &actor) { ShowCard(actor, false); });
FILL(screenHooks.showDoger, [](const Ref<BaseOfficerBlock> &actor) { ShowCard(actor, true); });
FILL(screenHooks.showBattlefield, ShowBattlefield);

FILL(ModeHooks::showCities, Open<CitysController>);
FILL(ModeHooks::showGifts, ShowGifts);

FILL(Defence::courtLink.goldAnchor, [] { return UIController::GoldPos(false); });
FILL(Defence::courtLink.showRecapture, ShowRecapture);
FILL(Defence::courtLink.onUpdateCntry, BattlefieldInfoController::OnUpdateCntry);

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
