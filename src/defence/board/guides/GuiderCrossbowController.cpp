#include "defence/board/guides/GuiderCrossbowController.h"

#include "defence/board/AreasController.h"
#include "foundation/ui/Toast.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(GuiderCrossbowController, "Defence.GuiderCrossbowController");

void GuiderCrossbowController::Close() {
    if (!IsShow()) return;
    Toast::Show("恭喜学会了使用防御武器！", 2);
    instance->OnClose();
}

void GuiderCrossbowController::Frame() {
    // The camera stands this far below the place that it aims at.
    constexpr Vec2 Aim{0, 2};
    const std::optional<BoardCell> spot = AreasController::NearestFreePlace(Camera::Main()->Position().xy() + Aim);
    hand->SetActive(spot.has_value());
    if (spot) hand->SetPosition(Camera::WorldToCanvas(spot->Place()));
}

}  // namespace Orvane::Game::Lumbrell
