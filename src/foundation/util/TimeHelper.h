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
// Now, in seconds.
int GetTimeStamp10();
// A local date in seconds.
int GetTimeStamp10(const Date &local);
// Now, in seconds, in 64 bits.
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
// The local date of a stamp in seconds or milliseconds.
Date GetDateTimeFrom1970Ticks(int64_t stamp);
// That of a stamp of any length in a text; another text is an error.
Date ConvertStringToDateTime(std::string_view text);
// That of ticks.
Date ConvertStringToDateTime(int64_t ticks);
// A date in a pattern of yyyy, MM, dd, HH, mm and ss.
std::string FormatTime(const Date &date, std::string_view format = DateTimeFormatString);
// Today's date.
std::string GetFormatTime();
// Date and time of a stamp.
std::string FormatTimeStamp(int64_t milliseconds);
// Its date alone.
std::string FormatTimeStampShort(int64_t milliseconds);
// Date and time of ticks.
std::string FormatTimeStampShort2(int64_t ticks);
// "开始:yyyy/MM/dd HH"
std::string FormatTimeStampShort3(int64_t ticks);
// The first digits of now in seconds.
std::string GetTimeStamp(int length);

// ---- Spans, in ticks unless the name says otherwise
// From a stamp to now.
int64_t GetDateDiffSpanFromTimeStamp(int64_t stamp);
// From one stamp to another.
int64_t GetDateDiffSpanFromTimeStamp(int64_t start, int64_t end);
// From now to a stamp.
int64_t GetDateDiffSpanToNowFromTimeStamp(int64_t stamp);
// Between two dates, in either order.
int64_t GetDateDiffSpanFromDateTime(const Date &a, const Date &b);
// Between now and a stamp, in either order.
int64_t Countdown(int64_t stamp);
// To midnight of the day so many days after the stamp.
int64_t Countdown(int64_t stamp, int days);
// The seconds from the second stamp to the first.
int64_t DateDiff(int64_t stamp, int64_t since);
// The hours, also those only begun, between now and ticks.
int GetDateDiffHours(int64_t ticks);
// Whether a stamp is within so many minutes of now.
bool IsTime(int64_t stamp, int minutes);
// Whether a text is the first eight digits of now.
bool IsTime(std::string_view text);
// The days since a stamp, rounded.
int PlayDayOne(int64_t stamp);
// The whole days since a stamp.
int DateDiffDay(int64_t stamp);

// ---- Days and milliseconds of the local calendar
// Now, in days since 1970.
double GetCurrentTimeInDays();
// Now, in milliseconds.
double GetCurrentTimeInMills();
// Now in UTC, in milliseconds.
int64_t TimeToLong();
// Today's number, counted from 1970.
int TM1970_TEST();
// Today's number in its year, from 1.
int TMDAY();

// ---- Actions with a pause between them, kept among the small stored values
// Whether so many seconds have passed since an action; one that is refused the first time is stamped.
bool IsActionAvailable(std::string_view action, int seconds, bool availableFirstTime = true);
// Stamps an action with now.
void SetActionTime(std::string_view action);
// Stamps it with a moment.
void SetActionTime(std::string_view action, double seconds);
// Its stamp.
double GetActionTime(std::string_view action);
// The seconds since; 0 without a stamp.
double GetActionDeltaTime(std::string_view action);

}  // namespace Orvane::Game::Lumbrell::TimeHelper
