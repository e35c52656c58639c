// The duties of the offices, which ministers present as memorials. Queries see only rows whose `display` is above 0.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "data/modes/CourtTypes.h"
#include "empire/records/RecordTypes.h"
#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class HallOfficerTask {
public:
    int64_t id = 0;
    int officer_task_id = 0;
    std::string key;
    // For the army's founding: the soldiers raised.
    int num = 0;
    OfficerTaskType officer_task_type{};
    TaskProgressStatus progress{};
    BlockOfficerType officer_type{}, officer_type_opt{};
    // From 1 on it is presented before the others, which are drawn at random.
    int seq = 0;
    // Completions needed and counted.
    int target_num = 0, finish_num = 0;
    std::string place;
    float gold = 0, food = 0;
    int date = 0;
    float buff = 0;
    std::string name, info, note;
    // What each completion adds to the nation's figures.
    float civil = 0, pow = 0, biz = 0, hon = 0, st = 0, ap = 0, ppf = 0, pcal = 0;
    int play_at = 0, play_d = 0;
    // -1 pending, 1 finished.
    int status = -1;
    int created_at = 0, updated_at = 0;

    FIELDS(id, officer_task_id, key, num, officer_task_type, progress, officer_type, officer_type_opt, seq, target_num,
           finish_num, place, gold, food, date, buff, name, info, note, civil, pow, biz, hon, st, ap, ppf, pcal,
           play_at, play_d, status, created_at, updated_at)
    KEY(officer_task_id)

    // An office's duty of a kind.
    static std::optional<HallOfficerTask> GetTask(BlockOfficerType officer_type, OfficerTaskType officerTaskType);
    // The first duty of a kind.
    static std::optional<HallOfficerTask> GetTask(OfficerTaskType officerTaskType);
    // Alias of GetTask.
    static std::optional<HallOfficerTask> GetTaskByType(OfficerTaskType type) { return GetTask(type); }
    // The duty that a memorial's `keys` names, of whatever office.
    static std::optional<HallOfficerTask> GetTask(BlockOfficerType officer_type, const std::string &officer_task_id);
    // An office's first duty.
    static std::optional<HallOfficerTask> GetTask(BlockOfficerType officer_type);
    // An office's pending duties.
    static std::vector<HallOfficerTask> GetTasks(BlockOfficerType officer);
    // Those of them whose `seq` is below 0, the last first.
    static std::vector<HallOfficerTask> GetSeqTasks(BlockOfficerType officer);
    // Every duty.
    static std::vector<HallOfficerTask> GetTasks();

    // Counts a completion and adds the duty's gains to the nation.
    static void UpdateTasks(HallOfficerTask &task);
    // Counts a completion of the duty that a memorial's `keys` names.
    static void UpdateTasks(BlockOfficerType officer, const std::string &key);
    // Counts a completion without gains.
    static void _UpdateTasks(BlockOfficerType officer, OfficerTaskType type);
    // Counts a completion without gains, as memorials do: the last one also sets `progress`.
    static void FinishedTask(HallOfficerTask &task);
    // Writes the row.
    static void Update(const HallOfficerTask &task);
    // Inserts a pending duty.
    static void Add(HallOfficerTask &task);
    // Inserts a pending duty of a kind; the number is not stored.
    static void Add(OfficerTaskType type, int num);
    // Makes every duty pending again.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
