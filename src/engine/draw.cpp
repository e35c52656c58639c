// What the drawn things do by themselves in a frame, and the cameras.
#include "engine/draw.h"

#include <algorithm>

#include "engine/input.h"
#include "engine/internal/renderer.h"
#include "engine/log.h"
#include "engine/rect.h"
#include "engine/time.h"

OBJECT_KIND(Sprite);
OBJECT_KIND(Label);
OBJECT_KIND(Particles);
OBJECT_KIND(Trail);
OBJECT_KIND(Line);
OBJECT_KIND(Mesh);
OBJECT_KIND(Camera);
COMPONENT(SortingGroup);
COMPONENT(TouchCamera);

namespace {

// Random numbers for what is only seen: those of the game must not depend on it.
float VisualRandom(float low, float high) {
    static uint32_t state = 0x9E3779B9;
    state ^= state << 13;
    state ^= state >> 17;
    state ^= state << 5;
    return low + (high - low) * float(state >> 8) / float(1 << 24);
}
// A random number for what is only seen, from a range "low high".
float VisualRandom(Vec2 range) { return VisualRandom(range.x, range.y); }

// The names of the sorting layers, the lowest first.
std::vector<std::string> &SortingLayers() {
    static auto *layers = new std::vector<std::string>{"Background", "Default", "Effects", "Top"};
    return *layers;
}

}  // namespace

void AddSortingLayer(std::string_view name) {
    std::vector<std::string> &layers = SortingLayers();
    if (std::find(layers.begin(), layers.end(), name) == layers.end()) layers.emplace_back(name);
}

int SortingIndex(std::string_view name) {
    const std::vector<std::string> &layers = SortingLayers();
    for (size_t i = 0; i < layers.size(); ++i)
        if (layers[i] == name) return int(i);
    Log::WarnOnce("no sorting layer " + std::string(name));
    return 1;
}

Vec2 Sprite::DrawnSize() const {
    const Vec2 own = Pictures::Size(picture) / 100;
    return {size.x != 0 ? size.x : own.x, size.y != 0 ? size.y : own.y};
}

void Mesh::AddTriangle(Vec2 a, Vec2 b, Vec2 c, Colour colour) {
    const int first = int(corners.size());
    for (const Vec2 place : {a, b, c}) corners.push_back({place, colour});
    for (int i = 0; i < 3; ++i) triangles.push_back(first + i);
}

// ---- Particles

void Particles::Play() {
    for (const Ref<Particles> &effect : object->GetAllBelow<Particles>(false)) {
        effect->playing = true;
        effect->age = effect->debt = 0;
    }
}

void Particles::Stop() { playing = false; }

void Particles::Clear() {
    Stop();
    bits.clear();
}

bool Particles::IsPlaying() const { return playing || !bits.empty(); }

void Particles::Enabled() {
    bits.clear();
    age = debt = 0;
    playing = playAtOnce;
}

// The first ones are born here and not in Play, since the maker still moves the object after making it.
void Particles::LateFrame() {
    const float step = Time::Delta();
    const float keep = std::max(0.f, 1 - drag * step);
    for (Bit &bit : bits) {
        bit.age += step;
        bit.velocity = Vec2{bit.velocity.x, bit.velocity.y - gravity * step} * keep;
        bit.place += bit.velocity * step;
        bit.angle += bit.spin * step;
    }
    std::erase_if(bits, [](const Bit &bit) { return bit.age >= bit.life; });
    if (!playing || step <= 0) return;
    if (age == 0) Bear(burst);
    age += step;
    debt += rate * step;
    const int due = int(debt);
    debt -= float(due);
    Bear(due);
    playing = seconds < 0 || age < seconds;
}

void Particles::Bear(int count) {
    constexpr size_t Most = 2000;
    if (count <= 0) return;
    const bool flat = OnCanvas(*object);
    const Vec3 scale = flat ? Vec3{1, 1, 1} : object->Scale();
    const float turn = flat ? 0 : object->Angle(), grow = std::sqrt(std::abs(scale.x * scale.y));
    for (int i = 0; i < count && bits.size() < Most; ++i) {
        const Vec2 spot = Turn({radius * std::sqrt(VisualRandom(0, 1)), 0}, VisualRandom(0, 360));
        const Vec2 flight = Turn({VisualRandom(speed), 0}, VisualRandom(angle));
        const Vec2 place = flat ? spot : object->ToWorld(spot).xy();
        bits.push_back({place, Turn(flight * scale, turn), 0, std::max(0.01f, VisualRandom(life)),
                        VisualRandom(size) * grow, spin == Vec2{} ? 0 : VisualRandom(0, 360), VisualRandom(spin)});
    }
}

// ---- Trail

void Trail::LateFrame() {
    const double now = Time::Now();
    const Vec2 place = object->Position();
    if (points.empty() || Distance(points.back().place, place) > 1e-4f) points.push_back({place, now});
    else points.back().time = now;
    size_t old = 0;
    while (old + 1 < points.size() && now - points[old].time > double(seconds)) ++old;
    points.erase(points.begin(), points.begin() + ptrdiff_t(old));
}

// ---- Cameras

namespace {

constexpr Vec2 Middle = Canvas::Screen / 2;
constexpr float SteepestTilt = 60;

// Pixels of the screen for a unit of the world.
float PixelsForUnit(const Ref<Camera> &camera) { return Middle.y / std::max(0.001f, camera ? camera->size : 9.6f); }

// Where a camera stands; the origin when there is none.
Vec2 PlaceOf(const Ref<Camera> &camera) { return camera ? camera->Position().xy() : Vec2{}; }

// A way on the screen as it would be without the camera's tilt.
Vec2 Untilted(const Ref<Camera> &camera, Vec2 way) { return {way.x, way.y / camera->Foreshortening()}; }

// The way in the world from a camera to what it shows at a point of the screen.
Vec2 WayTo(const Ref<Camera> &camera, Vec2 screen) {
    const Vec2 way = (screen - Middle) / PixelsForUnit(camera);
    return camera ? Turn(Untilted(camera, way), camera->object->Angle()) : way;
}

// Pixels for a unit of the scene's interface.
float CanvasUnit() {
    static Ref<Canvas> canvas;
    if (!canvas || !canvas->IsRunning()) canvas = Canvas::Main();
    return canvas ? canvas->unit : 1;
}

}  // namespace

Ref<Camera> Camera::Main() {
    static Ref<Camera> main;
    if (main && main->IsRunning() && main->object->tag == "MainCamera") return main;
    main = {};
    for (const Ref<Object> &object : FindAllTagged("MainCamera"))
        if (const Ref<Camera> camera = object->Get<Camera>(); camera && camera->IsRunning()) return main = camera;
    return main;
}

Vec2 Camera::ScreenToWorld(Vec2 screen) {
    const Ref<Camera> camera = Main();
    return PlaceOf(camera) + WayTo(camera, screen);
}

Vec2 Camera::WorldToScreen(Vec2 world) {
    const Ref<Camera> camera = Main();
    Vec2 way = world - PlaceOf(camera);
    if (camera) way = Turn(way, -camera->object->Angle()) * Vec2{1, camera->Foreshortening()};
    return way * PixelsForUnit(camera) + Middle;
}

Vec2 Camera::ScreenToCanvas(Vec2 screen) { return (screen - Middle) / CanvasUnit(); }
Vec2 Camera::WorldToCanvas(Vec2 world) { return ScreenToCanvas(WorldToScreen(world)); }
Vec2 Camera::CanvasToWorld(Vec2 canvas) { return ScreenToWorld(canvas * CanvasUnit() + Middle); }

Area Camera::View() const {
    const Vec2 half{size * Middle.x / Middle.y, size / Foreshortening()};
    return Affine::Placed(Position(), object->Angle(), {1, 1}).Around({-half.x, -half.y, half.x, half.y});
}

float Camera::Foreshortening() const { return std::cos(Radians(Clamp(tilt, 0, SteepestTilt))); }

void Camera::Shake(float seconds, float strength) {
    shakeLeft = shakeSeconds = seconds;
    shakeStrength = strength;
}

void Camera::LateFrame() {
    if (follow) {
        const Vec3 at = Position();
        SetPosition({Lerp(at.xy(), follow->Position().xy() + offset, Clamp01(pull)), at.z});
    }
    shakeLeft = std::max(0.f, shakeLeft - Time::Delta());
    const float reach = shakeLeft > 0 ? shakeStrength * shakeLeft / shakeSeconds : 0;
    shakeOffset = reach > 0 ? Vec2{VisualRandom(-reach, reach), VisualRandom(-reach, reach)} : Vec2{};
}

bool TouchCamera::frozen = false;

TouchCamera::Hold TouchCamera::HoldNow() {
    std::vector<Pointer> touches = Input::Touches();
    std::erase_if(touches, [](const Pointer &touch) { return touch.onInterface; });
    if (touches.empty()) return {};
    if (touches.size() == 1) return {1, touches[0].screen};
    return {2, (touches[0].screen + touches[1].screen) / 2, touches[1].screen - touches[0].screen};
}

void TouchCamera::FollowTwoFingers(const Ref<Camera> &camera, const Hold &now) {
    constexpr float DegreesForPixel = 0.1f;
    const auto spread = [](const Hold &hold) { return std::max(1.f, hold.apart.Length()); };
    const auto direction = [&](const Hold &hold) { return AngleOf(Untilted(camera, hold.apart)); };
    if (pinches) camera->size = Clamp(camera->size * spread(last) / spread(now), nearest, farthest);
    if (turns) object->SetAngle(std::remainder(object->Angle() + direction(last) - direction(now), 360.f));
    const bool sideBySide = std::abs(now.apart.x) > 2 * std::abs(now.apart.y);
    const float rise = now.middle.y - last.middle.y;
    if (!tilts || !sideBySide || rise == 0) return;
    camera->tilt = Clamp(camera->tilt + rise * DegreesForPixel, 0, SteepestTilt);
    // The rise has gone into the tilt, so only the way sideways is left to move the camera.
    grip = PlaceOf(camera) + WayTo(camera, {last.middle.x, now.middle.y});
}

void TouchCamera::Frame() {
    constexpr float ZoomForNotch = 0.9f;
    const Ref<Camera> camera = Get<Camera>();
    if (frozen || !camera) {
        last = {};
        return;
    }
    // Who has no second finger turns the wheel.
    if (pinches && Input::Wheel().y != 0)
        camera->size = Clamp(camera->size * std::pow(ZoomForNotch, Input::Wheel().y), nearest, farthest);
    const Hold now = HoldNow();
    // A finger that comes or goes changes the middle: take hold anew.
    if (now.fingers != last.fingers) grip = PlaceOf(camera) + WayTo(camera, now.middle);
    else if (now.fingers == 2) FollowTwoFingers(camera, now);
    last = now;
    if (now.fingers == 0 || (now.fingers == 1 && !drags)) return;
    Vec2 place = grip - WayTo(camera, now.middle);
    if (!(low == high)) place = {Clamp(place.x, low.x, high.x), Clamp(place.y, low.y, high.y)};
    SetPosition({place, Position().z});
}
