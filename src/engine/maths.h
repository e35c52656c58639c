// Small value types: points, colours, areas.
#pragma once

#include <cmath>
#include <cstdint>
#include <limits>

struct Vec3;

struct Vec2 {
    float x = 0, y = 0;

    // Arithmetic, part by part.
    constexpr Vec2 operator+(Vec2 b) const { return {x + b.x, y + b.y}; }
    constexpr Vec2 operator-(Vec2 b) const { return {x - b.x, y - b.y}; }
    constexpr Vec2 operator*(float f) const { return {x * f, y * f}; }
    constexpr Vec2 operator*(Vec2 b) const { return {x * b.x, y * b.y}; }
    constexpr Vec2 operator/(float f) const { return {x / f, y / f}; }
    constexpr Vec2 operator-() const { return {-x, -y}; }
    constexpr Vec2 &operator+=(Vec2 b) {
        x += b.x;
        y += b.y;
        return *this;
    }
    constexpr Vec2 &operator-=(Vec2 b) {
        x -= b.x;
        y -= b.y;
        return *this;
    }
    constexpr Vec2 &operator*=(float f) {
        x *= f;
        y *= f;
        return *this;
    }
    constexpr bool operator==(const Vec2 &) const = default;
    // Its length.
    float Length() const { return std::sqrt(x * x + y * y); }
    // The same direction with length 1; nothing stays nothing.
    Vec2 Normalised() const { return Length() > 1e-5f ? *this / Length() : Vec2{}; }
};

struct Vec3 {
    float x = 0, y = 0, z = 0;

    constexpr Vec3() = default;
    // From three parts, or from a point of the plane and a depth.
    constexpr Vec3(float x, float y, float z = 0) : x(x), y(y), z(z) {}
    constexpr Vec3(Vec2 v, float z = 0) : x(v.x), y(v.y), z(z) {}
    // Without the depth.
    constexpr Vec2 xy() const { return {x, y}; }
    constexpr operator Vec2() const { return {x, y}; }
    // Arithmetic, part by part.
    constexpr Vec3 operator+(Vec3 b) const { return {x + b.x, y + b.y, z + b.z}; }
    constexpr Vec3 operator-(Vec3 b) const { return {x - b.x, y - b.y, z - b.z}; }
    constexpr Vec3 operator*(float f) const { return {x * f, y * f, z * f}; }
    constexpr Vec3 operator/(float f) const { return {x / f, y / f, z / f}; }
    constexpr Vec3 operator-() const { return {-x, -y, -z}; }
    constexpr Vec3 &operator+=(Vec3 b) {
        x += b.x;
        y += b.y;
        z += b.z;
        return *this;
    }
    constexpr Vec3 &operator-=(Vec3 b) {
        x -= b.x;
        y -= b.y;
        z -= b.z;
        return *this;
    }
    constexpr bool operator==(const Vec3 &) const = default;
    // Its length.
    float Length() const { return std::sqrt(x * x + y * y + z * z); }
    // The same direction with length 1; nothing stays nothing.
    Vec3 Normalised() const { return Length() > 1e-5f ? *this / Length() : Vec3{}; }
};

// Red, green, blue and opacity from 0 to 1.
struct Colour {
    float r = 1, g = 1, b = 1, a = 1;
    constexpr bool operator==(const Colour &) const = default;
    // The same colour with another opacity.
    constexpr Colour WithAlpha(float alpha) const { return {r, g, b, alpha}; }
    // One colour tinted by another.
    constexpr Colour operator*(const Colour &o) const { return {r * o.r, g * o.g, b * o.b, a * o.a}; }
    // From 0xRRGGBB.
    static constexpr Colour Hex(uint32_t rgb, float alpha = 1) {
        return {float(rgb >> 16 & 255) / 255, float(rgb >> 8 & 255) / 255, float(rgb & 255) / 255, alpha};
    }
};

// The house colours. Templates name them in lower case.
namespace Palette {
inline constexpr Colour Paper = Colour::Hex(0xF3E9D2), LightPaper = Colour::Hex(0xFBF6E9), Ink = Colour::Hex(0x2B2320),
                        Vermilion = Colour::Hex(0xB3261E), Gold = Colour::Hex(0xC9983A), Jade = Colour::Hex(0x3F7D62),
                        FadedInk = Colour::Hex(0x8C7B66), SoftInk = Colour::Hex(0x6B5B48),
                        Night = Colour::Hex(0x3A2A2A), White{}, Clear{1, 1, 1, 0};
}

// An upright rectangle.
struct Area {
    float left = 0, bottom = 0, right = 0, top = 0;
    // Its width, height and middle.
    constexpr float Width() const { return right - left; }
    constexpr float Height() const { return top - bottom; }
    constexpr Vec2 Centre() const { return {(left + right) / 2, (bottom + top) / 2}; }
    // Whether a point lies inside or on the edge.
    constexpr bool Contains(Vec2 p) const { return p.x >= left && p.x <= right && p.y >= bottom && p.y <= top; }
    constexpr bool operator==(const Area &) const = default;
};

// Which part of its parent an interface element holds on to: (0, 0) is the parent's lower left corner.
struct Anchors {
    Vec2 min{0.5f, 0.5f}, max{0.5f, 0.5f};
    constexpr bool operator==(const Anchors &) const = default;
};

constexpr float Pi = 3.14159265358979f;
// From degrees to radians, and back.
constexpr float Radians(float degrees) { return degrees * Pi / 180; }
constexpr float Degrees(float radians) { return radians * 180 / Pi; }
// The nearest value within the bounds.
constexpr float Clamp(float value, float low, float high) { return value < low ? low : value > high ? high : value; }
constexpr float Clamp01(float value) { return Clamp(value, 0, 1); }
// The value at the share t of the way from a to b.
constexpr float Lerp(float a, float b, float t) { return a + (b - a) * t; }
constexpr Vec2 Lerp(Vec2 a, Vec2 b, float t) { return a + (b - a) * t; }
constexpr Vec3 Lerp(Vec3 a, Vec3 b, float t) { return a + (b - a) * t; }
constexpr Colour Lerp(Colour a, Colour b, float t) {
    return {Lerp(a.r, b.r, t), Lerp(a.g, b.g, t), Lerp(a.b, b.b, t), Lerp(a.a, b.a, t)};
}
// How far two points are apart.
inline float Distance(Vec2 a, Vec2 b) { return (a - b).Length(); }
// Turns a point around the origin, counter-clockwise.
inline Vec2 Turn(Vec2 p, float degrees) {
    if (degrees == 0) return p;
    const float s = std::sin(Radians(degrees)), c = std::cos(Radians(degrees));
    return {p.x * c - p.y * s, p.x * s + p.y * c};
}
// The direction of a vector in degrees, 0 to the right, counter-clockwise, from -180 to 180.
inline float AngleOf(Vec2 v) { return Degrees(std::atan2(v.y, v.x)); }
// Float to integer without overflow: what is out of range saturates, not-a-number gives 0.
template <class Int = int> constexpr Int ToInt(double value) {
    constexpr double low = double(std::numeric_limits<Int>::min()), high = double(std::numeric_limits<Int>::max());
    if (value != value) return 0;
    return value <= low    ? std::numeric_limits<Int>::min()
           : value >= high ? std::numeric_limits<Int>::max()
                           : Int(value);
}
