/*
 * Moves the camera to the link when the guide opens, then asks `NextMove` every frame for a right
 * move and glides the hand from its button to its cell. The hand therefore follows the board as it
 * changes.
 */
#include "defence/board/guides/GuiderCharacterStartController.h"

#include <algorithm>

#include "defence/board/chain/IdiomBoard.h"
#include "defence/board/chain/NextMove.h"
#include "engine/time.h"
#include "engine/tween.h"
#include "foundation/ui/CameraController.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(GuiderCharacterStartController, "Defence.GuiderCharacterStartController");

void GuiderCharacterStartController::Show() {
    // Closer than this, the outer boxes lie off the screen or under the words.
    constexpr float ClosestView = 7, Seconds = 0.5f;
    const Vec3 link = IdiomBoard::Get()->GetDragonPosition();
    CameraController::MoveCamera(link.x, link.y, Seconds);
    // Only ever widens the view: a size of 5 becomes 7, while 9 stays.
    CameraController::ZoomIn(std::max(Camera::Main()->size, ClosestView), Seconds);
    Guide::Show();
}

void GuiderCharacterStartController::Close() {
    if (IsShow()) instance->OnClose();
}

void GuiderCharacterStartController::Frame() {
    constexpr float Round = 2, Rest = 0.4f;
    const std::optional<NextMove> move = NextMove::Find();
    // While the player drags that button, the hand is hidden.
    hand->SetActive(move && !move->button->isDraging);
    if (!move) return;
    const float time = float(std::fmod(Time::UnscaledNow(), Round));
    // The hand rests 0.4 seconds at each end and travels for 1.2: at 1.0 seconds the share is 0.5.
    const float share = Eased(Ease::InOutSine, Clamp01((time - Rest) / (Round - 2 * Rest)));
    hand->SetPosition(Lerp(move->button->Position().xy(), Camera::WorldToCanvas(move->cell->Position()), share));
}

}  // namespace Orvane::Game::Lumbrell
