// Sizes and places of interface elements, texts that are cut to a width, and short movements for whole lists.
#pragma once

#include <string>
#include <vector>

#include "engine/tween.h"
#include "engine/ui.h"

namespace Orvane::Game::Lumbrell {

namespace RectTransformExtension {
inline Vec2 GetSize(const Ref<Rect> &rect) { return rect->Size(); }
inline float GetWidth(const Ref<Rect> &rect) { return rect->Width(); }
inline float GetHeight(const Ref<Rect> &rect) { return rect->Height(); }
// The pivot stays where it is.
void SetSizeDelta(const Ref<Rect> &rect, Vec2 size);
void SetWidth(const Ref<Rect> &rect, float width);
void SetHeight(const Ref<Rect> &rect, float height);
inline void SetDefaultScale(const Ref<Rect> &rect) { rect->object->SetLocalScale({1, 1, 1}); }
// Puts the pivot and both anchors at one point.
void SetPivotAndAnchors(const Ref<Rect> &rect, Vec2 point);
// In the parent's space: of the pivot, or of a corner.
void SetLocalPosition(const Ref<Rect> &rect, Vec2 pos);
void SetLeftBottomPosition(const Ref<Rect> &rect, Vec2 pos);
void SetLeftTopPosition(const Ref<Rect> &rect, Vec2 pos);
void SetRightBottomPosition(const Ref<Rect> &rect, Vec2 pos);
void SetRightTopPosition(const Ref<Rect> &rect, Vec2 pos);
}  // namespace RectTransformExtension

namespace PluginExtension {
// Sets the scale across and keeps the rest.
void SetLocalScaleX(const Ref<Object> &object, float x);
}  // namespace PluginExtension

namespace ExtendText {
// The width of a text in the element's font.
float GetTextLeng(const Ref<Text> &text, std::string_view value);
// The longest beginning that fits a width.
std::string StripLength(const Ref<Text> &text, std::string_view value, float width);
// Cuts the element's text so that it fits together with the suffix, when it is too long.
void StringEllipsis(const Ref<Text> &text, float maxWidth, std::string_view suffix = "...");
}  // namespace ExtendText

// Loops go back and forth.
namespace AnimateUtils {
using Objects = std::vector<Ref<Object>>;
// Squeezes objects for a second.
void PunchScale(const Objects &list, int loop);
inline void PunchScale(const Ref<Object> &object, int loop) { PunchScale(Objects{object}, loop); }
inline void ShakeScale(const Objects &list, int loop) { PunchScale(list, loop); }
inline void ShakeScale(const Ref<Object> &object, int loop) { PunchScale(Objects{object}, loop); }
// Lets them breathe.
void Scale(const Objects &list, int loop);
// Without end, whatever the number.
void Rotate(const Objects &list, int loop = -1);
}  // namespace AnimateUtils

}  // namespace Orvane::Game::Lumbrell
