/*
 * Turns an officer's action into a line of text and random changes of his figures. Add takes the
 * caller's message or lets Generate look up the kind in a table, draw the changes and fill in the
 * text. It then applies the changes to the live officer, stores the line, and shows it as a tip if
 * asked. An action that yields no text stops before all of that.
 */
#include "empire/records/HallOfficerHistory.h"

#include <algorithm>
#include <array>
#include <optional>
#include <string_view>

#include "empire/CourtHooks.h"
#include "empire/Db.h"
#include "empire/records/HallOfficer.h"
#include "empire/records/OfficerHelper.h"
#include "engine/format.h"
#include "engine/time.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

RECORD(HallOfficerHistory);

namespace {

// The values of a line: the four changes, and the number of memorials.
enum Value { Mood, Able, Hp, Loyalty, Notes, ValueCount };
using Values = std::array<float, ValueCount>;

// A random change of one figure, both ends included.
struct Draw {
    // Also the index into Values, so the enum and the list that Add fills must keep the same
    // order.
    Value figure;
    int low, high;
};

// The line that a kind of action writes by itself.
struct Line {
    OfficerActionType type;
    std::string_view text;
    // Fills {0}, {1} and so on in this order, so it must match the places in the text.
    std::vector<Value> shown;
    // A figure may be drawn without being shown: ReportNoteAgree also raises health by 3 to 5,
    // which its text leaves out.
    std::vector<Draw> draws;
    // Where it is set, each draw counts once for every memorial, down to this.
    std::optional<float> worst;
};

using enum OfficerActionType;

// The texts write the plus sign themselves, while a negative draw brings its own minus. A range
// that changes sign needs its text changed too.
const Line lines[] = {
    {PaySalarySuccessed, "领了俸禄,心情+{0},忠诚度+{1}", {Mood, Loyalty}, {{Mood, 2, 9}, {Loyalty, 1, 4}}},
    {PaySalaryfailed, "国库空虚,没发俸禄,心情{0}，忠诚度{1}", {Mood, Loyalty}, {{Mood, -10, -6}, {Loyalty, -10, -2}}},
    {PaySalaryPart, "欠了部分俸禄,心情{0},忠诚度{1}", {Mood, Loyalty}, {{Mood, -5, -2}, {Loyalty, -5, -2}}},
    {ReportNote, "提交了{0}份提案,体力{1}", {Notes, Hp}, {{Hp, -6, -3}}, -32},
    {ReportNoteToImpeach,
     "提交了{0}份弹劾提案,体力{1},忠诚度{2}",
     {Notes, Hp, Loyalty},
     {{Able, 3, 8}, {Hp, -6, -3}, {Loyalty, 1, 4}}},
    {ReportNoteAgree,
     "上奏被批准,心情+{0},能力+{1},忠诚度+{2}",
     {Mood, Able, Loyalty},
     {{Mood, 1, 9}, {Able, 3, 8}, {Hp, 3, 5}, {Loyalty, 1, 9}}},
    {ReportNoteDisagree,
     "上奏被拒绝,心情{0},能力{1},健康{2},忠诚度{3}",
     {Mood, Able, Hp, Loyalty},
     {{Mood, -10, -2}, {Able, -9, -4}, {Hp, -6, -4}, {Loyalty, -10, -3}}},
    {AppointedOfficerAgree,
     "提拔亲朋好友奏折被批准,心情+{0},能力+{1},健康+{2},忠诚度+{3}",
     {Mood, Able, Hp, Loyalty},
     {{Mood, 1, 9}, {Able, 3, 8}, {Hp, 3, 5}, {Loyalty, 2, 9}}},
    {AppointedOfficerDisagree,
     "奏折被拒绝{0},心情{1},能力{2},健康{3},忠诚度{4}",
     {Notes, Mood, Able, Hp, Loyalty},
     {{Mood, -9, -1}, {Able, -8, -3}, {Hp, -5, -3}, {Loyalty, -9, -2}},
     -24},
    {Promotion,
     "加薪升职俸禄+50%,心情+{0},能力+{1},忠诚度+{2}",
     {Mood, Able, Loyalty},
     {{Mood, 6, 11}, {Able, 3, 5}, {Loyalty, 1, 9}}},
};

// Draws the changes of an action into `values` and gives its text; empty for a kind that has none.
std::string Generate(BlockOfficerType office, OfficerActionType type, Values &values) {
    // Draws nothing, so only the changes that the caller passed are applied.
    if (type == NewJob) return Format("任职{0}", OfficerHelper::GetOfficerFullName(office));
    const auto line = std::ranges::find(lines, type, &Line::type);
    if (line == std::end(lines)) return "";
    for (const Draw &draw : line->draws) {
        // Range leaves its upper end out, hence the 1: a draw from -6 to -3 asks for -6 up to -2.
        const float drawn = float(Random::Range(draw.low, draw.high + 1));
        // A draw replaces what the caller passed for that figure, and figures without a draw keep
        // theirs. For ReportNote, a draw of -6 with 3 memorials costs 18 health. With 8 it would
        // be -48, which is held at -32.
        values[draw.figure] = line->worst ? std::max(drawn * values[Notes], *line->worst) : drawn;
    }
    std::vector<FormatValue> shown;
    // Read after the draws, so the text tells the same numbers that are applied, limit included.
    for (const Value value : line->shown) shown.emplace_back(values[value]);
    return FormatList(line->text, shown);
}

}  // namespace

void HallOfficerHistory::Add(bool show, BlockOfficerType officer_type, OfficerActionType type,
                             const std::string &message, int noteNum, float loyalty, float able, float hp, float mood) {
    Values values{mood, able, hp, loyalty, float(noteNum)};
    // A message of the caller's skips the draws, and the changes he passed count as they are.
    const std::string text = message.empty() ? Generate(officer_type, type, values) : message;
    // A kind without a line also drops the changes that the caller passed.
    if (text.empty()) return;
    // With an empty seat this changes nobody, but the line is still stored.
    HallOfficer::UpdateLoyaltyHpAbleMood(officer_type, values[Loyalty], values[Hp], values[Able], values[Mood]);
    HallOfficerHistory row{
        .type = type, .officer_type = officer_type, .note = text, .created_at = TimeHelper::GetTimeStamp10()};
    Db().Insert(row);
    if (show) hallHooks.showTip(officer_type, text);
}

// The key stands in for the time, so lines written within the same second also keep their order,
// newest first.
std::vector<HallOfficerHistory> HallOfficerHistory::GetOfficers(BlockOfficerType type) {
    return Db().List<HallOfficerHistory>(
        "SELECT * FROM HallOfficerHistory WHERE officer_type = ? ORDER BY officer_history_id DESC", type);
}

void HallOfficerHistory::Delete(BlockOfficerType officer_type) {
    Db().Execute("DELETE FROM HallOfficerHistory WHERE officer_type = ?", officer_type);
}

void HallOfficerHistory::Reset() { Db().Execute("DELETE FROM HallOfficerHistory"); }

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
