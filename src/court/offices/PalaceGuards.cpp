// The chief of the palace guard, who founds and arms it, and the commandant who keeps order in the capital.
#include <optional>
#include <string>

#include "court/events/Answering.h"
#include "court/offices/DutySteps.h"
#include "court/offices/Office.h"
#include "court/offices/OfficeRules.h"
#include "data/modes/CourtTypes.h"
#include "empire/army/DefenceWeapon.h"
#include "empire/records/HallNote.h"
#include "empire/records/HallOfficerTask.h"
#include "empire/records/Narration.h"
#include "empire/records/TaskHelper.h"
#include "empire/sim/TaskPolicySoldierHelper.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

using enum OfficerTaskType;

constexpr Gain Power = &HallNote::pow;

// Makes the price of weapons and armour a random multiple of the template's.
void DrawPrice(HallNote &note) {
    const OfficerTaskType duty = note.officer_task_type;
    if (duty == LangZhongLingTasksWeaponsBuy || duty == LangZhongLingTasksArmorsBuy) note.gold *= float(Between(1, 4));
}

// Counts the factory's duty as done when there is a factory already; it is presented this one last time.
std::optional<HallOfficerTask> StandingFactory(Office &office) {
    office.InitTask(false);
    if (office.seqTasks.empty()) return {};
    const HallOfficerTask duty = office.seqTasks.front();
    if (duty.officer_task_type != LangZhongLingTasksBuildWeaponsFactory || !DefenceWeapon::IsBuildWeaponsFactory())
        return {};
    HallOfficerTask::UpdateTasks(office.settings.type, std::to_string(duty.officer_task_id));
    office.seqTasks.erase(office.seqTasks.begin());
    return duty;
}

// Stops the founding of the guard when the treasury is short.
void RequireFoundingFunds(Reply &reply) {
    if (!IsShort(reply.note)) return;
    Narrate("粮食或者黄金不足，无法完成建设");
    ShowNarration();
    reply.isStopped = true;
}

// Draws what new arms add to the military power, tells it and adds it.
void GainPower(Reply &reply) {
    for (const Step &step :
         Steps{RollGain(Power), TellGain("武力值增加：{0}%", Power), FlashGain("武力值增加{0}", Power), AddGains})
        step(reply);
}

// Tells what catching thieves has brought; the new guards are only a boast.
void Boast(Reply &reply) {
    Narrate(Format("武力值增加{0}%，侍卫每秒增加{1}人", Percent(reply.note.pow), Between(1, 4)));
}

}  // namespace

OfficeRules GuardChiefRules() {
    const Step proposeFactory = Do(TaskHelper::WeaponsFactoryTaskStart);
    OfficeRules rules{.readsLast = true, .complete = DrawPrice, .urgentDuty = StandingFactory};
    rules.duties[LangZhongLingTasksFoundGuarder] = {
        .accepted = {Clean, Tell("开始建立警卫侍卫部门"), RequireFoundingFunds,
                     Do(TaskPolicySoldierHelper::FoundGuarder), Reload, Flash("已同意拨款拨粮筹建侍卫军！"),
                     Tell("已拨款拨粮筹建侍卫军！"), Open},
        .refused = {LogRefused, Tell("已拒绝成立侍卫军！")}};
    rules.duties[LangZhongLingTasksBuildWeaponsFactory].accepted = {
        Clean,  Tell("开始建立兵工厂"), RequireFunds, PayInFull, proposeFactory, Complete,
        Reload, Tell("建立兵工厂完成"), GainPower,    Open,      LogAgreed};
    rules.duties[LangZhongLingTasksWeaponsBuy].accepted = {
        Clean,    Tell("开始购买侍卫武器"), RequireFunds, PayInFull, proposeFactory, Complete, Reload, GainPower, Open,
        LogAgreed};
    rules.duties[LangZhongLingTasksArmorsBuy].accepted = {
        Clean, Tell("开始购买侍卫盔甲"), RequireFunds, PayInFull, Complete, Reload, GainPower, Open, LogAgreed};
    return rules;
}

OfficeRules GuardRules() {
    OfficeRules rules;
    rules.duties[QingWeiWeiMaintainPublicOrder].accepted = {Pay,
                                                            Complete,
                                                            AddGains,
                                                            Clean,
                                                            Tell("卫尉开始操练皇城守卫！"),
                                                            Tell("花费金钱$gold"),
                                                            Tell("皇城守卫工作更加认真！"),
                                                            TellGain("武力值增加{0}%", Power),
                                                            Open,
                                                            LogAgreed};
    rules.duties[QingWeiWeiRobbers].accepted = {Pay,
                                                Complete,
                                                Clean,
                                                Tell("卫尉开始对皇城内的贼寇进行排查！"),
                                                Tell("花费金钱$gold"),
                                                Tell("盗贼被一网打尽！"),
                                                Boast,
                                                Open,
                                                AddGains,
                                                LogAgreed};
    return rules;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
