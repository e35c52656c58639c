// What all figures that fight have in common.
#pragma once

#include "defence/board/BaseBlock.h"
#include "defence/board/Facing.h"

namespace Orvane::Game::Lumbrell::Defence {

class Fighter : public BaseBlock {
public:
    // Takes the size that its template gives its root.
    void Created() override { scale = root->LocalScale().y; }

protected:
    // The straight direction in which another block stands.
    DirectionType DirectionTo(const Ref<BaseBlock> &other) const;
    // Turns the body to the left or the right; other directions leave it as it is.
    void Face(DirectionType towards);
    // Takes the pose of an action without stepping forward, and gives its clip's trigger.
    std::string_view TakePose(Facing::Action action, DirectionType towards);
    // Raises dust at its feet.
    void KickUpDust() const;
    // With a chance of one in so many, raises dust and lets swords ring.
    void Clash(int oneIn) const;
    // Writes its name above it, each a little higher or lower.
    void ShowName(const std::string &name);
};

}  // namespace Orvane::Game::Lumbrell::Defence
