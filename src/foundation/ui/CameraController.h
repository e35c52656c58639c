// Takes the main camera over for a moment: while a dialog is up, a piece is dragged or a scripted move runs.
#pragma once

#include <functional>

namespace Orvane::Game::Lumbrell::CameraController {

// A scripted move is running.
bool IsCameraMoveing();
void SetCameraMoveing(bool moving);

// The touch camera ignores the player until the last release that is due has come. Nobody counts who asked.
void OnDragingStart();
// Releases it after a delay.
void OnDragEnd(float delay);

// The camera stands 2 units below the point that it shows.
void InitCamera(float x, float y);
// Moves there in so many seconds, calls back, and releases the touch camera a second later.
void MoveCamera(float x, float y, float time, std::function<void(bool)> callback = {});
// To a size between 4 and 24. The touch camera stays frozen until the caller releases it.
void ZoomIn(float size, float speed, std::function<void()> action = {});

}  // namespace Orvane::Game::Lumbrell::CameraController
