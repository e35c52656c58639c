#include "court/ui/policy/PopularFeelingController.h"

#include <optional>

#include "app/menus/MainButton.h"
#include "court/events/Answering.h"
#include "court/ui/desk/ItemViewDisaster.h"
#include "data/player/ProcessRecorder.h"
#include "empire/records/EmpCity.h"
#include "empire/records/HallPlace.h"
#include "empire/records/Narration.h"
#include "empire/records/OfficerHelper.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/TaskPolicySoldierHelper.h"
#include "empire/sim/TaskPolicyWorshipHelper.h"
#include "engine/format.h"
#include "foundation/ui/ProcessRecordsController.h"
#include "foundation/util/CallIfThere.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(PopularFeelingController, "ZurezaDeru.PopularFeelingController");

void PopularFeelingController::OnWorship() {
    ProcessRecorder::Clean();
    TaskPolicyWorshipHelper::WorshipSystem();
    Finish();
}

void PopularFeelingController::OnRelief() {
    ProcessRecorder::Clean();
    if (ItemViewDisaster::RelieveOrBorrow()) Finish();
}

void PopularFeelingController::OnPower() {
    ProcessRecorder::Clean();
    TaskPolicySoldierHelper::FoundArmy(true, true);
    EmpCity::Activation("已被侵占");
    TaskHelper::DefenceTaskStart("有盗贼逃入城中");
    Narrate("收复城池任务已开启");
    Finish();
}

void PopularFeelingController::Finish() {
    OnClose();
    MenuActions::OnTaskInfo();
    ShowNarration();
    ProcessRecordsController::Get()->object->SetLastSibling();
}

void PopularFeelingController::Display(BlockOfficerType office) {
    constexpr float JinPerShi = 120, DaysPerYear = 365;
    const std::optional<HallPlace> seat = HallPlace::GetPlace(sub_type);
    if (!seat) return;
    const OfficerInfo info = OfficerHelper::GetOfficerInfo(office);
    const float yearly = seat->food * JinPerShi;
    tx_title->text = info.full_name;
    tx_info->text = info.info;
    tx_foodValue->text = Format("俸禄\n{0}石/年\n<size=24>折合{1}/年（{2:N0}/日）</size>", seat->food,
                                Utils::FamatNumber(yearly), yearly / DaysPerYear);
    tx_goldValue->text = Format("<size=32>{0}金/</size>聘请", seat->gold);
}

void PopularFeelingController::OnClose() {
    CourtDialog::OnClose();
    CallIfThere(callback, true);
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
