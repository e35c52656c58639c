#include "court/ui/loans/DebitInfosAskController.h"

#include "app/menus/MainButton.h"
#include "court/events/Answering.h"
#include "data/player/ProcessRecorder.h"
#include "empire/records/HallDebit.h"
#include "empire/records/HallDebitHistory.h"
#include "empire/records/Narration.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(DebitInfosAskController, "ZurezaDeru.DebitInfosAskController");

void DebitInfosAskController::OnQuickDebit() {
    OnClose();
    ProcessRecorder::Clean();
    Narrate("启动借贷流程");
    const float before = HallDebitHistory::GetDebitHelper(-1).foods;
    HallDebit::OnRandomDebit(1, 1);
    Narrate(HallDebitHistory::GetDebitHelper(-1).foods > before ? "已完成借贷！" : "列国都不肯借");
    ShowNarration();
}

void DebitInfosAskController::OnDebit() {
    OnClose();
    MenuActions::OnDebit();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
