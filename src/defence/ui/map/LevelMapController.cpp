/*
 * Moves the map towards a target height instead of placing it directly. Drags, flings and the
 * wheel only change targetPosition; Frame then eases the map towards it and calls SetPos, which
 * sends stretches that have fallen far behind over to the other side. The armoury and the guide
 * stop all of this, while other dialogs block just the wheel. Code that moves the map itself has
 * to set the target too, or the next frames would pull it back.
 */
#include "defence/ui/map/LevelMapController.h"

#include <algorithm>

#include "defence/ui/map/MapGuiderinfoController.h"
#include "defence/ui/menus/WeaponInfoController.h"
#include "empire/records/EmpCity.h"
#include "engine/draw.h"
#include "engine/time.h"
#include "foundation/ui/BaseDialogController.h"

namespace Orvane::Game::Lumbrell::Defence {

COMPONENT_NAMED(LevelMapController, "Defence.LevelMapController");

namespace {

using Group = LevelItemViewGroup;

// The map moves down as the player climbs, so these upper limits stop it at the road's start. A
// held map stops slightly earlier than a released one.
constexpr float HighestWhileHeld = -3.5f, Highest = -3, FlingSeconds = 0.3f, ShortestFling = 0.05f;
// How far below and above the camera a stretch leaps; the difference keeps it from leaping to and fro.
constexpr float LeapsUpAt = -Group::Height, LeapsDownAt = Group::Height + 4;
constexpr int LevelsInFirstView = 7;
constexpr float TopOfView = 6.2f;

// One step of critically damped smoothing towards a target.
float SmoothDamp(float now, float target, float &velocity, float seconds) {
    // Solves the spring's motion exactly for the time passed, so the glide does not depend on the
    // frame rate. The caller keeps velocity between frames. With no time passed, nothing changes.
    const float pull = 2 / seconds, gap = now - target;
    const float push = (velocity + pull * gap) * Time::Delta(), decay = std::exp(-pull * Time::Delta());
    velocity = (velocity - pull * push) * decay;
    return target + (gap + push) * decay;
}

}  // namespace

void LevelMapController::Created() {
    SceneSingleton::Created();
    targetPosition = Position().y;
}

bool LevelMapController::IsDialogShowed() {
    return WeaponsInfo::WeaponInfoController::IsShowed() || MapGuiderinfoController::IsShow;
}

void LevelMapController::Frame() {
    if (IsDialogShowed()) return;
    if (!BaseDialogController::IsDialogShowed())
        targetPosition = std::min(targetPosition - Input::Wheel().y * Group::Spacing, Highest);
    SetPosition({0, SmoothDamp(Position().y, targetPosition, velocity, smoothTime)});
    SetPos();
}

void LevelMapController::SetPos() {
    for (const Ref<Group> &group : {group0, group1}) {
        const float height = group->Position().y - Camera::Main()->Position().y;
        // A stretch at -45 leaps to 43, which is under the 48 that would send it back.
        if (height < LeapsUpAt) group->Up();
        else if (height > LeapsDownAt && group->Index() >= 2 * Group::Levels) group->Down();
    }
}

Vec2 LevelMapController::PlaceOf(int level) const {
    // This also holds for levels outside group0's own twenty, as the road repeats from stretch to
    // stretch.
    return group0->Position().xy() + Group::RoadAt(float(level - 1 - group0->Index()));
}

void LevelMapController::DisplayTargetPosition() {
    const int held = ZurezaDeru::EmpCity::GetControlCity().count;
    // With 8 cities held the map drops by 6; up to 7 it stays where it is.
    if (held > LevelsInFirstView) object->Translate({0, float(10 - 2 * held)});
    // Cities stand a little more than 2 apart, so the jump falls short of the later ones.
    if (const float height = PlaceOf(held + 1).y; height > TopOfView) object->Translate({0, -height});
    targetPosition = Position().y;
}

// ---- Dragging

void LevelMapController::DragBegan(const Pointer &pointer) {
    if (IsDialogShowed()) return;
    fingerIndex = pointer.finger;
    start = Position().y;
    // The distance is taken from where the finger first touched, so the map does not jump when the
    // drag is recognised.
    deltaPosition = Camera::ScreenToWorld(pointer.start).y - start;
    targetPosition = start;
}

void LevelMapController::Dragged(const Pointer &pointer) {
    // Other fingers are ignored, and so is a drag that began while the map was held still, because
    // no finger was stored then.
    if (fingerIndex == pointer.finger) targetPosition = std::min(pointer.world.y - deltaPosition, HighestWhileHeld);
}

void LevelMapController::DragEnded(const Pointer &pointer) {
    if (fingerIndex != pointer.finger) return;
    fingerIndex.reset();
    float end = pointer.world.y - deltaPosition;
    // A drag of 2 units in 0.2 seconds adds 2 / 0.2 = 10. The shortest time limits the throw to 20
    // times the distance dragged.
    if (pointer.held < FlingSeconds) end += (end - start) / std::max(pointer.held, ShortestFling);
    targetPosition = std::min(end, Highest);
}

}  // namespace Orvane::Game::Lumbrell::Defence
