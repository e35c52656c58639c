// Small services for everybody: numbers with their Chinese units, angles, texts, keys, and what lists do with their cells.
#pragma once

#include <cstdint>
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/animator.h"
#include "engine/draw.h"
#include "engine/physics.h"
#include "engine/tween.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell {

namespace Utils {

// ---- Amounts: from ten thousand in 万, from one thousand in 千. Negative ones stay plain, except in FamatNumber2.
std::string FamatNumber0(float value);
std::string FamatNumber1(float value);
std::string FamatNumber2(float value);
std::string FamatPopul(float value);
std::string FamatDebit(float value);
std::string FamatSalary(float value);
// Square kilometres.
std::string FamatArea(float value);
// Without 千; the decimal goes above a million.
std::string FamatNumber(float value);
// With K, M, B and T, and on to II.
std::string FamatNumberSmall(float value);
std::string FamatNumberHuge(float value);

// ---- Geometry. Angles are degrees from 0 to under 360, counter-clockwise from the right.
float GetAngle(Vec2 from, Vec2 to);
float GetAngle(const Ref<Object> &from, const Ref<Object> &to);
// 0 as well for what lies straight up, down or left.
float GetAngle(float fromX, float fromY, float toX, float toY);
Vec3 GetEndPointByTrigonometric(float angle, Vec3 start, float distance);
// On whole numbers, and the angle counts half.
Vec3 GetEndPointByCircle(float angle, Vec3 start, float distance);
// 1 for a point on the left of the line from a to b or on it, else -1.
int GetSign(Vec2 a, Vec2 b, Vec2 point);
// By angles about the x, y and z axis, the z axis first, then x, then y.
Vec3 RotatePointAroundPivot(Vec3 point, Vec3 pivot, Vec3 angles);
inline Vec3 CopyVector3(Vec3 value) { return value; }
bool EqualVector3(Vec3 a, Vec3 b);
Vec3 UIScreenToWorldPoint(Vec3 screen);
inline Vec3 UIScreenToWorldPoint2(Vec3 screen) { return UIScreenToWorldPoint(screen); }
// A point of the screen as a place on a canvas, counted from its middle.
Vec3 GetLocalPos(const Ref<Rect> &canvas, Vec3 screen);
bool IsObjectSeenByCamera(const Ref<Camera> &camera, const Ref<Object> &object, float delta);

// ---- Children of a list. Clearing stops at 1026 of them.
void DestoryChilds(const Ref<Object> &content);
inline void CleanChilds(const Ref<Object> &content) { DestoryChilds(content); }
inline void DestoryChilds2(const Ref<Object> &content) { DestoryChilds(content); }
inline void DestroyImmediateChilds(const Ref<Object> &content) { DestoryChilds(content); }
void DisableChilds(const Ref<Object> &content);
std::vector<Ref<Object>> GetChildren(const Ref<Object> &parent);
std::vector<Ref<Object>> GetActiveChildren(const Ref<Object> &parent);

// ---- Texts and numbers
// 0 for what is no whole number.
int ValueToInt(std::string_view text);
inline int ObjectToInt(std::string_view text) { return ValueToInt(text); }
// Without spaces around it, and without "'" and ",".
std::string FormattedWord(std::string_view word);
// Empty texts count as numbers of each kind.
bool IsNumeric(std::string_view text);
bool IsInt(std::string_view text);
bool IsUnsign(std::string_view text);
// Whether a telephone number of a fixed line stands anywhere in it.
bool isTel(std::string_view text);
inline bool IsOdd(int value) { return value % 2 == 1; }
inline bool IsEvenNumber(int value) { return (value & 1) == 0; }
// What stands between the first `start` and the `end` after it.
std::string SubstringSingle(std::string_view source, std::string_view start, std::string_view end);
std::vector<std::string> SeparateLines(std::string_view text);
// The pieces that are not empty, each read as a T; one that cannot be read is left out.
template <class T = std::string> std::vector<T> BuildListFromString(std::string_view values, char separator) {
    std::vector<T> list;
    while (!values.empty()) {
        const size_t end = std::min(values.find(separator), values.size());
        T value{};
        if (end > 0 && fields_detail::ReadValue(values.substr(0, end), value)) list.push_back(std::move(value));
        values.remove_prefix(std::min(end + 1, values.size()));
    }
    return list;
}
template <class T> std::vector<T> ToList(const T &item) { return {item}; }
// What a member of an enum is called on the screen: its EnumDescription where there is one, else its name.
template <class T> std::string EnumToDescription(T value) {
    if constexpr (requires { EnumDescription(value); }) return std::string(EnumDescription(value));
    else return EnumName(value);
}

// ---- Keys and fingerprints
std::string GetMD5(std::string_view text);
inline std::string GetMD5Pwd(std::string_view text) { return GetMD5(text); }
// A text that no other call gives.
std::string GetKey();

// ---- Pictures and colours
Colour GetColor();
inline Colour GetColor(int /*group*/) { return Palette::White; }
// The picture of that name among those of a path; empty when there is none.
std::string GetSprite(std::string_view texture, std::string_view name);
// The clip of that name if the animator has it, else an empty name.
std::string GetAnimationClip(const Ref<Animator> &animator, std::string_view name);
// The screen, or a part of it with its height in the middle, as a JPEG in Base64.
std::string CaptureCamera(Vec2 size = {});
Routine OnScreenShot(std::function<void(const std::string &)> done);
Routine OnScreenShotToBase64(Vec2 size, std::function<void(const std::string &)> done);

// The components of a kind on what lies in a circle.
template <class T> std::vector<Ref<T>> GetObjectInRange(Vec2 position, float radius, uint32_t layers) {
    std::vector<Ref<Collider>> found(1024);
    found.resize(size_t(Physics::OverlapCircle(position, radius, found, layers)));
    std::vector<Ref<T>> result;
    for (const Ref<Collider> &collider : found)
        if (const Ref<T> component = collider->object->template Get<T>()) result.push_back(component);
    return result;
}

// ---- The device
// The level of the system's interface; the application knows it.
inline std::function<int()> readSdkLevel = [] { return 0; };
int GetSDKLevel();
void SetInitGame();
bool IsGameInitialzied();

}  // namespace Utils

// Movements that draw attention, back and forth so many times (below 0 without end).
namespace AnimateUtils {
Tween PunchScale(const Ref<Object> &object, int loop);
inline Tween ShakeScale(const Ref<Object> &object, int loop) { return PunchScale(object, loop); }
void PunchScale(const std::vector<Ref<Object>> &objects, int loop);
inline void ShakeScale(const std::vector<Ref<Object>> &objects, int loop) { PunchScale(objects, loop); }
void Scale(const std::vector<Ref<Object>> &objects, int loop);
// These never stop.
void Rotate(const std::vector<Ref<Object>> &objects, int loop);
}  // namespace AnimateUtils

// Sizes and places of interface elements. Resizing keeps the pivot where it is.
namespace RectTransformExtension {
inline float GetHeight(const Ref<Rect> &rect) { return rect->Height(); }
inline float GetWidth(const Ref<Rect> &rect) { return rect->Width(); }
inline Vec2 GetSize(const Ref<Rect> &rect) { return rect->Size(); }
inline void SetSizeDelta(const Ref<Rect> &rect, Vec2 size) { rect->SetSize(size); }
inline void SetWidth(const Ref<Rect> &rect, float width) { rect->SetWidth(width); }
inline void SetHeight(const Ref<Rect> &rect, float height) { rect->SetHeight(height); }
inline void SetDefaultScale(const Ref<Rect> &rect) { rect->object->SetLocalScale({1, 1, 1}); }
void SetPivotAndAnchors(const Ref<Rect> &rect, Vec2 point);
// Place the pivot, or a corner, at a point of the parent.
void SetLocalPosition(const Ref<Rect> &rect, Vec2 place);
void SetLeftBottomPosition(const Ref<Rect> &rect, Vec2 place);
void SetLeftTopPosition(const Ref<Rect> &rect, Vec2 place);
void SetRightBottomPosition(const Ref<Rect> &rect, Vec2 place);
void SetRightTopPosition(const Ref<Rect> &rect, Vec2 place);
}  // namespace RectTransformExtension

namespace PluginExtension {
inline void SetLocalScaleX(const Ref<Object> &object, float x) {
    const Vec3 scale = object->LocalScale();
    object->SetLocalScale({x, scale.y, scale.z});
}
}  // namespace PluginExtension

// Texts that have to fit a width, in the font of an element.
namespace ExtendText {
float GetTextLeng(const Ref<Text> &text, std::string_view content);
// The longest beginning that fits.
std::string StripLength(const Ref<Text> &text, std::string_view content, float width);
// Shortens what the element shows and puts the suffix behind it, if it is too wide.
void StringEllipsis(const Ref<Text> &text, float maxWidth, std::string_view suffix = "...");
}  // namespace ExtendText

}  // namespace Orvane::Game::Lumbrell
