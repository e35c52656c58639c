// A right move on the board, as the guide shows it and a scripted player makes it.
#pragma once

#include <optional>
#include <vector>

#include "defence/board/chain/Character.h"
#include "defence/board/chain/DragingButton.h"

namespace Orvane::Game::Lumbrell {

struct NextMove {
    // All moves that bring an idiom nearer, from that towards the most open land to the most crowded.
    static std::vector<NextMove> All();
    // The move that brings an idiom nearer, towards the most open land. Nothing while there is none.
    static std::optional<NextMove> Find();

    Ref<DragingButton> button;
    Ref<Character> cell;
};

}  // namespace Orvane::Game::Lumbrell
