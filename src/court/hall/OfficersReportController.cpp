/*
 * Moves a reporter through two waiting lists, each polled by its own timer. CheckIdler sends the
 * first idle officer off to prepare, AddReporterQueue takes somebody into the second list, and
 * CheckReporter gives him the court. The court stays his until OnReportingFinsihed clears
 * current_reporter, so no two report at once.
 */
#include "court/hall/OfficersReportController.h"

#include <algorithm>

#include "data/player/EmpUser.h"
#include "empire/sim/GameController.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

COMPONENT_NAMED(OfficersReportController, "ZurezaDeru.OfficersReportController");

namespace {

constexpr float IdlerSeconds = 2, ReporterSeconds = 3;

// Whether an actor is one of the two who report in person, and still able to.
bool Reports(const Ref<BaseOfficerBlock> &actor) {
    if (!actor || !actor->officer || actor->IsOutOfPlay()) return false;
    return actor->sub_type == BlockOfficerType::GongYuShiDafu || actor->sub_type == BlockOfficerType::QingZhiSuNeishi;
}

}  // namespace

void OfficersReportController::FirstFrame() {
    Every(ReporterSeconds, ReporterSeconds, [this] { CheckReporter(); });
    Every(IdlerSeconds, IdlerSeconds, [this] { CheckIdler(); });
}

void OfficersReportController::AddOfficer(const Actor &actor) {
    if (instance) instance->listOfficers.push_back(actor);
}

void OfficersReportController::AddIdler(const Actor &actor) {
    if (instance) instance->listIdler.push_back(actor);
}

void OfficersReportController::RemoveIdler(const Actor &actor) {
    if (instance) std::erase(instance->listIdler, actor);
}

void OfficersReportController::AddReporterQueue(const Actor &actor) {
    // Somebody who is already waiting keeps his place and doesn't get a second turn.
    if (instance && std::ranges::count(instance->listReporter, actor) == 0) instance->listReporter.push_back(actor);
}

void OfficersReportController::OnReportingFinsihed(const Actor &) {
    if (instance) instance->current_reporter = {};
}

void OfficersReportController::Clean(const Actor &actor) {
    if (!instance) return;
    for (auto *list : {&instance->listOfficers, &instance->listIdler, &instance->listReporter})
        std::erase(*list, actor);
}

int OfficersReportController::GetOfficerNum() {
    if (!instance) return 0;
    // Empty references have to go first, because the count below asks each listed officer for his
    // status and takes the queue's full length.
    for (auto *list : {&instance->listOfficers, &instance->listReporter})
        std::erase_if(*list, [](const Actor &actor) { return !actor; });
    const auto walking = std::ranges::count_if(
        instance->listOfficers, [](const Actor &actor) { return actor->Status() == OfficerStatus::ReportPrepare; });
    return int(walking) + int(instance->listReporter.size());
}

void OfficersReportController::CheckIdler() {
    if (listIdler.empty()) return;
    const Actor head = listIdler.front();
    // Also true of an empty reference. The next in line is looked at only on the next poll, two
    // seconds later.
    if (!Reports(head)) return listIdler.pop_front();
    // He stays at the head and holds up those behind him until he is at his station and a new
    // month has come. With report_d at 5 he waits through month 5 and is sent in month 6.
    if (head->Status() != OfficerStatus::AtStation || head->officer->report_d >= EmpUser::Month()) return;
    listIdler.pop_front();
    ++prepare_report_num;
    head->OnReportPrepare({});
}

void OfficersReportController::CheckReporter() {
    // While somebody has the court, or the game isn't being played, the queue stays as it is.
    if (GameController::Status() != GameStatus::Playing || current_reporter) return;
    std::erase_if(listReporter, [](const Actor &actor) { return !actor; });
    if (!listReporter.empty() && listReporter.front()->IsOutOfPlay()) listReporter.pop_front();
    if (listReporter.empty()) return;
    const Actor next = listReporter.front();
    listReporter.pop_front();
    // Set before the call, so that a report which ends at once inside OnReportingStart leaves the
    // court free.
    current_reporter = next;
    next->OnReportingStart();
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
