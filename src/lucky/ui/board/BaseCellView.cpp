/*
 * Gives every cell its counter badge, clip trigger and dust puff; SymbolCellView's overrides call
 * DisplayFlag and Play here first, then add their own badge and sounds.
 */
#include "lucky/ui/board/BaseCellView.h"

#include "foundation/assets/ResourcesController.h"

namespace Orvane::Game::Lumbrell::Lucky {

void BaseCellView::DisplayFlag(int counter, int) {
    numObj->SetActive(counter > 0);
    // Written at 0 too, though the badge is hidden then.
    tm_num->text = std::to_string(counter);
}

void BaseCellView::Play(std::string_view trigger, float speed) {
    animator->speed = speed;
    animator->Fire(trigger);
}

void BaseCellView::PlayDust() const {
    const Ref<Particles> dust = ResourcesController::GetDustDirtyEffect();
    dust->SetPosition(Position());
    dust->Play();
}

}  // namespace Orvane::Game::Lumbrell::Lucky
