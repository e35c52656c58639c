// The editor's blocks that are no cells: they only wiggle when they are clicked.
#pragma once

#include "minigames/sheep/BaseBlock.h"

namespace Orvane::Game::Lumbrell::DidodIv {

class EditorBlock : public BaseBlock {
public:
    // Wiggles.
    void OnClick() { PlayAnim(); }
};

}  // namespace Orvane::Game::Lumbrell::DidodIv
