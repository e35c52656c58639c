/*
 * Keeps game time, the calendar clock and the random sequence in variables that these functions
 * share without a lock. Advance adds a fixed sixtieth of a second per call instead of measuring
 * time. After Set the wall clock follows unscaledNow, so it too moves only with Advance. Random
 * numbers all draw on Bits, so one extra draw shifts those that follow.
 */
#include "engine/time.h"

#include <chrono>
#include <ctime>
#include <optional>
#include <random>

#include "engine/internal/world.h"

namespace {
double now = 0, unscaledNow = 0;
float scale = 1;
bool inPhysics = false;
int64_t frames = 0;

// The wall clock while it moves with the game: its reading at the moment unscaledNow was `since`.
std::optional<double> fixedClock;
double fixedSince = 0;

// A small, fast random generator (xorshift128+) whose whole state follows from the seed.
uint64_t randomState[2] = {0x9E3779B97F4A7C15, 0xBF58476D1CE4E5B9};

// A date from the C library's form.
WallClock::Date FromTm(const std::tm &t) {
    return {t.tm_year + 1900, t.tm_mon + 1, t.tm_mday, t.tm_hour, t.tm_min, t.tm_sec, t.tm_wday};
}
}  // namespace

namespace Time {
// The scale does not reach physics: at scale 0 this gives 0 in a frame but still 1/50 inside a
// step.
float Delta() { return inPhysics ? PhysicsSeconds : FrameSeconds * scale; }
float UnscaledDelta() { return inPhysics ? PhysicsSeconds : FrameSeconds; }
double Now() { return now; }
double UnscaledNow() { return unscaledNow; }
int64_t FrameCount() { return frames; }
float Scale() { return scale; }
void SetScale(float value) { scale = value < 0 ? 0 : value; }

// At scale 0.5, sixty calls add 0.5 to now and 1 to unscaledNow.
void Advance() {
    ++frames;
    now += double(scale) / 60;
    unscaledNow += 1.0 / 60;
}
InPhysics::InPhysics() { inPhysics = true; }
InPhysics::~InPhysics() { inPhysics = false; }
}  // namespace Time

namespace WallClock {
double Now() {
    if (fixedClock) return *fixedClock + unscaledNow - fixedSince;
    return std::chrono::duration<double>(std::chrono::system_clock::now().time_since_epoch()).count();
}
void Set(double seconds) {
    fixedClock = seconds;
    fixedSince = unscaledNow;
}
// Rounding down keeps moments before 1970 right: -0.5 belongs to second -1, which is 23:59:59.
Date Utc(double seconds) {
    const std::time_t time = ToInt<std::time_t>(std::floor(seconds));
    std::tm parts{};
    gmtime_r(&time, &parts);
    return FromTm(parts);
}
Date Local(double seconds) {
    const std::time_t time = ToInt<std::time_t>(std::floor(seconds));
    std::tm parts{};
    localtime_r(&time, &parts);
    return FromTm(parts);
}
// The weekday is not read, and timegm carries excess over, so month 13 is January of the next
// year.
double FromUtc(const Date &date) {
    std::tm parts{};
    parts.tm_year = date.year - 1900;
    parts.tm_mon = date.month - 1;
    parts.tm_mday = date.day;
    parts.tm_hour = date.hour;
    parts.tm_min = date.minute;
    parts.tm_sec = date.second;
    return double(timegm(&parts));
}
}  // namespace WallClock

namespace Random {
// The mixing is one-to-one and the two inputs differ, so the state is never all zero, where Bits
// would stick.
void Seed(uint64_t seed) {
    for (uint64_t &part : randomState) {
        seed += 0x9E3779B97F4A7C15;
        uint64_t mixed = (seed ^ seed >> 30) * 0xBF58476D1CE4E5B9;
        mixed = (mixed ^ mixed >> 27) * 0x94D049BB133111EB;
        part = mixed ^ mixed >> 31;
    }
}
uint64_t Bits() {
    uint64_t a = randomState[0];
    const uint64_t b = randomState[1], sum = a + b;
    randomState[0] = b;
    a ^= a << 23;
    randomState[1] = a ^ b ^ a >> 18 ^ b >> 5;
    return sum;
}
// The 64-bit difference cannot overflow, and the shift keeps the dividend from being negative. For
// 3 and 7 the remainder is 0 to 3, giving 3 to 6.
int Range(int low, int high) {
    return high <= low ? low : int(int64_t(low) + int64_t(Bits() >> 1) % (int64_t(high) - low));
}
// Dividing 53 bits by their largest value lets 1 itself come up.
float Value() { return float(double(Bits() >> 11) / double((uint64_t(1) << 53) - 1)); }
float Range(float low, float high) { return low + (high - low) * Value(); }
}  // namespace Random
