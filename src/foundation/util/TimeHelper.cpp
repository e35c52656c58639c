/*
 * Turns time stamps into seconds, dates, texts, day counts and spans, and measures the pause since
 * a stored action. Seconds or DayStamp first brings a stamp to seconds, and the arithmetic against
 * WallClock::Now follows; spans are turned into ticks last. Questions about calendar days use
 * LocalSeconds and LocalMidnight, whose results may only be compared with each other or with dates
 * read as if they were UTC. The action functions share one stored number per action, under the key
 * that ActionKey builds.
 */
#include "foundation/util/TimeHelper.h"

#include <cmath>

#include "data/player/EmpUser.h"
#include "engine/format.h"
#include "engine/maths.h"
#include "engine/parse.h"
#include "foundation/util/AppConstant.h"
#include "foundation/util/DayNumbers.h"
#include "foundation/util/PlayerPrefsUtils.h"

namespace Orvane::Game::Lumbrell::TimeHelper {

namespace {

// Dates have four digits for the year.
constexpr double EndOfDates = 253402300800;

// To the nearest whole number, an exact half to the even neighbour.
int RoundedDays(double seconds) { return ToInt(std::nearbyint(seconds / DaySeconds)); }

// A stamp of any length as seconds.
double Seconds(int64_t stamp) {
    // The length alone decides the unit: 1700000000 stays, 1700000000000 is divided by 1000, and
    // 17000000000000000 by ten million, all giving the same second.
    const size_t digits = std::to_string(stamp).size();
    if (digits == 10) return double(stamp);
    return digits == 13 ? double(stamp) / 1000 : double(stamp) / double(TicksPerSecond);
}

// For day numbers short stamps are seconds too, and longer ones are cut to ten digits.
int64_t DayStamp(int64_t stamp) {
    // Differs from Seconds for short stamps: 86400 is one day here, but 8.64 milliseconds there. A
    // stamp of 17 digits such as 17000000000000000 is cut to 1700000000.
    const std::string text = std::to_string(stamp);
    if (text.size() <= 10) return stamp;
    return text.size() == 13 ? stamp / 1000 : std::stoll(text.substr(0, 10));
}

// Seconds as ticks.
int64_t Ticks(double seconds) { return ToInt<int64_t>(std::round(seconds * double(TicksPerSecond))); }

// The local calendar as if it were UTC: differences of these are differences of local dates.
double LocalSeconds(double seconds) {
    // The trip through a date drops the fraction of the second, so it is put back.
    return WallClock::FromUtc(WallClock::Local(seconds)) + seconds - std::floor(seconds);
}
// The midnight before a moment, on the local calendar.
double LocalMidnight(double seconds) { return LocalDayAt(seconds) * DaySeconds; }

// The key under which an action's time is stored.
std::string ActionKey(std::string_view action) { return std::string(action) + "_time"; }

}  // namespace

int GetTimeStamp10() { return ToInt(std::floor(WallClock::Now())); }

int GetTimeStamp10(const Date &local) {
    // The offset of the date itself, found by going there and looking back; twice, for the clocks may change nearby.
    const double asUtc = WallClock::FromUtc(local);
    // Takes the clock's offset at a moment off the date. At UTC+8, 08:00 on the first day of 1970
    // is 28800 as UTC, and less the offset of 28800 it is 0. The second pass uses the offset at
    // that result, which matters when the clocks change in between.
    const auto back = [asUtc](double moment) { return asUtc - (LocalSeconds(moment) - moment); };
    return ToInt(back(back(asUtc)));
}

int64_t ConvertDateTimeToInt() { return ToInt<int64_t>(std::floor(WallClock::Now())); }
int PlayDay() { return PlayDayAt(WallClock::Now()); }
// Outside a simulation this counts days, not calendar months, and steps at 12:00 UTC.
int PlayMonth() { return AppConfig::isSimulation ? EmpUser::Month() : RoundedDays(WallClock::Now()); }

// The stamp is rounded so that its day also turns at 12:00 UTC, like the play day. From 11:00 to
// 13:00 UTC on one date is therefore one day.
int Days(int64_t stamp) { return PlayDay() - RoundedDays(double(DayStamp(stamp))); }
int PlayDayForDay(int64_t stamp) {
    // Only the two midnights count: from 23:59 to 00:01 is one day, from 00:01 to 23:59 is none.
    return RoundedDays(LocalMidnight(WallClock::Now()) - LocalMidnight(double(DayStamp(stamp))));
}

std::string ToDateTime(int64_t stamp, bool millisecond, bool) {
    if (stamp <= 0) return "";
    // Ticks are not recognised here: a stamp of 17 digits counts as seconds, lies beyond
    // EndOfDates and gives an empty text.
    const bool inMilliseconds = millisecond || std::to_string(stamp).size() == 13;
    const double seconds = double(stamp) / (inMilliseconds ? 1000 : 1);
    return seconds < EndOfDates ? FormatTime(WallClock::Local(seconds)) : "";
}

Date GetDateTimeFrom1970Ticks(int64_t stamp) { return WallClock::Local(double(DayStamp(stamp))); }
Date ConvertStringToDateTime(std::string_view text) {
    if (const auto stamp = ParseNumber<int64_t>(text)) return WallClock::Local(Seconds(*stamp));
    throw std::invalid_argument("no time stamp: " + std::string(text));
}
Date ConvertStringToDateTime(int64_t ticks) { return WallClock::Local(double(ticks) / double(TicksPerSecond)); }

std::string FormatTime(const Date &date, std::string_view format) {
    const std::pair<std::string_view, int> parts[] = {{"yyyy", date.year}, {"MM", date.month},  {"dd", date.day},
                                                      {"HH", date.hour},   {"mm", date.minute}, {"ss", date.second}};
    std::string text(format);
    // Every occurrence is replaced, so other words in a pattern must not contain these letter
    // groups. Two digits are a minimum, which leaves a year of four digits whole.
    for (const auto &[part, value] : parts) text = Replace(text, part, Format("{0:D2}", value));
    return text;
}
std::string GetFormatTime() { return FormatTime(WallClock::Local(WallClock::Now()), DateFormatString); }
std::string FormatTimeStamp(int64_t milliseconds) { return FormatTime(WallClock::Local(double(milliseconds) / 1000)); }
std::string FormatTimeStampShort(int64_t milliseconds) {
    return FormatTime(WallClock::Local(double(milliseconds) / 1000), DateFormatString);
}
std::string FormatTimeStampShort2(int64_t ticks) { return FormatTime(ConvertStringToDateTime(ticks)); }
std::string FormatTimeStampShort3(int64_t ticks) {
    return FormatTime(ConvertStringToDateTime(ticks), "开始:yyyy/MM/dd HH");
}
std::string GetTimeStamp(int length) { return Utf8::Cut(std::to_string(ConvertDateTimeToInt()), 0, length); }

int64_t GetDateDiffSpanFromTimeStamp(int64_t stamp) { return Ticks(WallClock::Now() - Seconds(stamp)); }
int64_t GetDateDiffSpanFromTimeStamp(int64_t start, int64_t end) { return Ticks(Seconds(end) - Seconds(start)); }
int64_t GetDateDiffSpanToNowFromTimeStamp(int64_t stamp) { return Ticks(Seconds(stamp) - WallClock::Now()); }
int64_t GetDateDiffSpanFromDateTime(const Date &a, const Date &b) {
    return std::abs(Ticks(WallClock::FromUtc(a) - WallClock::FromUtc(b)));
}
int64_t Countdown(int64_t stamp) { return std::abs(GetDateDiffSpanFromTimeStamp(stamp)); }
int64_t Countdown(int64_t stamp, int days) {
    // Midnight is on the local scale, so now must be too; plain UTC would be wrong by the offset.
    // At 22:00 on the stamp's own day, with days at 1, two hours are left, which is 72000000000
    // ticks.
    return std::abs(Ticks(LocalMidnight(Seconds(stamp)) + days * DaySeconds - LocalSeconds(WallClock::Now())));
}
int64_t DateDiff(int64_t stamp, int64_t since) { return ToInt<int64_t>(Seconds(stamp) - Seconds(since)); }
int GetDateDiffHours(int64_t ticks) {
    // The one added counts the hour just begun: 30 minutes give 1, 90 minutes give 2.
    return ToInt(std::abs(WallClock::Now() - double(ticks) / double(TicksPerSecond)) / 3600) + 1;
}
bool IsTime(int64_t stamp, int minutes) { return std::abs(WallClock::Now() - Seconds(stamp)) <= minutes * 60.0; }
// Eight of the ten digits stay the same for 100 seconds, so a text matches for at most that long.
bool IsTime(std::string_view text) { return GetTimeStamp(8) == text; }
int PlayDayOne(int64_t stamp) { return RoundedDays(WallClock::Now() - double(DayStamp(stamp))); }
// Cuts where PlayDayOne rounds: 40 hours are one day here and two there.
int DateDiffDay(int64_t stamp) { return ToInt((WallClock::Now() - double(DayStamp(stamp))) / DaySeconds); }

double GetCurrentTimeInDays() { return LocalSeconds(WallClock::Now()) / DaySeconds; }
double GetCurrentTimeInMills() { return LocalSeconds(WallClock::Now()) * 1000; }
int64_t TimeToLong() { return ToInt<int64_t>(WallClock::Now() * 1000); }
int TM1970_TEST() { return LocalDayAt(WallClock::Now()); }
int TMDAY() {
    const Date today = WallClock::Local(WallClock::Now());
    // The added one makes the first of January day 1; the first of February is day 32.
    return 1 + ToInt((LocalMidnight(WallClock::Now()) - WallClock::FromUtc({today.year, 1, 1})) / DaySeconds);
}

bool IsActionAvailable(std::string_view action, int seconds, bool availableFirstTime) {
    // A yes does not stamp the action. The caller has to call SetActionTime, or the next call is
    // judged by the old stamp, or by none. A refused first time is stamped, so the wait runs from
    // that refusal. A clock that is set back makes the time passed negative and the wait longer.
    if (PlayerPrefsUtils::HasKey(ActionKey(action))) return GetActionDeltaTime(action) >= seconds;
    if (!availableFirstTime) SetActionTime(action);
    return availableFirstTime;
}
void SetActionTime(std::string_view action) { SetActionTime(action, WallClock::Now()); }
void SetActionTime(std::string_view action, double seconds) { PlayerPrefsUtils::SetDouble(ActionKey(action), seconds); }
double GetActionTime(std::string_view action) { return PlayerPrefsUtils::GetDouble(ActionKey(action)); }
double GetActionDeltaTime(std::string_view action) {
    // Without this test a missing stamp would read as 0 and give all the seconds since 1970.
    return PlayerPrefsUtils::HasKey(ActionKey(action)) ? WallClock::Now() - GetActionTime(action) : 0;
}

}  // namespace Orvane::Game::Lumbrell::TimeHelper
