/*
 * Copies the hero's coordinates onto the camera's object late in the frame, and passes shakes on
 * to the Camera component of the same object.
 */
#include "hero/battle/FollowCamera.h"

#include "engine/draw.h"
#include "engine/time.h"
#include "hero/battle/PlayerController.h"

namespace Orvane::Game::Lumbrell::Hero {

COMPONENT_NAMED(FollowCamera, "Hero.FollowCamera");

namespace {

// Small, since a crowd hits several times a second.
struct Preset {
    float seconds, strength;
};
constexpr Preset ShakePresets[] = {{0.12f, 0.08f}, {0.16f, 0.11f}, {0.2f, 0.14f}};

}  // namespace

void FollowCamera::LateFrame() {
    // Starting from the present place keeps the depth, and the coordinate of an axis that is
    // switched off.
    Vec3 place = Position();
    if (followHorizontal) place.x = PlayerController::GetX();
    if (followVertical) place.y = PlayerController::GetY();
    SetPosition(place);
}

void FollowCamera::Shake() {
    const Preset &preset = ShakePresets[Random::Range(0, int(std::size(ShakePresets)))];
    if (instance) instance->Get<Camera>()->Shake(preset.seconds, preset.strength);
}

}  // namespace Orvane::Game::Lumbrell::Hero
