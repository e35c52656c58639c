// The chancellor, who fills vacant offices with his own people before he thinks of the country.
#include <optional>
#include <string>

#include "court/events/Answering.h"
#include "court/offices/DutySteps.h"
#include "court/offices/Office.h"
#include "court/offices/OfficeRules.h"
#include "court/offices/OfficerNotesHelper.h"
#include "court/offices/Personnel.h"
#include "data/modes/CourtTypes.h"
#include "data/player/EmpUser.h"
#include "data/purse/EmpResourceHelper.h"
#include "empire/records/HallNote.h"
#include "empire/records/HallOfficerBag.h"
#include "empire/records/HallOfficerHistory.h"
#include "empire/records/HallOfficerTask.h"
#include "empire/records/OfficerTypes.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/LogicMobController.h"
#include "empire/sim/TaskPolicyHelper.h"
#include "engine/maths.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

using enum OfficerTaskType;

// Below these productivities he asks for new land, and for water works.
constexpr float BarrenBelow = 0.3f, DryBelow = 0.5f;
constexpr int PeopleForLand = 10, RelativePercent = 80, Displaced = 100;

// Adds the people who live on a template's land.
void CountSettlers(HallNote &note) { note.popul = ToInt(note.land) * PeopleForLand; }

// The farming duty that a low productivity calls for.
std::optional<HallOfficerTask> FarmingDuty(Office &) {
    if (EmpUser::Productivity() < BarrenBelow) return UnlistedDuty(PolicyLandIncrease);
    if (EmpUser::Productivity() < DryBelow) return UnlistedDuty(PolicyWaterSystem);
    return {};
}

// Recommends someone for a vacant office, and takes his gift.
HallNote Recommend(BlockOfficerType chancellor, BlockOfficerType vacant) {
    HallNote note =
        Chance(RelativePercent) ? OfficerJobNotesHelper::Get(vacant) : OfficerJobTalentNotesHelper::Get(vacant);
    const std::string gift = HallOfficerBag::GiveGifts(chancellor);
    HallOfficerHistory::Add(false, chancellor, OfficerActionType::GiveGift, note.info + gift);
    return note;
}

// A recommendation, else a duty, else a tax while there is none on grain.
std::optional<HallNote> Present(Office &office) {
    const BlockOfficerType vacant = OfficerNotesHelper::GetEmptyOfficer();
    if (vacant != BlockOfficerType::Empty) return Recommend(office.settings.type, vacant);
    if (const auto duty = office.GetTask()) return office.GetNote(*duty);
    if (EmpResourceHelper::FoodTaxing() <= 0) return OffierTaxNotesHelper.Get();
    return {};
}

// Adds the land and the people that the memorial promised.
void TakeLand(Reply &reply) {
    LogicFinanceController::EarnPopul(FinanceType::PopulGrow, reply.note.popul);
    LogicFinanceController::EarnLand(FinanceType::PolicyLandIncrease, reply.note.land);
}

// Sends in those who lived on it before.
void Displace(Reply &) { LogicMobController::AddMob(Displaced, "没收贵族封地产生的流民", UrgentTaskType::MobHunger); }

}  // namespace

OfficeRules ChancellorRules() {
    OfficeRules rules{.complete = CountSettlers, .urgentDuty = FarmingDuty, .present = Present};
    rules.duties[PolicyLandIncrease].accepted = {
        TakeLand, Do(TaskPolicyAgroHelper::PolicyLandIncrease), Complete, Reload, Displace, AddGains, LogAgreed};
    rules.duties[PolicyWaterSystem].accepted = {
        Tell("开始执行修筑水利政策"), Do(TaskPolicyAgroHelper::PolicyWaterSystem), Open, Complete, Reload, LogAgreed};
    rules.duties[PolicyHonestReform].accepted = {Pay, Complete, Reload, AddGains, LogAgreed};
    return rules;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
