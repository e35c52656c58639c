#include "defence/board/guides/GuiderCharacterStartController.h"

#include "defence/board/chain/NextMove.h"
#include "engine/time.h"
#include "engine/tween.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(GuiderCharacterStartController, "Defence.GuiderCharacterStartController");

void GuiderCharacterStartController::Close() {
    if (IsShow()) instance->OnClose();
}

void GuiderCharacterStartController::Frame() {
    constexpr float Round = 2, Rest = 0.4f;
    const std::optional<NextMove> move = NextMove::Find();
    hand->SetActive(move && !move->button->isDraging);
    if (!move) return;
    const float time = float(std::fmod(Time::UnscaledNow(), Round));
    const float share = Eased(Ease::InOutSine, Clamp01((time - Rest) / (Round - 2 * Rest)));
    hand->SetPosition(Lerp(move->button->Position().xy(), Camera::WorldToCanvas(move->cell->Position()), share));
}

}  // namespace Orvane::Game::Lumbrell
