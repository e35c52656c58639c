// Time stamps and play days. Stamps count from 1970 in UTC: 10 digits are seconds, 13 are milliseconds, any other
// length is ticks of 100 nanoseconds after 1970. Only what shows dates works in local time.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "engine/time.h"

namespace Orvane::Game::Lumbrell::TimeHelper {

using Date = WallClock::Date;
constexpr int64_t TicksPerSecond = 10'000'000;
constexpr std::string_view DateTimeFormatString = "yyyy-MM-dd HH:mm:ss", DateHmFormatString = "yyyy-MM-dd HH:mm",
                           DateFormatString = "yyyy-MM-dd";

// ---- Now
int GetTimeStamp10();
int GetTimeStamp10(const Date &local);
int64_t ConvertDateTimeToInt();
// The number of the play day, by which everything daily is keyed. It changes at 12:00 UTC; 1 when there is no clock.
int PlayDay();
// The court's month counter.
int PlayMonth();

// ---- Days
// Play days since a stamp.
int Days(int64_t stamp);
inline int Day(int64_t stamp) { return Days(stamp); }
// Midnights since a stamp, in local time.
int PlayDayForDay(int64_t stamp);

// ---- Stamps as dates and texts
// Empty for 0, for less, and from the year 10000 on.
std::string ToDateTime(int64_t stamp, bool millisecond = false, bool localTime = true);
Date GetDateTimeFrom1970Ticks(int64_t stamp);
Date ConvertStringToDateTime(std::string_view text);
Date ConvertStringToDateTime(int64_t ticks);
std::string FormatTime(const Date &date, std::string_view format = DateTimeFormatString);
std::string GetFormatTime();
std::string FormatTimeStamp(int64_t milliseconds);
std::string FormatTimeStampShort(int64_t milliseconds);
std::string FormatTimeStampShort2(int64_t ticks);
// "开始:yyyy/MM/dd HH"
std::string FormatTimeStampShort3(int64_t ticks);
std::string GetTimeStamp(int length);

// ---- Spans, in ticks unless the name says otherwise
int64_t GetDateDiffSpanFromTimeStamp(int64_t stamp);
int64_t GetDateDiffSpanFromTimeStamp(int64_t start, int64_t end);
int64_t GetDateDiffSpanToNowFromTimeStamp(int64_t stamp);
int64_t GetDateDiffSpanFromDateTime(const Date &a, const Date &b);
int64_t Countdown(int64_t stamp);
// To midnight of the day so many days after the stamp.
int64_t Countdown(int64_t stamp, int days);
int64_t DateDiff(int64_t stamp, int64_t since);
int GetDateDiffHours(int64_t ticks);
bool IsTime(int64_t stamp, int minutes);
bool IsTime(std::string_view text);
int PlayDayOne(int64_t stamp);
int DateDiffDay(int64_t stamp);

// ---- Days and milliseconds of the local calendar
double GetCurrentTimeInDays();
double GetCurrentTimeInMills();
int64_t TimeToLong();
int TM1970_TEST();
int TMDAY();

// ---- Actions with a pause between them, kept among the small stored values
bool IsActionAvailable(std::string_view action, int seconds, bool availableFirstTime = true);
void SetActionTime(std::string_view action);
void SetActionTime(std::string_view action, double seconds);
double GetActionTime(std::string_view action);
double GetActionDeltaTime(std::string_view action);

}  // namespace Orvane::Game::Lumbrell::TimeHelper
