/*
 * Sizes and places interface rectangles, cuts text to a width and starts repeating tweens on lists
 * of objects. The four corner setters go through SetCorner, which works out where the pivot has to
 * be and leaves the move to SetLocalPosition. Width and height go through SetSizeDelta, which
 * leaves the place alone. StringEllipsis measures with GetTextLeng and cuts with StripLength.
 */
#include "foundation/util/RectTransformExtension.h"

#include "engine/format.h"

namespace Orvane::Game::Lumbrell {

namespace RectTransformExtension {

namespace {

// Puts the corner that lies at these shares of the size to a place.
void SetCorner(const Ref<Rect> &rect, Vec2 share, Vec2 pos) {
    // The added term is the way from the corner to the pivot. With a centred pivot and a size of
    // 100 by 40, the left top corner adds (50, -20). The current size is used, so set the size
    // before placing a corner.
    SetLocalPosition(rect, pos + (rect->pivot - share) * rect->Size());
}

}  // namespace

void SetSizeDelta(const Ref<Rect> &rect, Vec2 size) {
    const Vec3 place = rect->object->LocalPosition();
    rect->SetSize(size);
    rect->object->SetLocalPosition(place);
}
void SetWidth(const Ref<Rect> &rect, float width) { SetSizeDelta(rect, {width, rect->Height()}); }
void SetHeight(const Ref<Rect> &rect, float height) { SetSizeDelta(rect, {rect->Width(), height}); }

void SetPivotAndAnchors(const Ref<Rect> &rect, Vec2 point) {
    rect->pivot = point;
    rect->anchor = {point, point};
}

void SetLocalPosition(const Ref<Rect> &rect, Vec2 pos) {
    // The depth is read back and kept, as only x and y are given.
    rect->object->SetLocalPosition({pos, rect->object->LocalPosition().z});
}
void SetLeftBottomPosition(const Ref<Rect> &rect, Vec2 pos) { SetCorner(rect, {0, 0}, pos); }
void SetLeftTopPosition(const Ref<Rect> &rect, Vec2 pos) { SetCorner(rect, {0, 1}, pos); }
void SetRightBottomPosition(const Ref<Rect> &rect, Vec2 pos) { SetCorner(rect, {1, 0}, pos); }
void SetRightTopPosition(const Ref<Rect> &rect, Vec2 pos) { SetCorner(rect, {1, 1}, pos); }

}  // namespace RectTransformExtension

void PluginExtension::SetLocalScaleX(const Ref<Object> &object, float x) {
    const Vec3 scale = object->LocalScale();
    object->SetLocalScale({x, scale.y, scale.z});
}

namespace ExtendText {

float GetTextLeng(const Ref<Text> &text, std::string_view value) {
    float length = 0;
    for (const char32_t character : Utf8::ToPoints(value)) length += GlyphAdvance(character, text->font);
    return length;
}

std::string StripLength(const Ref<Text> &text, std::string_view value, float width) {
    std::string kept;
    for (const std::string &character : Utf8::Characters(value)) {
        // The width is taken off before the character is added, so one that fits exactly is kept
        // and the first that does not ends the text.
        width -= GetTextLeng(text, character);
        if (width < 0) break;
        kept += character;
    }
    return kept;
}

void StringEllipsis(const Ref<Text> &text, float maxWidth, std::string_view suffix) {
    if (GetTextLeng(text, text->text) <= maxWidth) return;
    text->text = StripLength(text, text->text, maxWidth - GetTextLeng(text, suffix)) + std::string(suffix);
}

}  // namespace ExtendText

namespace AnimateUtils {

void PunchScale(const Objects &list, int loop) {
    for (const Ref<Object> &object : list) Tweens::PunchScale(object, {0.3f, -0.3f, 0}, 1, 4, 0.1f).Loops(loop, true);
}

void Scale(const Objects &list, int loop) {
    // Starts wide and low and ends narrow and tall, so one side grows while the other shrinks.
    for (const Ref<Object> &object : list)
        Tweens::Scale(object, Vec3{0.9f, 1.1f, 1}, 0.5f)
            .StartAt({1.1f, 0.9f, 1})
            .Ease(Ease::InOutQuad)
            .Loops(loop, true);
}

void Rotate(const Objects &list, int) {
    for (const Ref<Object> &object : list) {
        object->SetLocalAngle(-30);
        Tweens::LocalRotate(object, 30, 1).Ease(Ease::InOutQuad).Loops(-1, true);
    }
}

}  // namespace AnimateUtils

}  // namespace Orvane::Game::Lumbrell
