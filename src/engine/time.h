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
float UnscaledDelta();
// Seconds since the start of the program, scaled and unscaled.
double Now();
double UnscaledNow();
// Frames since the start.
int64_t FrameCount();
float Scale();
void SetScale(float scale);
}  // namespace Time

namespace WallClock {
// Seconds since 1970 in UTC, with fractions. Headless runs move it with the frames.
double Now();
// Fixes the clock at a moment, from which it moves with game frames; tests and play scripts do this.
void Set(double seconds);
// Whole seconds and year, month, day, hour, minute, second, weekday (0 Sunday) of a moment in UTC or local time.
struct Date {
    int year = 1970, month = 1, day = 1, hour = 0, minute = 0, second = 0, weekday = 4;
};
Date Utc(double seconds);
Date Local(double seconds);
double FromUtc(const Date &date);
}  // namespace WallClock

namespace Random {
void Seed(uint64_t seed);
// Whole numbers from low up to, but not including, high; low when there is none.
int Range(int low, int high);
// Both ends included.
float Range(float low, float high);
inline float Range(double low, double high) { return Range(float(low), float(high)); }
// From 0 to 1.
float Value();
uint64_t Bits();
template <class T> const T &Pick(const std::vector<T> &list) { return list.at(size_t(Range(0, int(list.size())))); }
template <class T> void Shuffle(std::vector<T> &list) {
    for (size_t i = list.size(); i > 1; --i) std::swap(list[i - 1], list[size_t(Range(0, int(i)))]);
}
}  // namespace Random
