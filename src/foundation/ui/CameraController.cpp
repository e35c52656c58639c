/*
 * Moves and zooms the main camera by tweens, and freezes and releases the touch camera. Two shared
 * flags carry the state: `moving`, cleared when a scripted move arrives, and TouchCamera::frozen,
 * cleared by a timer. A later freeze does not cancel a release that is already due.
 */
#include "foundation/ui/CameraController.h"

#include "engine/draw.h"
#include "engine/tween.h"
#include "foundation/ui/Timer.h"

namespace Orvane::Game::Lumbrell::CameraController {

namespace {
bool moving = true;

// Nothing moves, and nobody is called back, in a scene without a camera.
void MoveTo(float x, float y, float time, std::function<void()> arrived) {
    const Ref<Camera> camera = Camera::Main();
    // Without a camera there is no arrival to clear the flag, so it drops at once.
    moving = bool(camera);
    if (camera) Tweens::Move(camera->object, {x, y - 2, -1000}, time).Done(std::move(arrived));
}
}  // namespace

bool IsCameraMoveing() { return moving; }
void SetCameraMoveing(bool value) { moving = value; }

void OnDragingStart() { TouchCamera::frozen = true; }

void OnDragEnd(float delay) {
    Timer::Schedule(delay, [] { TouchCamera::frozen = false; });
}

void InitCamera(float x, float y) {
    MoveTo(x, y, 0.1f, [] { moving = false; });
}

void MoveCamera(float x, float y, float time, std::function<void(bool)> callback) {
    // The release hangs on the arrival, so freezing without a camera would last.
    if (Camera::Main()) TouchCamera::frozen = true;
    MoveTo(x, y, time, [callback = std::move(callback)] {
        // Cleared before the callback, so that a move started in there keeps its own flag.
        moving = false;
        if (callback) callback(true);
        OnDragEnd(1);
    });
}

void ZoomIn(float size, float speed, std::function<void()> action) {
    const Ref<Camera> camera = Camera::Main();
    if (!camera) return;
    TouchCamera::frozen = true;
    // `speed` is the length of the zoom in seconds, so a greater value zooms more slowly.
    Tweens::Value(
        camera, [camera] { return camera->size; }, [camera](float value) { camera->size = value; }, Clamp(size, 4, 24),
        speed)
        .Ease(Ease::Linear)
        .Done([action = std::move(action)] {
            if (action) action();
        });
}

}  // namespace Orvane::Game::Lumbrell::CameraController
