/*
 * Turns the answers to the commander's memorials into changes of the army, the treasury and the
 * narration. CommandantRules lists the steps of each duty; for the five army tasks the step
 * ArmyTask leads to OnTaiweiTaskArmyFound, and from there RunArmyTask picks a handler by the task
 * type. The handlers draw a random outcome or a fixed one, change the number of soldiers and
 * charge the amounts on the note without regard to their sign. The founding of the army is paid
 * for separately, in OnTaiweiTaskRecruitingSoldiers.
 */
#include "court/offices/Commandant.h"

#include <cmath>
#include <string>

#include "court/offices/DutySteps.h"
#include "court/offices/Office.h"
#include "court/offices/OfficeRules.h"
#include "data/modes/CourtTypes.h"
#include "data/purse/BlockPropType.h"
#include "data/purse/EmpResourceAddHelper.h"
#include "data/purse/EmpResourceHelper.h"
#include "data/purse/EmpResourceUseHelper.h"
#include "empire/records/HallOfficerTask.h"
#include "empire/records/Narration.h"
#include "empire/sim/LogicFinanceController.h"
#include "empire/sim/LogicOfficerController.h"
#include "empire/sim/TaskPolicySoldierHelper.h"
#include "engine/format.h"
#include "foundation/util/Utils.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

namespace {

using enum OfficerTaskType;

constexpr BlockOfficerType Commander = BlockOfficerType::GongTaiWei;
// From this size on the army recalls no farmers.
constexpr float LargeArmy = 1000;
// Patrol and LostExpedition are also written out as 100 and 500 in the Chinese texts below, so a
// change here needs the same change there.
constexpr int FailurePercent = 51, Patrol = 100, LostExpedition = 500, Volunteers = 10;

// Whether a duty makes sense for an army of the present size.
bool IsNeeded(const HallOfficerTask &duty) {
    // Only recruiting depends on the army's size: it is offered at 999 soldiers and no longer at
    // 1000. Other duties pass without the size being looked at.
    return duty.officer_task_type != GongTaiweiTaskRecruitingSoldiers ||
           EmpResourceHelper::SoldierRealValue() < LargeArmy;
}

// Tells what a task costs.
void AskForFunds(const HallNote &note) {
    // Takes the amounts without their sign, as PayInFull does, so a note with -5000 gold is told
    // and charged as 5000. This only tells; the caller has to pay.
    NarrateOrder(Format("申请专项费用黄金{0},粮食{1}！", Utils::FamatNumber0(std::abs(note.gold)),
                        Utils::FamatNumber0(std::abs(note.food))));
}

// Adds men to the army.
void Enlist(int men) { EmpResourceAddHelper::AddItem(BlockPropType::PeopleSoldier, float(men)); }

// Shows an outcome as a toast and tells it too.
void Proclaim(const std::string &outcome) {
    Announce(outcome);
    Narrate(outcome);
}

// Sends a patrol after foreign scouts.
void CatchScouts(Reply &reply) {
    // The men are sent before the costs are told and paid, and this task has no random outcome.
    EmpResourceUseHelper::SendingSoldier(Patrol);
    AskForFunds(reply.note);
    PayInFull(reply);
    Proclaim("已派遣100士兵前去巡逻");
    Narrate("捕获敌斥候，军心振奋");
}

// Pays for something that draws up to so many recruits.
void DrawRecruits(Reply &reply, int most, const std::string &done) {
    // The lower bound is fixed, so a caller must pass at least 100 as the most. The number is
    // drawn once and used for the army, the toast and the narration, which keeps the three in
    // agreement.
    const int men = Between(100, most);
    Enlist(men);
    Announce(Format("兵力+{0}", men));
    AskForFunds(reply.note);
    PayInFull(reply);
    Narrate(done);
    Narrate(Format("士兵增加：{0}人", men));
}

// Fights the water bandits; a lost expedition is not paid for.
void FightBandits(Reply &reply) {
    AskForFunds(reply.note);
    // The failure returns before PayInFull, so the 500 men are the whole price. RunArmyTask still
    // finishes the duty afterwards, as it does after a victory.
    if (Chance(FailurePercent)) {
        EmpResourceUseHelper::ReduceSoldier(LostExpedition);
        return Proclaim("剿匪失败,前去剿匪的士兵无一生还,损失兵力500");
    }
    const int fallen = Between(0, 499), gold = Between(5000, 19'999), grain = Between(5000, 19'999);
    EmpResourceUseHelper::ReduceSoldier(float(fallen));
    // The loot is booked as captured, apart from the costs, which are paid in full afterwards
    // whatever the loot was.
    LogicFinanceController::EarnGold(FinanceType::Captured, float(gold));
    LogicFinanceController::EarnFood(FinanceType::Captured, float(grain));
    PayInFull(reply);
    Narrate("已剿灭水匪");
    Narrate(Format("阵亡了{0}名士兵", fallen));
    Narrate(Format("获得战利品:金钱:{0} 粮食:{1}", gold, grain));
}

// Tames beasts, which costs soldiers or draws new ones.
void TameBeasts(Reply &reply) {
    AskForFunds(reply.note);
    // Both outcomes pay, unlike a lost fight against the bandits. The loss can reach 199 men,
    // while a success brings 99 at most.
    if (Chance(FailurePercent)) {
        const int lost = Between(1, 199);
        EmpResourceUseHelper::ReduceSoldier(float(lost));
        PayInFull(reply);
        return Proclaim(Format("训练野兽中因为失误损失了{0}士兵", lost));
    }
    const int men = Between(1, 99);
    Enlist(men);
    PayInFull(reply);
    Narrate("训练野兽中士兵表现勇猛, 民众请求加入军队");
    Proclaim(Format("士兵增加{0}", men));
}

// Carries out the army task of a memorial and counts it.
void RunArmyTask(Reply &reply) {
    switch (reply.note.officer_task_type) {
    case GongTaiweiTaskPreventPrying: CatchScouts(reply); break;
    case GongTaiweiTaskDailyTraining: DrawRecruits(reply, 799, "已完成士兵日常训练"); break;
    case GongTaiweiTaskLife: DrawRecruits(reply, 999, "武士兵生活改善"); break;
    case GongTaiweiTaskWaterBandits: FightBandits(reply); break;
    case GongTaiweiTaskBeast: TameBeasts(reply); break;
    default: break;
    }
    // Runs for every outcome, since a handler reports no failure. Where no duty of this type is
    // found, only the growth of the army below is added.
    if (auto duty = HallOfficerTask::GetTaskByType(reply.note.officer_task_type)) HallOfficerTask::FinishedTask(*duty);
    EmpResourceHelper::AddSoldierGrow(Volunteers);
}

// The step of an accepted army task.
void ArmyTask(Reply &reply) {
    // The callback holds the caller's reply by reference, so it must not be kept for longer than
    // that reply lives.
    OffierTaiWeiTasksHelper::OnTaiweiTaskArmyFound(reply.option, reply.note, [&reply](bool) { reply.Close(); });
}

// Founds the army with its first soldiers.
void FoundArmy(Reply &) { TaskPolicySoldierHelper::FoundArmy(true, true); }

// An outright no hurts him a second time.
void TakeOffence(Reply &reply) {
    if (reply.option == OptionType::Disagree) LogRefused(reply);
}

}  // namespace

// Options other than a plain yes or no leave at once, with nothing logged and the callback not
// called from here. A refusal skips RunArmyTask, so it costs nothing and leaves the duty
// unfinished; it is still logged and closed. The note is handed on by reference, so the handlers
// work on the caller's own note.
bool OffierTaiWeiTasksHelper::OnTaiweiTaskArmyFound(OptionType optionType, HallNote &note, const Answered &callback) {
    if (optionType != OptionType::Agree && optionType != OptionType::Disagree) return true;
    Reply reply{*Office::Find(Commander), note, optionType, callback};
    const Step log = optionType == OptionType::Agree ? LogAgreed : LogRefused;
    if (optionType == OptionType::Agree) RunArmyTask(reply);
    log(reply);
    reply.Close();
    log(reply);
    return true;
}

bool OffierTaiWeiTasksHelper::OnTaiweiTaskRecruitingSoldiers() {
    // Comes before the check of the duty, so it happens on each call, even when there is nothing
    // left to pay.
    LogicOfficerController::UseingOfficer(Commander);
    auto duty = HallOfficerTask::GetTask(Commander, GongTaiweiTaskFoundArmy);
    // A missing duty or a status of 1 or more ends the call before anything is told or paid.
    if (!duty || duty->status >= 1) return true;
    Narrate("开始招募士兵");
    LogicFinanceController::Pay(FinanceType::GongTaiWeiTasks, Commander, std::abs(duty->gold), std::abs(duty->food));
    HallOfficerTask::FinishedTask(*duty);
    Narrate("完成建军,已招募士兵2000人,每秒新增士兵10人！");
    return true;
}

OfficeRules CommandantRules() {
    OfficeRules rules{.first = {Clean}, .showsDutyGains = true, .isOffered = IsNeeded};
    // RollGain must stand before TellGain, which reads the value that the roll has put into the
    // note.
    rules.duties[GongTaiweiTaskFoundArmy].accepted = {FoundArmy,
                                                      Tell("建军政策执行完成"),
                                                      RollGain(&HallNote::pow),
                                                      TellGain("武力值增加：{0}%", &HallNote::pow),
                                                      Open,
                                                      Complete,
                                                      Reload,
                                                      LogAgreed};
    rules.duties[GongTaiweiTaskRecruitingSoldiers].accepted = {Do(TaskPolicySoldierHelper::PolicyFarmerToSoldier),
                                                               Tell("兵屯政策执行完成"),
                                                               OpenFiltered,
                                                               Complete,
                                                               Reload,
                                                               LogAgreed};
    // The five tasks share one list because ArmyTask tells them apart by the note. It follows the
    // opening line and precedes Open, so that its outcome is told before the narration is shown.
    for (const OfficerTaskType task : {GongTaiweiTaskPreventPrying, GongTaiweiTaskDailyTraining,
                                       GongTaiweiTaskWaterBandits, GongTaiweiTaskLife, GongTaiweiTaskBeast})
        rules.duties[task].accepted = {Tell("开始执行当前政策"), ArmyTask, Complete, Open, Reload, LogAgreed};
    // Has to come after the assignments above, as it reaches only the duties already in the table.
    for (auto &[kind, duty] : rules.duties) duty.refused.push_back(TakeOffence);
    return rules;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
