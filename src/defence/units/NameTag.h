// The name over a fighter. In a crowd only those show that can be read, and each name only once.
#pragma once

#include <string>

#include "engine/draw.h"

namespace Orvane::Game::Lumbrell::Defence {

// It stands beside a label. Of two names that get in each other's way, the one that came first stays.
class NameTag : public Component {
public:
    // Joins the other tags, unseen.
    void Created() override;
    // Fades in while there is room, and out while there is none.
    void LateFrame() override;

    // What the name is written on.
    Ref<Sprite> plaque;

    FIELDS(plaque)

private:
    // Whether an earlier tag that shows would touch this one, or says the same nearby.
    bool IsCrowdedOut() const;

    // Lets name and plaque show by a share.
    void SetAlpha(float alpha);

    Ref<Label> label;
    // The text that was measured, and where it was at the end of the last frame.
    std::string measured;
    Vec2 place;
    bool isShown = false;
};

}  // namespace Orvane::Game::Lumbrell::Defence
