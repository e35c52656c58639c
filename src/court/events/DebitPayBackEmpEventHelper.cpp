/*
 * Links the loan records to the court: a due loan becomes a memorial, and a repaid one is removed
 * together with its urgent task.
 */
#include "court/events/DebitPayBackEmpEventHelper.h"

#include <string>

#include "court/events/EventKind.h"
#include "empire/records/HallUrgentTask.h"
#include "empire/records/RecordTypes.h"
#include "empire/records/TaskHelper.h"
#include "engine/format.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru::DebitPayBackEmpEventHelper {

HallNote CreateEventNote(HallEvent event, const HallDebitHistory &loan) {
    event.note = Format("{0}派人来催债说：{1}", loan.country, loan.debt_info);
    HallNote note = EventKind::Find(EventType::DebitPayBack)->CreateEventNote(event).value();
    // A loan may be owed in gold, grain or both; a figure of zero leaves the template's own.
    if (loan.gold > 0) note.gold = loan.gold;
    if (loan.food > 0) note.food = loan.food;
    note.countrys = loan.country;
    return note;
}

void CompleteDebit(const HallDebitHistory &loan) {
    // The task is looked up by the loan's id written as text.
    HallUrgentTask::Delete(std::to_string(loan.debit_history_id));
    HallDebitHistory::Delete(loan);
    TaskHelper::OnDueDebitFinished();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru::DebitPayBackEmpEventHelper
