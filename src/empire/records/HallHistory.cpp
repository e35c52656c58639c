/*
 * Writes the chronicle and decides which lines it still accepts. Both the public Add overloads and
 * AddData ask Takes first, which combines the stored endings with the flag `Court().hasFallen`.
 * While the flag is set, just the two verdict kinds get in; without it, a stored ending shuts the
 * chronicle for good. Reset therefore has to clear the rows and the flag together.
 */
#include "empire/records/HallHistory.h"

#include <string_view>
#include <utility>

#include "data/player/EmpUser.h"
#include "empire/Db.h"
#include "empire/records/BaseTask.h"
#include "empire/records/CourtState.h"
#include "empire/records/Labels.h"
#include "empire/records/OfficerHelper.h"
#include "empire/records/TaskInfoHelper.h"
#include "engine/format.h"
#include "foundation/ui/Toast.h"
#include "foundation/util/Logs.h"
#include "foundation/util/TimeHelper.h"

namespace Orvane::Game::Lumbrell::ZurezaDeru {

RECORD(HallHistory);

namespace {

constexpr BlockOfficerType Emperor = BlockOfficerType::HuangDi;

constexpr Label<HistoryType> defaultTexts[] = {
    {HistoryType::IgnoreTheNote, "因不理朝政被{0}弹劾下台灭国"},
    {HistoryType::Fire, "因心情不好解职了{0}"},
};

// Whether the stored chronicle tells of a fall.
bool HasEnded() {
    // This asks the table and not the flag, so an ending stored earlier is found even when the
    // flag is not set.
    return HallHistory::GetOfficer(HistoryType::Gameover) || HallHistory::GetOfficer(HistoryType::FinalJudgement) ||
           HallHistory::GetOfficer(HistoryType::IgnoreTheNote);
}

// Whether the chronicle takes a line of this kind: the fall is followed by its verdicts, and then by nothing.
bool Takes(HistoryType type) {
    if (!Court().hasFallen) return !HasEnded();
    return type == HistoryType::FinalJudgement || type == HistoryType::IgnoreTheNote;
}

// Dates a line and stores it.
void Write(HallHistory line) {
    line.play_at = line.created_at = TimeHelper::GetTimeStamp10();
    line.play_d = TimeHelper::PlayMonth();
    line.month = EmpUser::Month();
    Db().Insert(line);
}

// How long a reign of so many months has lasted.
std::string ReignLength(int months) {
    constexpr int Year = 12;
    if (months > Year + 1) return Format("国祚{0}月", months);
    return Format("国祚{0}年{1}月", (months - 1) / Year + 1, (months - 1) % Year + 1);
}

// Writes the opening lines, unless the chronicle has them.
void Found(const std::string &text) {
    // Init and Founding share this check, so whichever runs first decides the text and the other
    // does nothing.
    if (HallHistory::GetOfficer(HistoryType::Founding)) return;
    HallHistory::Add(HistoryType::Founding, Emperor, text);
    HallHistory::Reign();
}

}  // namespace

void HallHistory::Add(HistoryType type, const std::string &note) {
    if (note.empty()) return Logs::Error("an empty line for the chronicle");
    if (!Takes(type)) return;
    // This skips Takes on purpose. Once the Gameover line is stored, Takes would refuse the two
    // Log lines that belong to it.
    const auto write = [](HistoryType kind, const std::string &text) {
        Write({.type = kind, .officer = Emperor, .note = text, .play_m = TimeHelper::PlayMonth()});
    };
    write(type, note);
    if (type != HistoryType::Gameover) return;
    write(HistoryType::Log, note);
    write(HistoryType::Log, ReignLength(EmpUser::Month()));
    // Set last, this opens the chronicle to the verdicts, which the stored Gameover line would
    // otherwise shut out.
    Court().hasFallen = true;
}

void HallHistory::Add(HistoryType type, BlockOfficerType officer, const std::string &note) {
    // AddData may refuse the line; the toast does not depend on that.
    AddData(type, officer, note);
    Toast::Show(note, 2);
}

void HallHistory::AddData(HistoryType type, BlockOfficerType officer, const std::string &note) {
    if (!Takes(type)) return;
    const std::string title = OfficerHelper::GetOfficerFullName(officer);
    // Only the default text goes through Format, with the office's title for {0}. A given note is
    // stored as it is, braces included.
    Write({.type = type, .officer = officer, .note = note.empty() ? Format(LabelOf(defaultTexts, type), title) : note});
}

void HallHistory::Close() {
    // With an ending already stored the flag is left alone, so an old chronicle is not opened to
    // new verdicts.
    if (!HasEnded()) Court().hasFallen = true;
}

void HallHistory::OnPolicyFinished(const BaseTask &policy) {
    const std::pair<std::string_view, float> all[] = {
        {"文明+{0}%", policy.civil}, {"生产力+{0}%", policy.ap}, {"廉洁+{0}%", policy.hon},
        {"武力+{0}%", policy.pow},   {"商业+{0}%", policy.biz},  {"科技+{0}%", policy.st},
    };
    std::string gains;
    // Gains of zero or less are left out, and the rest are joined in table order without a
    // separator: with only `civil` and `biz` above zero, 文明 is followed directly by 商业.
    for (const auto &[pattern, value] : all)
        if (value > 0) gains += Format(pattern, value);
    Add(HistoryType::Policy,
        Format("{0}成功获得成就{1}", TaskInfoHelper::GetTaskTypeName(policy.task_type).name, gains));
}

void HallHistory::Init() { Found("建立Lumbrell"); }

void HallHistory::Founding() { Found("建立Lumbrell,国土面积1万平方公里"); }

void HallHistory::Reign() {
    if (!GetOfficer(HistoryType::Reign)) Add(HistoryType::Reign, Emperor, "我成为Lumbrell第一任皇帝！");
}

std::optional<HallHistory> HallHistory::GetOfficer(HistoryType type) {
    // The search is by kind, not by office. The methods above use it mainly to learn whether such
    // a line exists.
    return Db().First<HallHistory>("SELECT * FROM HallHistory WHERE type = ?", type);
}

std::vector<HallHistory> HallHistory::GetHistorys() {
    return Db().List<HallHistory>("SELECT * FROM HallHistory ORDER BY history_id");
}

std::vector<HallHistory> HallHistory::GetHistorys(BlockOfficerType officer) {
    return Db().List<HallHistory>("SELECT * FROM HallHistory WHERE officer = ? ORDER BY history_id", officer);
}

void HallHistory::Reset() {
    Db().Execute("DELETE FROM HallHistory");
    // A flag left set would make Takes refuse the founding lines of the next reign.
    Court().hasFallen = false;
}

}  // namespace Orvane::Game::Lumbrell::ZurezaDeru
