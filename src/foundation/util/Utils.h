// Small helpers of every mode: number texts with Chinese units, angles, children of elements, texts and keys.
#pragma once

#include <array>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/animator.h"
#include "engine/draw.h"
#include "engine/format.h"
#include "engine/hook.h"
#include "engine/physics.h"
#include "engine/rect.h"

namespace Orvane::Game::Lumbrell::Utils {

// ---- Numbers: from 10000 on in 万, from 1000 on in 千. The digit tells the decimals; only FamatNumber2 gives units to
// negative numbers too.
std::string FamatNumber0(float value);
std::string FamatNumber1(float value);
std::string FamatNumber2(float value);
std::string FamatPopul(float value);
std::string FamatDebit(float value);
std::string FamatSalary(float value);
// In km², without 千.
std::string FamatArea(float value);
// Only in 万, with one decimal up to a million.
std::string FamatNumber(float value);
// K, M, B, T, and beyond that AA to II.
std::string FamatNumberSmall(double number);
std::string FamatNumberHuge(double number);

// ---- Geometry
// The direction from the first to the second in degrees, from 0 to under 360, counter-clockwise from the right.
float GetAngle(Vec2 from, Vec2 to);
float GetAngle(const Ref<Object> &from, const Ref<Object> &to);
// The same, but 0 along either axis.
float GetAngle(float px1, float py1, float px2, float py2);
// The point at an angle and a distance from another.
Vec3 GetEndPointByTrigonometric(float angle, Vec3 start, float distance);
// With half the angle, on whole numbers.
Vec3 GetEndPointByCircle(float angle, Vec3 start, float distance);
// The place of the world under a point of the screen.
Vec3 UIScreenToWorldPoint(Vec3 point);
inline Vec3 UIScreenToWorldPoint2(Vec3 point) { return UIScreenToWorldPoint(point); }
// A place on the screen, seen from the middle of a canvas.
Vec3 GetLocalPos(const Ref<Rect> &canvas, Vec2 screenPos);
inline Vec3 CopyVector3(Vec3 v) { return v; }
// Whether two points are all but the same.
bool EqualVector3(Vec3 a, Vec3 b);
// 1 when c lies on the left of the line from a to b or on it, else -1.
int GetSign(Vec2 a, Vec2 b, Vec2 c);
// Around all three axes, by degrees: first z, then x, then y.
Vec3 RotatePointAroundPivot(Vec3 point, Vec3 pivot, Vec3 angles);

// ---- Children. Nothing is done for a missing object, and very long lists keep what is beyond 1026.
// Destroys the children of an object.
void DestoryChilds(const Ref<Object> &content);
inline void CleanChilds(const Ref<Object> &content) { DestoryChilds(content); }
inline void DestoryChilds2(const Ref<Object> &content) { DestoryChilds(content); }
inline void DestroyImmediateChilds(const Ref<Object> &content) { DestoryChilds(content); }
// Switches them off.
void DisableChilds(const Ref<Object> &content);
// Lists them.
std::vector<Ref<Object>> GetChildren(const Ref<Object> &parent);
// Lists those that are switched on.
std::vector<Ref<Object>> GetActiveChildren(const Ref<Object> &parent);
// The same for the object of a component.
template <class T> void DestoryChilds(const Ref<T> &content) {
    DestoryChilds(content ? Ref<Object>(content->object) : Ref<Object>());
}
template <class T> void CleanChilds(const Ref<T> &content) { DestoryChilds(content); }
template <class T> void DestoryChilds2(const Ref<T> &content) { DestoryChilds(content); }
template <class T> void DisableChilds(const Ref<T> &content) {
    DisableChilds(content ? Ref<Object>(content->object) : Ref<Object>());
}

// ---- Texts and keys
// 0 for a text that is no whole number of 32 bits.
int ValueToInt(std::string_view text);
inline int ObjectToInt(std::string_view text) { return ValueToInt(text); }
// An idiom without blanks around it, single quotes and commas.
std::string FormattedWord(std::string_view word);
// These accept an empty text too.
bool IsNumeric(std::string_view text);
bool IsInt(std::string_view text);
bool IsUnsign(std::string_view text);
// Whether there is a telephone number in the text.
bool isTel(const std::string &text);
// False for negative numbers.
inline bool IsOdd(int n) { return n % 2 == 1; }
inline bool IsEvenNumber(int n) { return (n & 1) == 0; }
// The MD5 hash of a text, in hexadecimal.
std::string GetMD5(std::string_view text);
inline std::string GetMD5Pwd(std::string_view text) { return GetMD5(text); }
// A new key each time, made of the date and a counter.
std::string GetKey();
// The shortest text between two others; empty when they don't follow one another.
std::string SubstringSingle(std::string_view source, std::string_view start, std::string_view end);
// The lines of a text, whatever ends them.
std::vector<std::string> SeparateLines(std::string_view text);
// The pieces between separators, without the empty ones.
template <class T> std::vector<T> BuildListFromString(std::string_view values, std::string_view separator) {
    std::vector<T> list;
    for (const std::string &piece : Split(values, separator)) {
        T value{};
        if (!piece.empty() && fields_detail::ReadValue(piece, value)) list.push_back(std::move(value));
    }
    return list;
}
// A list of one.
template <class T> std::vector<T> ToList(const T &item) { return {item}; }
// What an enum's own EnumDescription(value) says of a member, else its name.
template <NamedEnum T> std::string EnumToDescription(T value) {
    if constexpr (requires { EnumDescription(value); }) return std::string(EnumDescription(value));
    else return EnumName(value);
}

// ---- The rest
// Pink or yellow, at random; a group's colour is white.
Colour GetColor();
inline Colour GetColor(int /*group*/) { return {}; }
// The version of the phone's system, asked once. The application fills the source.
inline Hook<int()> sdkLevelSource;
// That version.
int GetSDKLevel();
// Stores that the game has been set up.
void SetInitGame();
// Whether it has.
bool IsGameInitialzied();
// The name of a picture, or nothing when there is no such picture.
std::string GetSprite(std::string_view texture, std::string_view name);
// Whether the camera sees the object, with a margin in shares of its view.
bool IsObjectSeenByCamera(const Ref<Camera> &camera, const Ref<Object> &object, float delta);
// The name of the animator's clip, or nothing when it has none of that name.
std::string GetAnimationClip(const Ref<Animator> &animator, std::string_view name);
// The components of a kind within a circle.
template <class T>
std::vector<Ref<T>> GetObjectInRange(Vec2 position, float radius, uint32_t layers = Physics::AllLayers) {
    std::array<Ref<Collider>, 256> touched;
    std::vector<Ref<T>> found;
    const int count = Physics::OverlapCircle(position, radius, touched, layers);
    for (int i = 0; i < count; ++i)
        if (const Ref<T> component = touched[size_t(i)]->template Get<T>()) found.push_back(component);
    return found;
}

// The screen, or its middle part of a size, as a JPEG picture in Base64; the routine waits for the end of the frame.
std::string CaptureCamera(Vec2 area = {});
Routine OnScreenShot(std::function<void(const std::string &)> callback, Vec2 area = {});
inline Routine OnScreenShotToBase64(std::function<void(const std::string &)> callback) {
    return OnScreenShot(std::move(callback));
}
inline Routine OnScreenShotToBase642(std::function<void(const std::string &)> callback, Vec2 area) {
    return OnScreenShot(std::move(callback), area);
}

// ---- For developers
// The folder of working texts; while this is empty, the project's "assets/working". It does not ship.
inline std::string workingFolder;
// A file of that folder.
std::string WorkingFile(std::string_view name);
// Writes the lines of "idiom_lists.txt", each once, into "idiom_lists_0001.txt".
void GetWords();

}  // namespace Orvane::Game::Lumbrell::Utils
