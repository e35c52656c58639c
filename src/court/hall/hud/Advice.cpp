#include "court/hall/hud/Advice.h"

#include <algorithm>

#include "app/menus/Menus.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/CourtHooks.h"
#include "empire/records/EmpCity.h"
#include "empire/records/HallDisaster.h"
#include "empire/records/HallNote.h"
#include "empire/records/HallOfficer.h"
#include "empire/records/HallTask.h"
#include "empire/sim/LogicAgroProductivityController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

constexpr BlockOfficerType Treasurer = BlockOfficerType::QingZhiSuNeishi, Censor = BlockOfficerType::GongYuShiDafu;

// Whether the people starve.
bool IsFamine() {
    return LogicAgroProductivityController::GetHungerRate(false) > LogicAgroProductivityController::FamineRate;
}

// Opens the desk.
void OpenDesk() { Menus::Do("EmperorServiceController.ShowNotes"); }

constexpr Advice list[] = {
    {IsFamine, "百姓在挨饿！减税或赈灾，否则饥民闯殿", [] { Menus::Do("TaxController"); }},
    {[] { return HallNote::UnreadNoteNum() + HallDisaster::UnreadNum() > 0; }, "案上有奏折待批，积压过多会遭弹劾",
     OpenDesk},
    {[] { return !HallOfficer::GetOfficer(Treasurer); }, "任命治粟内史，才有人替朝廷理财",
     [] { dialogHooks.showEnroll(Treasurer); }},
    {[] { return !HallOfficer::GetOfficer(Censor); }, "任命御史大夫，替陛下查办贪官",
     [] { dialogHooks.showEnroll(Censor); }},
    {[] { return EmpCity::DefenceNum() > 0; }, "边城告急，出兵收复可得土地人口", [] { Menus::Do("RecaptureCity"); }},
    {[] { return HallTask::UndoTaskNum() > 0; }, "还有政务未办，看看任务吧", [] { Menus::Do("TaskInfoController"); }},
    {[] { return true; }, "天下无事，正好推行新政", [] { Menus::Do("PolicyInfoController"); }},
};

}  // namespace

const Advice &Advice::Current() {
    return *std::ranges::find_if(list, [](const Advice &advice) { return advice.applies(); });
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
