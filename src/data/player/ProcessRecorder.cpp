/*
 * Holds the waiting lines in one queue for the whole program, first in, first out. Lines enter
 * through the constructor with arguments or through Add(), and leave one at a time through Get()
 * or together through Clean().
 */
#include "data/player/ProcessRecorder.h"

#include <deque>

#include "data/ModeServices.h"

namespace Orvane::Game::Lumbrell {

using ZurezaDeru::ProcessType;

namespace {
std::deque<ProcessRecorder> queue;
}

ProcessRecorder::ProcessRecorder(ProcessType process_type, const std::string &info)
    : process_type(process_type), info(info), note(info) {
    Add(*this);
}

void ProcessRecorder::Add(const ProcessRecorder &record) {
    if (record.process_type != ProcessType::RecordBook) queue.push_back(record);
}

void ProcessRecorder::Add(ProcessType processType, ZurezaDeru::BlockOfficerType officer_type) {
    // The default constructor queues nothing; the other one would queue the record itself, and the
    // push below would then double it.
    ProcessRecorder record;
    record.process_type = processType;
    if (processType == ProcessType::AppointOfficer)
        record.info = record.note = "需要招聘" + ModeServices::officeTitle(officer_type);
    queue.push_back(record);
}

std::optional<ProcessRecorder> ProcessRecorder::Get() {
    if (queue.empty()) return {};
    ProcessRecorder first = queue.front();
    queue.pop_front();
    return first;
}

int ProcessRecorder::Count() { return int(queue.size()); }

void ProcessRecorder::Clean() { queue.clear(); }

}  // namespace Orvane::Game::Lumbrell
