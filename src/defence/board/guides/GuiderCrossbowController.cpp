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

void GuiderCrossbowController::OnClose() {
    Guide::OnClose();
    Destroy(object);
}

void GuiderCrossbowController::Frame() {
    const std::optional<BoardCell> spot = AreasController::NearestFreePlace(Camera::Main()->Position());
    hand->SetActive(spot.has_value());
    if (spot) hand->SetPosition(Camera::WorldToCanvas(spot->Place()));
}

}  // namespace Orvane::Game::Lumbrell
