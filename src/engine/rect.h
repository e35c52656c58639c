// The rectangle of an interface element: where it lies in its parent and how large it is.
#pragma once

#include "engine/object.h"

// Sizes and local places count in pixels of a 1080 x 1920 screen, with x to the right and y up.
// The world position of an element is its place on the canvas, whose middle is (0, 0), in units of the canvas.
class Rect : public Component {
public:
    // What the element adds to the span of its anchors; with both anchors in one point, its whole size.
    Vec2 size{100, 100};
    // From the anchors' point to the pivot.
    Vec2 at;
    Anchors anchor;
    Vec2 pivot{0.5f, 0.5f};
    // Opacity of the element and everything below it.
    float alpha = 1;
    // Taps go through this element and everything below it.
    bool ignoreTaps = false;
    // Nothing below is drawn or tapped outside this element.
    bool clip = false;

    // The real size, with what the anchors span.
    Vec2 Size() const;
    // Its width and its height.
    float Width() const { return Size().x; }
    float Height() const { return Size().y; }
    // Sets the real size, whatever the anchors.
    void SetSize(Vec2 value);
    // Sets the real size along one axis.
    void SetWidth(float width) { SetSize({width, Size().y}); }
    void SetHeight(float height) { SetSize({Size().x, height}); }
    // In the element's own space, around its pivot.
    Area LocalArea() const;
    // The upright box around the element on its canvas.
    Area CanvasArea() const;

    // Its place relative to the parent's pivot. Used by Object.
    Vec2 LocalPlace() const;
    // Sets `at` from a place relative to the parent's pivot.
    void SetLocalPlace(Vec2 place);

    FIELDS(size, at, anchor, pivot, alpha, ignoreTaps, clip)

private:
    // Where the anchors hold on, relative to the parent's pivot.
    Vec2 AnchorPoint() const;
    // The parent's rectangle, or nothing.
    Rect *Above() const;
};

// The root of an interface. Its rectangle always has the size of the screen.
class Canvas : public Rect {
public:
    // Pixels for one unit of world positions: 1, or 100 where a scene's interface moves in world units. The canvas is
    // scaled by it, so that the same dialogs fit everywhere.
    float unit = 1;
    // Canvases with a higher order are drawn and tapped above the others.
    int order = 0;
    static constexpr Vec2 Screen{1080, 1920};

    // The main canvas of the scene, the object named "Canvas"; nothing when the scene has none.
    static Ref<Canvas> Main();
    // Takes the size of the screen and the scale of its unit.
    void Created() override;

    MORE_FIELDS(Rect, unit, order)
};

// Whether an object belongs to an interface, where places follow from the sizes of parents.
bool OnCanvas(const Object &object);
