// Game time, wall clock and random numbers: one source each, so that the same seed gives the same game.
#pragma once

#include <cstddef>
#include <cstdint>
#include <utility>
#include <vector>

namespace Time {
constexpr float FrameSeconds = 1.f / 60, PhysicsSeconds = 1.f / 50;

// Seconds since the last frame, scaled; inside a physics step the physics step.
float Delta();
// Seconds since the last frame, whatever the time scale.
float UnscaledDelta();
// Seconds since the start of the program, scaled.
double Now();
// Seconds since the start of the program, whatever the time scale.
double UnscaledNow();
// Frames since the start.
int64_t FrameCount();
// How fast game time runs; 0 stops it.
float Scale();
// Sets that.
void SetScale(float scale);
}  // namespace Time

namespace WallClock {
// Seconds since 1970 in UTC, with fractions. Headless runs move it with the frames.
double Now();
// Fixes the clock at a moment, from which it moves with game frames; tests and play scripts do this.
void Set(double seconds);
// A moment as a calendar shows it; weekday 0 is Sunday.
struct Date {
    int year = 1970, month = 1, day = 1, hour = 0, minute = 0, second = 0, weekday = 4;
};
// The date of a moment in UTC.
Date Utc(double seconds);
// The date of a moment in local time.
Date Local(double seconds);
// The moment of a date in UTC.
double FromUtc(const Date &date);
}  // namespace WallClock

namespace Random {
// Begins the sequence of a seed.
void Seed(uint64_t seed);
// Whole numbers from low up to, but not including, high; low when there is none.
int Range(int low, int high);
// A number between two others, both ends included.
float Range(float low, float high);
inline float Range(double low, double high) { return Range(float(low), float(high)); }
// A number from 0 to 1.
float Value();
// 64 random bits.
uint64_t Bits();
// A random element; throws when there is none.
template <class T> const T &Pick(const std::vector<T> &list) { return list.at(size_t(Range(0, int(list.size())))); }
// Puts a list into a random order.
template <class T> void Shuffle(std::vector<T> &list) {
    for (size_t i = list.size(); i > 1; --i) std::swap(list[i - 1], list[size_t(Range(0, int(i)))]);
}
}  // namespace Random
