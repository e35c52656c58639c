// Fingers, mouse and keyboard. Screen points are pixels of the canvas, (0, 0) in its lower left corner.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "engine/object.h"

struct Pointer {
    int finger = 0;
    Vec2 screen, delta, start;
    // On the canvas and in the world.
    Vec2 canvas, world;
    // Seconds since the press.
    float held = 0;
    // Whether an interface element took the press: cameras and gestures leave such fingers alone.
    bool onInterface = false;
};

// A component that also is a listener hears of the pointers that press its element or one of its colliders,
// in this order: press, begin, move, release, click, end, enter, leave. Buttons, sliders and the like are listeners
// too. A drag that nobody on the pressed object wants goes to the nearest object above that does, and clicks nothing:
// so a list scrolls under its buttons.
class PointerListener {
public:
    virtual ~PointerListener() = default;
    // A finger went down on it.
    virtual void PointerPressed(const Pointer &) {}
    // That finger has gone far enough to drag.
    virtual void DragBegan(const Pointer &) { ++passedOn; }
    // The dragging finger has moved.
    virtual void Dragged(const Pointer &) { ++passedOn; }
    // The finger was lifted, or its drag went to another object.
    virtual void PointerReleased(const Pointer &) {}
    // The finger was lifted where it went down.
    virtual void PointerClicked(const Pointer &) {}
    // The dragging finger was lifted.
    virtual void DragEnded(const Pointer &) {}
    // A finger has come over it.
    virtual void PointerEntered(const Pointer &) {}
    // A finger is over it no longer.
    virtual void PointerLeft(const Pointer &) {}

    // Counts the calls of a drag that no class wanted; calling the base version passes the drag on.
    static inline int passedOn = 0;
};

namespace Input {
// All fingers on the screen; the mouse is one while its button is down.
const std::vector<Pointer> &Touches();
// Whether a finger went down in this frame.
bool Pressed();
// Whether a finger was lifted in this frame.
bool Released();
// Whether the last press was taken by an interface element.
bool OnInterface();
// Notches of the wheel in this frame that no scroll view took; up and right are positive.
Vec2 Wheel();
// The interface element that would take a press at a point of the screen.
Ref<Object> ElementAt(Vec2 screen);
// The object of the world that would hear of a press at a point of the screen.
Ref<Object> WorldObjectAt(Vec2 screen);
// Whether a key is down: "left", "space", "a". While an input field has the focus it has the keys too.
bool Key(std::string_view name);
// Whether a key went down in this frame.
bool KeyPressed(std::string_view name);
// The text on the clipboard.
std::string Clipboard();
// Puts a text on the clipboard.
void SetClipboard(std::string_view text);
// In the system's browser; only http and https.
void OpenPage(std::string_view address);
// The last page that was asked for: tests look here, since without a window none opens.
const std::string &OpenedPage();
}  // namespace Input

ENUM(Swipe, None, Up, UpRight, Right, DownRight, Down, DownLeft, Left, UpLeft)

// Tells gestures apart. Switch it on an object of the scene; it hears every touch that no interface element takes.
class Gestures : public Component {
public:
    // Pixels that make a swipe, seconds that make a tap, a long press, a double tap.
    float swipeDistance = 60, tapSeconds = 0.4f, longSeconds = 0.6f, doubleSeconds = 0.3f;
    std::function<void(const Pointer &)> tapped, doubleTapped, longPressed, ended;
    // When the finger first has gone far enough, each time that it moves after that, and when it is lifted. The
    // direction is that from the first touch to the finger's present place.
    std::function<void(Swipe, const Pointer &)> swiped, swiping, swipeEnded;
    // Follows the finger and makes the calls.
    void Frame() override;
    // Forgets the finger.
    void Disabled() override { down = false; }

    FIELDS(swipeDistance, tapSeconds, longSeconds, doubleSeconds)

private:
    Swipe current = Swipe::None;
    bool down = false, longTold = false;
    Pointer last;
    double lastTap = -1;
};

// A virtual stick: the finger's place relative to its first touch, at most 1 long.
class Joystick : public Component, public PointerListener {
public:
    Ref<Object> knob;
    float radius = 120;
    // Where the stick points.
    Vec2 Direction() const { return direction; }
    // Takes the first finger.
    void PointerPressed(const Pointer &) override;
    // Follows it.
    void Dragged(const Pointer &) override;
    // Lets go of it.
    void PointerReleased(const Pointer &) override;
    // Returns to the middle.
    void Disabled() override;

    FIELDS(knob, radius)

private:
    // Sets the direction and moves the knob.
    void Point(Vec2 towards);

    Vec2 direction, first;
    Vec3 home;
    int finger = -1;
};
