// The emperor and his seated officers. Each row has one live record, which all readers share: what the log does to an
// officer's mood is not undone by someone who writes an older copy back.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "data/modes/CourtTypes.h"
#include "empire/records/OfficerTypes.h"
#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class HallOfficer;
class HallPlace;

// An officer; nothing stands for an empty seat.
using OfficerRef = std::shared_ptr<HallOfficer>;

class HallOfficer {
public:
    // Units of grain in one 石 of salary.
    static constexpr float GrainPerShi = 120;

    int64_t id = 0;
    int officer_id = 0;
    // The seat's `place_index` when he was seated.
    int place_id = 0;
    // How many memorials he has handed in.
    int note_id = 0;
    // Who brought him in, and what he is.
    BlockOfficerType master{}, officer_type{};
    // Whether he is about to usurp the throne or to resign; `reason` says why.
    OfficerActionType action_type{};
    SalaryStatus salary_status{};
    OfficerAbilityType ability_type{};
    EmperorStatus emperor_status{};
    std::string reason;
    // His rank, and the relatives that he has placed.
    int lv = 0, child = 0;
    float mood = 0, able = 0, hp = 0, loyalty = 0;
    // 0 hired, 1 the chancellor's relative, 2 the chancellor's find, 3 came by himself.
    int flag = 0;
    // His yearly salary in 石 and his price; the grain that he was paid and is owed.
    float food = 0, gold = 0, food_salary = 0, food_owe = 0;
    // The emperor's cups of wine.
    int drink = 0;
    int salary = 0, play_d = 0, salary_m = 0, play_m = 0, impeach = 0, gen = 0, prefab_id = 0;
    std::string name, info, note;
    int job_at = 0, job_d = 0, report_d = 0, report_m = 0, status = 0, created_at = 0, updated_at = 0;

    FIELDS(id, officer_id, place_id, note_id, master, officer_type, action_type, salary_status, ability_type,
           emperor_status, reason, lv, child, mood, able, hp, loyalty, flag, food, gold, food_salary, food_owe, drink,
           salary, play_d, salary_m, play_m, impeach, gen, prefab_id, name, info, note, job_at, job_d, report_d,
           report_m, status, created_at, updated_at)
    KEY(officer_id)

    // Makes the officer of a seat, with random health, mood and loyalty.
    static OfficerRef Add(const HallPlace &place, BlockOfficerType master, float able, int flag,
                          const std::string &note = "");
    // Who holds an office.
    static OfficerRef GetOfficer(BlockOfficerType officer_type);
    // Who was seated at a spot.
    static OfficerRef GetOfficer(int place_id);
    // All who hold an office.
    static std::vector<OfficerRef> GetOfficers(BlockOfficerType officer_type);
    // All at a spot whose status is above 0.
    static std::vector<OfficerRef> GetOfficers(int place_id);
    // The ministers.
    static std::vector<OfficerRef> GetMainOfficers();

    // Writes the row; nothing for an officer who is gone.
    static void Update(const HallOfficer &officer);
    // Writes the row after a reward or a promotion.
    static void OnRewardPromote(const HallOfficer &officer) { Update(officer); }
    // Pays a year's grain, borrowing where need be, and gives the amount.
    static float OfficerSalary(HallOfficer &officer);
    // Counts relatives that an officer has placed.
    static void AddChild(BlockOfficerType officer_type, int num);
    // Adds to an officer's four figures, without bounds.
    static void UpdateLoyaltyHpAbleMood(BlockOfficerType officer_type, float loyalty, float hp, float able, float mood);
    // Notes that an officer has reported this month.
    static void UpdateReportDay(BlockOfficerType officer_type);
    // Counts an impeachment of an officer.
    static void UpdateImpeach(BlockOfficerType officer_type);
    // Counts a memorial that an officer has handed in.
    static void UpdateNoteId(HallOfficer &officer);
    // Removes whoever holds an office.
    static void Delete(BlockOfficerType officer_type);
    // Removes all but the emperor.
    static void Reset();

    // Cuts the record off from its row, so that whoever still holds it writes nothing.
    void Detach() { officer_id = 0; }
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
