/*
 * Supplies the small steps from which the offices build their lists of what an answer does. A step
 * works on the Reply it is given, through its note, its office and its stop flag, so the order in
 * a list decides what later steps find there. Steps that need a text, a gain or an action are made
 * by functions that return a closure; these run when the answer comes, not when the rules are
 * built.
 */
#include "court/offices/DutySteps.h"

#include <cmath>
#include <string>

#include "court/events/Answering.h"
#include "court/events/CourtTexts.h"
#include "court/offices/Office.h"
#include "data/player/EmpUser.h"
#include "data/player/ProcessRecorder.h"
#include "data/purse/EmpResource.h"
#include "empire/records/HallOfficerTask.h"
#include "empire/records/Narration.h"
#include "empire/records/OfficerTypes.h"
#include "empire/sim/LogicFinanceController.h"
#include "engine/format.h"
#include "engine/time.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

void Clean(Reply &) { ProcessRecorder::Clean(); }

// The closure keeps only a view of the line, so the text must outlive the rules, as a literal
// does. The amounts are read from the note when the step runs.
Step Tell(std::string_view line) {
    return [line](Reply &reply) {
        const Names amounts = {{"$gold", Format("{0}", reply.note.gold)}, {"$food", Format("{0}", reply.note.food)}};
        Narrate(CourtTexts::Fill(std::string(line), amounts));
    };
}

Step TellGain(std::string_view pattern, Gain gain) {
    return [pattern, gain](Reply &reply) { Narrate(Format(pattern, Percent(reply.note.*gain))); };
}

Step Flash(std::string_view text) {
    return [text](Reply &) { Announce(std::string(text)); };
}

Step FlashGain(std::string_view pattern, Gain gain) {
    return [pattern, gain](Reply &reply) { Announce(Format(pattern, Percent(reply.note.*gain))); };
}

void Open(Reply &) { ShowNarration(); }

void OpenFiltered(Reply &) { ShowNarrationFiltered(); }

void LogAgreed(Reply &reply) { reply.office.OnOfficerAction(OfficerActionType::ReportNoteAgree); }

void LogRefused(Reply &reply) { reply.office.OnOfficerAction(OfficerActionType::ReportNoteDisagree); }

// Passes the amounts with the sign they have on the note; PayInFull drops it, turning -300 into
// 300.
void Pay(Reply &reply) {
    const OfficeSettings &office = reply.office.settings;
    LogicFinanceController::Pay(office.finance, office.type, reply.note.gold, reply.note.food);
}

void PayInFull(Reply &reply) {
    const OfficeSettings &office = reply.office.settings;
    LogicFinanceController::Pay(office.finance, office.type, std::abs(reply.note.gold), std::abs(reply.note.food));
}

// The kind of finance is known only from the reply, so the step is made here and run at once.
void PayGold(Reply &reply) { PayGoldAs(reply.office.settings.finance)(reply); }

Step PayGoldAs(FinanceType finance) {
    return [finance](Reply &reply) {
        LogicFinanceController::PayGold(finance, reply.office.settings.type, reply.note.gold);
    };
}

// Either shortage is enough. An exact match is not short: a cost of 500 can be met from a stock of
// 500.
bool IsShort(const HallNote &note) {
    return std::abs(note.gold) > EmpResource::GoldRealValue() || std::abs(note.food) > EmpResource::FoodRealValue();
}

// Belongs before the steps that spend, because it undoes nothing that has already run. It shows
// the narration itself instead of leaving that to a later Open.
void RequireFunds(Reply &reply) {
    if (!IsShort(reply.note)) return;
    const std::string shortage = "当前黄金或粮食不足，无法完成任务！";
    Narrate(shortage);
    Announce(shortage);
    ShowNarration();
    reply.isStopped = true;
}

void AddGains(Reply &reply) { EmpUser::PowerUpdate(reply.note); }

Step RollGain(Gain gain) {
    return [gain](Reply &reply) {
        // Goes through Percent and back to keep whole percents: a result of 4 is stored as 0.04.
        reply.note.*gain = float(Percent(Random::Range(0.01f, 0.1f))) / 100;
        // The office's own notes of the same task get the same value, so they do not differ from
        // the answered one.
        for (HallNote &kept : reply.office.Notes())
            if (kept.officer_task_type == reply.note.officer_task_type) kept.*gain = reply.note.*gain;
    };
}

void Complete(Reply &reply) { HallOfficerTask::UpdateTasks(reply.office.settings.type, reply.note.keys); }

// Follows Complete in the lists, so that the tasks are updated before the office sets them up
// again.
void Reload(Reply &reply) { reply.office.InitTask(true); }

Step Do(std::function<void()> action) {
    return [action](Reply &) { action(); };
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
