#include "engine/hand.h"

#include <algorithm>

#include "engine/draw.h"
#include "engine/input.h"
#include "engine/internal/events.h"
#include "engine/internal/targets.h"
#include "engine/internal/world.h"
#include "engine/rect.h"
#include "engine/resources.h"
#include "engine/time.h"

namespace Hand {

namespace {
constexpr int Mouse = 0;
constexpr Area Screen{0, 0, Canvas::Screen.x, Canvas::Screen.y};
}  // namespace

void Press(Vec2 screen) { Events::Press(Mouse, screen); }
void Move(Vec2 screen) { Events::Move(Mouse, screen); }
void Release(Vec2 screen) { Events::Release(Mouse, screen); }

Routine Tap(Vec2 screen) {
    Press(screen);
    co_await Unscaled{0};
    Release(screen);
    co_await Unscaled{0};
}

Routine Drag(Vec2 from, Vec2 to, float seconds, float hold) {
    Press(from);
    const int steps = std::max(2, int(std::lround(seconds / Time::FrameSeconds)));
    for (int i = 1; i <= steps; ++i) {
        co_await Unscaled{0};
        Move(Lerp(from, to, float(i) / float(steps)));
    }
    co_await Unscaled{hold};
    Release(to);
    co_await Unscaled{0};
}

bool Reaches(Vec2 world) {
    const Vec2 screen = Camera::WorldToScreen(world);
    return Screen.Contains(screen) && !Input::ElementAt(screen);
}

Routine TapWorld(Vec2 world) { co_await Tap(Camera::WorldToScreen(world)); }

Routine DragWorld(Vec2 from, Vec2 to, float seconds, float hold) {
    co_await Drag(Camera::WorldToScreen(from), Camera::WorldToScreen(to), seconds, hold);
}

// ---- Playing at random

namespace {

// The shares of all moves; the rest are waits.
constexpr float TapShare = 0.6f, DragShare = 0.25f;
// How often a move aims at something that takes taps, and how often the next one follows without a pause.
constexpr float AimedShare = 0.8f, HastyShare = 0.3f;
constexpr float LongestPause = 0.4f, LongestWait = 1.5f, LongestDrag = 0.6f;

// All active objects that hear of presses or taps.
void CollectHearers(const std::vector<Object *> &objects, std::vector<Object *> &found) {
    const auto hears = [](Component *component) {
        return component->type->hooks & ComponentClass::Tapped || dynamic_cast<PointerListener *>(component);
    };
    for (Object *object : objects) {
        if (!object->IsActive()) continue;
        if (std::ranges::any_of(object->Components(), hears)) found.push_back(object);
        CollectHearers(object->Children(), found);
    }
}

// A point of the screen: mostly one at which something can be tapped.
Vec2 RandomPoint() {
    std::vector<Object *> hearers;
    if (Random::Value() < AimedShare) CollectHearers(World::Get().roots, hearers);
    Random::Shuffle(hearers);
    Vec2 point;
    for (const Object *hearer : hearers)
        if (Targets::FindPoint(*hearer, point).empty()) return point;
    return {Random::Range(0.f, Screen.right), Random::Range(0.f, Screen.top)};
}

// Whether a press at the point would reach one of the targets, or the button that such a text stands on.
bool IsAvoided(Vec2 point, const std::vector<std::string> &avoid) {
    const Ref<Object> element = Input::ElementAt(point);
    const Ref<Object> taker = element ? element : Input::WorldObjectAt(point);
    if (!taker) return false;
    for (const std::string &target : avoid)
        for (Object *object : Targets::Named(target))
            if (taker->IsUnder(object) || object->Parent() == taker) return true;
    return false;
}

// One tap, drag or wait.
Routine RandomMove(std::vector<std::string> avoid) {
    const float kind = Random::Value();
    const Vec2 point = RandomPoint();
    if (IsAvoided(point, avoid)) co_return;
    if (kind < TapShare) {
        co_await Tap(point);
    } else if (kind < TapShare + DragShare) {
        const Vec2 goal = RandomPoint();
        const float seconds = Random::Range(0.f, LongestDrag);
        const float hold = Random::Range(0.f, LongestPause);
        co_await Drag(point, goal, seconds, hold);
    } else {
        co_await Unscaled{Random::Range(0.f, LongestWait)};
    }
}

}  // namespace

Routine PlayAtRandom(RandomPlay wish) {
    const std::string scene = Scenes::Current();
    const double until = Time::UnscaledNow() + double(wish.seconds);
    while (Time::UnscaledNow() < until) {
        co_await RandomMove(wish.avoid);
        if (Random::Value() >= HastyShare) co_await Unscaled{Random::Range(0.f, LongestPause)};
        if (!wish.stay || Scenes::Current() == scene) continue;
        Scenes::Load(scene);
        co_await Unscaled{0};
    }
}

}  // namespace Hand
