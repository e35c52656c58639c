#include "engine/input.h"

#include <algorithm>
#include <set>

#include "engine/draw.h"
#include "engine/internal/events.h"
#include "engine/internal/world.h"
#include "engine/log.h"
#include "engine/physics.h"
#include "engine/time.h"
#include "engine/ui.h"

namespace {

// A finger that has moved less than this is still tapping.
constexpr float DragDistance = 20;

struct Finger {
    Pointer pointer;
    // Whose listeners hear of it, and which object lies under it now.
    Ref<Object> pressed, under;
    Ref<Canvas> canvas;
    bool dragging = false, mayClick = true;
};

struct Happening {
    enum class Kind { Press, Move, Release, Wheel, Key, Type, Compose } kind;
    int finger = 0;
    Vec2 screen, notches;
    std::string text;
    bool down = false;
    // The second press of a double click.
    bool second = false;
};

std::vector<Happening> queue;
std::vector<Finger> fingers;
std::vector<Pointer> touches;
bool anyPressed = false, anyReleased = false, anyClicked = false, lastOnInterface = false;
// The interface object that heard of the last press, and whether there was one.
Ref<Object> lastHearer;
bool lastWasHeard = false;
Vec2 wheel;
std::set<std::string, std::less<>> keysDown, keysPressed;

// ---- What lies under a point

// Whether a running component of an object is a pointer listener.
bool HasListener(const Object &object) {
    return std::ranges::any_of(object.Components(), [](Component *component) {
        return component->IsRunning() && dynamic_cast<PointerListener *>(component);
    });
}

// Whether an element keeps a tap from what lies below it.
bool TakesTaps(const Object &object) {
    const Image *image = dynamic_cast<Image *>(object.GetRect().Live());
    return (image && image->blocks) || HasListener(object);
}

// The topmost element at or below one that takes a tap. The point is in the space of its parent.
Object *Topmost(Object &object, Vec2 point) {
    const Rect *rect = object.GetRect().Live();
    const Vec3 scale = object.LocalScale();
    // Nobody taps what cannot be seen.
    if (!object.IsActive() || scale.x == 0 || scale.y == 0 || (rect && (rect->ignoreTaps || rect->alpha <= 0)))
        return nullptr;
    const Vec2 turned = Turn(point - object.LocalPosition(), -object.LocalAngle());
    const Vec2 own{turned.x / scale.x, turned.y / scale.y};
    const bool inside = rect && rect->LocalArea().Contains(own);
    if (rect && rect->clip && !inside) return nullptr;
    for (int i = object.ChildCount(); i > 0; --i)
        if (Object *found = Topmost(*object.Children()[size_t(i - 1)], own)) return found;
    return inside && TakesTaps(object) ? &object : nullptr;
}

// Lists the active canvases that stand in no other element.
void CollectCanvases(const std::vector<Object *> &objects, std::vector<Canvas *> &found) {
    for (Object *object : objects) {
        if (!object->IsActive()) continue;
        if (Rect *rect = object->GetRect().Live()) {
            if (auto *canvas = dynamic_cast<Canvas *>(rect)) found.push_back(canvas);
        } else {
            CollectCanvases(object->Children(), found);
        }
    }
}

// A point of the screen in the units of a canvas.
Vec2 CanvasPoint(const Canvas *canvas, Vec2 screen) {
    return (screen - Canvas::Screen / 2) / (canvas && canvas->unit > 0 ? canvas->unit : 1);
}

struct Place {
    // The element that takes the tap, and the object at or above it that hears of it.
    Ref<Object> element, hearer;
    Ref<Canvas> canvas;
};

// What takes a tap at a point, on the topmost canvas that has anything there.
Place InterfaceAt(Vec2 screen) {
    std::vector<Canvas *> canvases;
    CollectCanvases(World::Get().roots, canvases);
    std::ranges::stable_sort(canvases, {}, &Canvas::order);
    for (auto canvas = canvases.rbegin(); canvas != canvases.rend(); ++canvas) {
        Object *found = Topmost(*(*canvas)->object, CanvasPoint(*canvas, screen));
        if (!found) continue;
        Object *hearer = found;
        while (hearer && !HasListener(*hearer)) hearer = hearer->Parent().Live();
        return {found, hearer, *canvas};
    }
    return {};
}

// Whether an object of the world listens to pointers or taps.
bool HearsTaps(const Object &object) {
    return HasListener(object) || std::ranges::any_of(object.Components(), [](Component *component) {
               return component->IsRunning() && component->type->hooks & ComponentClass::Tapped;
           });
}

// The object that hears of the topmost collider at a point. Colliders that nobody hears of don't cover others.
Ref<Object> WorldHearer(Vec2 screen) {
    for (const Ref<Collider> &collider : Physics::Pick(Camera::ScreenToWorld(screen)))
        for (Object *object = collider->object; object; object = object->Parent().Live())
            if (HearsTaps(*object)) return object;
    return {};
}

// The object that hears of a point, in the interface or else in the world.
Ref<Object> HearerAt(Vec2 screen) {
    const Place place = InterfaceAt(screen);
    return place.element ? place.hearer : WorldHearer(screen);
}

// ---- Telling the listeners

using Call = void (PointerListener::*)(const Pointer &);

// An object's components, as handles that survive what their calls do.
std::vector<Ref<Component>> PartsOf(const Ref<Object> &object) {
    if (!object) return {};
    return {object->Components().begin(), object->Components().end()};
}

// Calls all listeners of an object and says how many there were.
int Tell(const Ref<Object> &object, Call call, const Pointer &pointer) {
    int count = 0;
    for (const Ref<Component> &component : PartsOf(object)) {
        if (!component || !component->IsRunning()) continue;
        auto *listener = dynamic_cast<PointerListener *>(component.target);
        if (!listener) continue;
        ++count;
        Log::Guard(component->Name(), [&] { (listener->*call)(pointer); });
    }
    return count;
}

// Calls the Tapped hooks of an object.
void TellTapped(const Ref<Object> &object, Vec2 world) {
    for (const Ref<Component> &component : PartsOf(object))
        if (component && component->IsRunning() && component->type->hooks & ComponentClass::Tapped)
            Log::Guard(component->Name(), [&] { component->Tapped(world); });
}

// ---- Fingers. Handlers may change everything but this list.

// The finger of a number while it is down.
Finger *FindFinger(int number) {
    const auto found = std::ranges::find(fingers, number, [](const Finger &finger) { return finger.pointer.finger; });
    return found == fingers.end() ? nullptr : &*found;
}

// Brings a finger's points on the canvas and in the world up to date.
void Locate(Finger &finger) {
    finger.pointer.canvas = CanvasPoint(finger.canvas.Live(), finger.pointer.screen);
    finger.pointer.world = Camera::ScreenToWorld(finger.pointer.screen);
}

// Tells the listeners when a finger has come over another object.
void Hover(Finger &finger, const Ref<Object> &under) {
    if (finger.under == under) return;
    const Ref<Object> before = std::exchange(finger.under, under);
    Tell(under, &PointerListener::PointerEntered, finger.pointer);
    Tell(before, &PointerListener::PointerLeft, finger.pointer);
}

// A finger goes down.
void Press(int number, Vec2 screen) {
    std::erase_if(fingers, [&](const Finger &finger) { return finger.pointer.finger == number; });
    const Place place = InterfaceAt(screen);
    Finger finger;
    finger.pointer.finger = number;
    finger.pointer.screen = finger.pointer.start = screen;
    finger.pointer.onInterface = lastOnInterface = bool(place.element);
    finger.canvas = place.canvas ? place.canvas : Canvas::Main();
    finger.pressed = place.element ? place.hearer : WorldHearer(screen);
    Locate(finger);
    anyPressed = true;
    lastHearer = place.hearer;
    lastWasHeard = bool(place.hearer);

    const Ref<InputField> typing = InputField::Focused();
    if (typing && !(finger.pressed == typing->object)) typing->Unfocus();
    // A list that still runs stops under the finger, also when a button in it takes the press.
    for (Object *object = finger.pressed.Live(); object; object = object->Parent().Live())
        if (const Ref<ScrollView> scroll = object->Get<ScrollView>()) scroll->StopMoving();
    Finger &held = fingers.emplace_back(finger);
    Tell(held.pressed, &PointerListener::PointerPressed, held.pointer);
    Hover(held, held.pressed);
}

// Whether the element that took the last press is gone from a point, or covered there.
bool LastHearerHasLeft(Vec2 screen) {
    return lastWasHeard && !(lastHearer && lastHearer == InterfaceAt(screen).hearer);
}

// Offers a drag to an object; true when one of its listeners wants it.
bool OfferDrag(const Ref<Object> &object, const Pointer &pointer) {
    PointerListener::passedOn = 0;
    const int calls =
        Tell(object, &PointerListener::DragBegan, pointer) + Tell(object, &PointerListener::Dragged, pointer);
    return PointerListener::passedOn < calls;
}

// Gives a drag to the pressed object, or to the nearest above that wants it.
void BeginDrag(Finger &finger) {
    finger.dragging = true;
    const Ref<Object> first = finger.pressed;
    if (OfferDrag(first, finger.pointer)) return;
    for (Ref<Object> above = first ? first->Parent() : Ref<Object>(); above; above = above->Parent()) {
        if (!OfferDrag(above, finger.pointer)) continue;
        Tell(first, &PointerListener::PointerReleased, finger.pointer);
        finger.pressed = above;
        finger.mayClick = false;
        return;
    }
}

// A finger moves.
void Move(int number, Vec2 screen) {
    Finger *finger = FindFinger(number);
    if (!finger) return;
    finger->pointer.delta += screen - finger->pointer.screen;
    finger->pointer.screen = screen;
    Locate(*finger);
    if (finger->dragging) Tell(finger->pressed, &PointerListener::Dragged, finger->pointer);
    else if (Distance(screen, finger->pointer.start) > DragDistance) BeginDrag(*finger);
    Hover(*finger, HearerAt(screen));
}

// A finger lifts; that may be a click, a tap or the end of a drag.
void Release(int number) {
    Finger *found = FindFinger(number);
    if (!found) return;
    Finger finger = *found;
    std::erase_if(fingers, [&](const Finger &other) { return other.pointer.finger == number; });
    anyReleased = true;
    const Place place = InterfaceAt(finger.pointer.screen);
    const Ref<Object> under = place.element ? place.hearer : WorldHearer(finger.pointer.screen);
    Tell(finger.pressed, &PointerListener::PointerReleased, finger.pointer);
    if (finger.mayClick && finger.pressed && finger.pressed == under) {
        anyClicked = !finger.dragging;
        Tell(finger.pressed, &PointerListener::PointerClicked, finger.pointer);
    }
    // What walks in the world may have left the finger since the press.
    if (!finger.pointer.onInterface && !finger.dragging && !place.element)
        TellTapped(finger.pressed, finger.pointer.world);
    if (finger.dragging) Tell(finger.pressed, &PointerListener::DragEnded, finger.pointer);
    Hover(finger, {});
}

// ---- Wheel and keys

// Gives the wheel to the scroll view under the mouse, or to the world.
void TurnWheel(Vec2 screen, Vec2 notches) {
    const Place place = InterfaceAt(screen);
    if (!place.element) {
        wheel += notches;
        return;
    }
    for (Object *object = place.element.Live(); object; object = object->Parent().Live())
        if (const Ref<ScrollView> scroll = object->Get<ScrollView>(); scroll && scroll->CanScroll()) {
            scroll->Turn(notches);
            return;
        }
}

// A key goes down or up; a field with the focus takes it.
void PressKey(const std::string &name, bool down) {
    if (!down) {
        keysDown.erase(name);
        return;
    }
    const bool isNew = keysDown.insert(name).second;
    if (const Ref<InputField> field = InputField::Focused()) {
        const bool control = keysDown.contains("left ctrl") || keysDown.contains("right ctrl");
        Log::Guard(field->Name(), [&] { field->PressKey(name, control); });
    } else if (isNew) {
        keysPressed.insert(name);
    }
}

// Hands one event on.
void Handle(const Happening &event) {
    const Ref<InputField> field = InputField::Focused();
    switch (event.kind) {
    case Happening::Kind::Press:
        if (!event.second || !LastHearerHasLeft(event.screen)) Press(event.finger, event.screen);
        return;
    case Happening::Kind::Move: return Move(event.finger, event.screen);
    case Happening::Kind::Release: return Release(event.finger);
    case Happening::Kind::Wheel: return TurnWheel(event.screen, event.notches);
    case Happening::Kind::Key: return PressKey(event.text, event.down);
    case Happening::Kind::Type:
        if (field) Log::Guard(field->Name(), [&] { field->Type(event.text); });
        return;
    case Happening::Kind::Compose:
        if (field) field->Compose(event.text);
        return;
    }
}

}  // namespace

// A press and a release of one finger or key never share a frame, nor do a movement and the release: who polls
// them once a frame sees each. Nor do two fingers lift in one frame, and of two clicks at once only the first counts:
// the second would reach through the dialog or the scene that the first has opened.
void Stages::Input() {
    anyPressed = anyReleased = anyClicked = false;
    keysPressed.clear();
    wheel = {};
    for (Finger &finger : fingers) {
        finger.pointer.delta = {};
        finger.pointer.held += Time::UnscaledDelta();
        Locate(finger);
    }
    std::vector<Happening> later;
    std::set<std::string> busy;
    for (Happening &event : std::exchange(queue, {})) {
        using Kind = Happening::Kind;
        const bool touch = event.kind == Kind::Press || event.kind == Kind::Move || event.kind == Kind::Release;
        if (touch || event.kind == Kind::Key) {
            const std::string source = touch ? std::to_string(event.finger) : "key " + event.text;
            const bool alone =
                event.kind == Kind::Release || event.kind == Kind::Press || (event.kind == Kind::Key && !event.down);
            const bool waits = std::ranges::any_of(later, [&](const Happening &other) {
                return other.finger == event.finger && other.text == event.text;
            });
            const bool secondRelease = event.kind == Kind::Release && anyReleased;
            if (Finger *second = secondRelease && anyClicked ? FindFinger(event.finger) : nullptr)
                second->mayClick = false;
            if (waits || secondRelease || (alone && busy.contains(source))) {
                later.push_back(std::move(event));
                continue;
            }
            busy.insert(source);
        }
        Handle(event);
    }
    queue.insert(queue.begin(), later.begin(), later.end());
    touches.clear();
    for (const Finger &finger : fingers) touches.push_back(finger.pointer);
}

namespace Events {

void Press(int finger, Vec2 screen) { queue.push_back({Happening::Kind::Press, finger, screen}); }

void PressAgain(int finger, Vec2 screen) {
    Press(finger, screen);
    queue.back().second = true;
}

void Move(int finger, Vec2 screen) {
    // A fast mouse reports many places a frame; the last one counts.
    if (!queue.empty() && queue.back().kind == Happening::Kind::Move && queue.back().finger == finger) {
        queue.back().screen = screen;
        return;
    }
    queue.push_back({Happening::Kind::Move, finger, screen});
}

void Release(int finger, Vec2 screen) {
    const Finger *held = FindFinger(finger);
    if (held && !(held->pointer.screen == screen)) Move(finger, screen);
    queue.push_back({Happening::Kind::Release, finger, screen});
}

void Wheel(Vec2 screen, Vec2 notches) { queue.push_back({Happening::Kind::Wheel, 0, screen, notches}); }

void Key(std::string_view name, bool down) {
    queue.push_back({Happening::Kind::Key, -1, {}, {}, std::string(name), down});
}

void Type(std::string_view text) { queue.push_back({Happening::Kind::Type, 0, {}, {}, std::string(text)}); }

void Compose(std::string_view text) { queue.push_back({Happening::Kind::Compose, 0, {}, {}, std::string(text)}); }

Ref<Rect> Held() {
    for (const Finger &finger : fingers)
        if (finger.pointer.onInterface && finger.pressed && finger.under == finger.pressed)
            return finger.pressed->GetRect();
    return {};
}

}  // namespace Events

namespace Input {

const std::vector<Pointer> &Touches() { return touches; }
bool Pressed() { return anyPressed; }
bool Released() { return anyReleased; }
bool OnInterface() { return lastOnInterface; }
Vec2 Wheel() { return wheel; }
Ref<Object> ElementAt(Vec2 screen) { return InterfaceAt(screen).element; }
Ref<Object> WorldObjectAt(Vec2 screen) { return WorldHearer(screen); }
bool Key(std::string_view name) { return !InputField::Focused() && keysDown.contains(name); }
bool KeyPressed(std::string_view name) { return keysPressed.contains(name); }
std::string Clipboard() { return Window::Clipboard(); }
void SetClipboard(std::string_view text) { Window::SetClipboard(text); }

}  // namespace Input
