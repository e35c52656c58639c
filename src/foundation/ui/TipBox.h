// A short line above somebody on the board.
#pragma once

#include <string>

#include "engine/animator.h"
#include "engine/draw.h"

namespace Orvane::Game::Lumbrell {

// The width of a text whose digits and signs are narrower than its other characters.
float BubbleWidth(const std::string &message, float digit, float other);

class TipBox : public Component {
public:
    // At most 20 characters; an empty message leaves the bubble as it was.
    void Show(const std::string &message);
    // The width of a message in the bubble, and by the font's own measures.
    static float GetFontWidth2(const Ref<Label> &text, const std::string &message);
    static float GetFontWidth(const Ref<Label> &text, const std::string &message);

    Ref<Animator> animator;
    Ref<Sprite> sr_background;
    Ref<Label> tx_messages;

    FIELDS(animator, sr_background, tx_messages)
};

}  // namespace Orvane::Game::Lumbrell
