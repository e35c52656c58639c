/*
 * Derives the size and place of rectangles from their anchors and the rectangle directly above.
 * Both are worked out anew at each call, climbing the parents while anchors stretch, so a change
 * above needs no update below. The setters turn a wanted result back into stored offsets.
 */
#include "engine/rect.h"

#include <algorithm>

OBJECT_KIND(Rect);
OBJECT_KIND(Canvas);

// Looks one parent up only: a parent without a Rect ends the chain, even if a higher one has it.
Rect *Rect::Above() const {
    const Object *parent = object ? object->Parent().target : nullptr;
    return parent ? parent->GetRect().target : nullptr;
}

Vec2 Rect::Size() const {
    if (anchor.min == anchor.max) return size;
    const Rect *above = Above();
    // With 200 above, anchors 0.25 to 0.75 and size -20, this gives 80.
    return above ? above->Size() * (anchor.max - anchor.min) + size : size;
}

void Rect::SetSize(Vec2 value) {
    const Rect *above = Above();
    size = above ? value - above->Size() * (anchor.max - anchor.min) : value;
}

Area Rect::LocalArea() const {
    const Vec2 whole = Size(), low = -(pivot * whole);
    return {low.x, low.y, low.x + whole.x, low.y + whole.y};
}

Area Rect::CanvasArea() const {
    const Area own = LocalArea();
    // Starts inside out, so that the first corner replaces every side.
    Area area{1e9f, 1e9f, -1e9f, -1e9f};
    for (const Vec2 corner :
         {Vec2{own.left, own.bottom}, {own.right, own.bottom}, {own.left, own.top}, {own.right, own.top}}) {
        const Vec2 p = object->ToWorld(corner);
        area = {std::min(area.left, p.x), std::min(area.bottom, p.y), std::max(area.right, p.x),
                std::max(area.top, p.y)};
    }
    return area;
}

Vec2 Rect::AnchorPoint() const {
    const Rect *above = Above();
    if (!above) return {};
    const Vec2 hold{Lerp(anchor.min.x, anchor.max.x, pivot.x), Lerp(anchor.min.y, anchor.max.y, pivot.y)};
    // Measured from the pivot above: anchors at 0 under a centred pivot and width 200 give -100.
    return (hold - above->pivot) * above->Size();
}

Vec2 Rect::LocalPlace() const { return AnchorPoint() + at; }
void Rect::SetLocalPlace(Vec2 place) { at = place - AnchorPoint(); }

Ref<Canvas> Canvas::Main() {
    const Ref<Object> canvas = Find("Canvas");
    return canvas ? canvas->Get<Canvas>() : Ref<Canvas>();
}

bool OnCanvas(const Object &object) {
    // Starts with the object itself, and unlike Above passes over parents without a Rect.
    for (const Object *at = &object; at; at = at->Parent().target)
        if (at->GetRect().target) return true;
    return false;
}

void Canvas::Created() {
    size = Screen;
    anchor = {};
    object->SetLocalScale({1 / unit, 1 / unit, 1});
}
