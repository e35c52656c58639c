/*
 * Restricts a drag to the horizontal and, on release, slides the strip to the middle of the
 * page-wide range it was let go in.
 */
#include "defence/board/DragingView.h"

#include "engine/tween.h"
#include "foundation/ui/AudioController.h"

namespace Orvane::Game::Lumbrell {

COMPONENT_NAMED(DragingView, "Defence.DragingView");

void DragingView::PointerPressed(const Pointer &pointer) {
    AudioController::PlayButton();
    Draggable::PointerPressed(pointer);
}

void DragingView::Dragged(const Pointer &pointer) {
    const float y = object->LocalPosition().y;
    Draggable::Dragged(pointer);
    object->SetLocalPosition({object->LocalPosition().x, y});
}

void DragingView::DragEnded(const Pointer &pointer) {
    Draggable::DragEnded(pointer);
    Tweens::LocalMoveX(object, PageOf(object->LocalPosition().x), 0.256f);
}

float DragingView::PageOf(float x) {
    constexpr float Page = Canvas::Screen.x;
    // With a page of 1000, -1300 truncates to -1 and settles at -1500; -900 and 200 both give page
    // 0, at -500.
    return std::min(std::trunc(x / Page), 0.f) * Page - Page / 2;
}

}  // namespace Orvane::Game::Lumbrell
