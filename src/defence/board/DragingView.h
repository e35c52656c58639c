// A strip that is dragged sideways and settles on a page.
#pragma once

#include "defence/board/Draggable.h"

namespace Orvane::Game::Lumbrell {

class DragingView : public Draggable {
public:
    // Keeps its size under the finger.
    DragingView() { imgReduceScale = imgNormalScale; }
    // Clicks and takes hold.
    void PointerPressed(const Pointer &pointer) override;
    // Follows the finger, but keeps its height.
    void Dragged(const Pointer &pointer) override;
    // Slides to its page.
    void DragEnded(const Pointer &pointer) override;
    // Where a strip settles that is let go at a local x.
    static float PageOf(float x);
};

}  // namespace Orvane::Game::Lumbrell
