// The chronicle of the reign, from the founding to the fall.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "data/modes/CourtTypes.h"
#include "engine/fields.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

class BaseTask;

ENUM(HistoryType, Gameover = -1, EMPTY = 0, Log = 0, FinalJudgement = 1, Founding = 2, Reign = 3, OfficerDie = 4,
     OfficerRevive = 5, Appoint = 6, Fire = 7, FoodCrisis = 8, War = 9, Defensive = 10, Rob = 11, Tax = 12,
     Natural = 13, Report = 14, Reward = 15, Kill = 16, Amnesty = 17, Emergency = 18, General = 19, Accident = 20,
     Random = 21, Miner = 22, Salary = 23, Debit = 24, Repayment = 25, Policy = 26, GiveUpRescue = 27,
     BattlefieldSuccessed = 28, BattlefieldFailed = 29, Disaster = 30, In = 31, Out = 32, Other = 99,
     IgnoreTheNote = 129)

class HallHistory {
public:
    int64_t id = 0;
    int history_id = 0;
    HistoryType type{};
    BlockOfficerType officer{};
    float food = 0, gold = 0, area = 0;
    std::string note, name, info;
    int play_at = 0, play_d = 0, month = 0, play_m = 0, status = 0, created_at = 0;

    FIELDS(id, history_id, type, officer, food, gold, area, note, name, info, play_at, play_d, month, play_m, status,
           created_at)
    KEY(history_id)

    // Writes a line about the emperor, unless it is empty; the fall also closes the chronicle with the reign's length.
    static void Add(HistoryType type, const std::string &note);
    // Writes a line about an office and shows it as a toast.
    static void Add(HistoryType type, BlockOfficerType officer, const std::string &note);
    // Writes a line about an office; a dismissal and a fall by neglect have a text of their own for an empty one.
    static void AddData(HistoryType type, BlockOfficerType officer, const std::string &note);
    // Closes the chronicle to all but the verdicts on this fall. One that has ended before takes no more of those.
    static void Close();
    // Writes what a finished policy has brought.
    static void OnPolicyFinished(const BaseTask &policy);
    // Opens the chronicle with the founding and the accession, unless it has them.
    static void Init();
    // The same with the size of the land.
    static void Founding();
    // Writes the accession, unless it is there.
    static void Reign();

    // The first line of a kind.
    static std::optional<HallHistory> GetOfficer(HistoryType type);
    // The whole chronicle, oldest first.
    static std::vector<HallHistory> GetHistorys();
    // Its lines about an office.
    static std::vector<HallHistory> GetHistorys(BlockOfficerType officer);
    // Deletes every line.
    static void Reset();
};

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
